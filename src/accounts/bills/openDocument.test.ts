import { Linking } from 'react-native';

import { showPdf } from '@/platform/showPdf';

import { openDocument } from './openDocument';

jest.mock('@/platform/showPdf', () => ({ showPdf: jest.fn() }));
const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue();
beforeEach(() => jest.clearAllMocks());

const PDF = 'JVBERi0xLjQKhttpsMSAw+/==';

test.each([PDF, `"data:application/pdf;base64,${PDF}"`, PDF.replace('K', 'K\r\n')])(
  '%j is a file, which stays in its folder',
  async (text) => {
    await openDocument(text, '/../..\\1000-March 2024');
    expect(showPdf).toHaveBeenCalledWith('....1000-March 2024.pdf', PDF);
    expect(openURL).not.toHaveBeenCalled();
  },
);

test('an address is opened outside the app', async () => {
  await openDocument('https://example.com/reply.pdf', '-');
  expect(openURL).toHaveBeenCalledWith('https://example.com/reply.pdf');
  expect(showPdf).not.toHaveBeenCalled();
});

test.each(['', '  JVBERi0xLjQK  ', 'javascript:open("https://example.com")'])('%j opens nothing', async (text) => {
  await expect(openDocument(text, 'bill')).rejects.toThrow();
  expect(showPdf).not.toHaveBeenCalled();
  expect(openURL).not.toHaveBeenCalled();
});
