import { Platform } from 'react-native';
import BlobUtil from 'react-native-blob-util';

import { savePdf } from './savePdf';

jest.mock('expo-print', () => ({ printToFileAsync: async () => ({ uri: 'file:///cache/Print/1.pdf' }) }));
jest.mock('react-native-blob-util', () => ({
  fs: {
    dirs: { CacheDir: '/cache', DocumentDir: '/documents' },
    exists: async () => true,
    unlink: jest.fn(),
    mv: jest.fn(),
  },
  MediaCollection: { copyToMediaStore: jest.fn() },
  android: { actionViewIntent: jest.fn(() => Promise.reject(new Error('No app'))) },
  ios: { presentOptionsMenu: jest.fn() },
}));

beforeEach(() => jest.useFakeTimers().clearAllMocks());

test.each([
  ['android', '/cache/a.pdf', 1, BlobUtil.android.actionViewIntent],
  ['ios', '/documents/a.pdf', 0, BlobUtil.ios.presentOptionsMenu],
] as const)('%s replaces an older file, and offers the new one', async (os, path, downloads, offer) => {
  jest.replaceProperty(Platform, 'OS', os);
  await savePdf('<p>', 'a.pdf');
  expect(BlobUtil.fs.unlink).toHaveBeenCalledWith(path);
  expect(BlobUtil.fs.mv).toHaveBeenCalledWith('/cache/Print/1.pdf', path);
  expect(BlobUtil.MediaCollection.copyToMediaStore).toHaveBeenCalledTimes(downloads);
  await jest.runAllTimersAsync();
  expect(jest.mocked(offer).mock.calls[0][0]).toBe(path);
});
