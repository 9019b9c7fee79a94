import type { AttachmentSlot, PickedFile } from '@/app/device/attachments';
import { Strings } from '@/app/texts/Strings';

import { refusalOf, type FileRules } from './fileRules';
import { addFile, removeFile, withToken } from './slots';

const picked = (fileName: string, fileType = 'application/pdf', sizeInKb = 1): PickedFile => ({
  fileName,
  fileType,
  sizeInKb,
  uri: `file:///picked/${fileName}`,
  absoluteFilePathUri: '',
  base64String: '',
});

const titles = (slot: AttachmentSlot) => slot.arrayChildAttachments?.map((child) => child.attachmentTitle);

test.each<[string, string, number, FileRules, keyof typeof Strings | undefined]>([
  ['the largest size without flags', 'image/jpeg', 2048, {}, undefined],
  ['just above it', 'image/jpeg', 2048.5, {}, 'err_msg_invalid_document_size'],
  ['a PNG without flags', 'image/png', 1, {}, 'err_msg_invalid_document'],
  ['a PNG for a certificate', 'image/png', 1, { isComingFromGC: true }, undefined],
  ['a wrong type that is also too large', 'text/html', 9e9, { isComingFromGC: true }, 'err_msg_invalid_document_noc'],
  ['a wrong type in other words', 'text/plain', 1, { refusals: { type: 'error' } }, 'error'],
  ['a size in other words', 'image/jpeg', 9e9, { refusals: { size: 'error' } }, 'error'],
  [
    'types and size by different flags',
    'application/msword',
    3072,
    { isAllowFourMbDoc: true, isComingFromGC: true },
    undefined,
  ],
  [
    'the smaller limit of two flags',
    'application/msword',
    5120,
    { isAllowFourMbDoc: true, isComingFromGC: true },
    'err_msg_invalid_document_size_4_mb',
  ],
  [
    'the larger limit of two flags',
    'application/pdf',
    25600,
    { isComingFromGC: true, isComingFromNocRequest: true },
    undefined,
  ],
  ['5 MB', 'application/pdf', 5121, { isAllowFiveMbDoc: true }, 'max_attach_size_should_be_5'],
  [
    'an online request',
    'application/msword',
    1,
    { isComingFromOnlineRequest: true, isComingFromGC: true },
    'err_msg_invalid_document_online_request',
  ],
])('%s', (_, fileType, sizeInKb, rules, refusal) => {
  expect(refusalOf({ fileType, sizeInKb }, rules)).toBe(refusal && Strings[refusal]);
});

test('files are numbered after the last one, also after a stored one and after a removal', () => {
  const stored = { uri: 'https://server/1', serverUrl: 'https://server/1' };
  const slot: AttachmentSlot = {
    id: 'plan',
    attachmentTitle: 'Site plan',
    attachmentFile: stored,
    arrayChildAttachments: [
      { attachmentId: '1', attachmentTitle: 'a.pdf', attachmentFile: stored, Token: 'one' },
      { attachmentId: '2', attachmentTitle: 'b.pdf', attachmentFile: stored, Token: 'two' },
    ],
  };
  addFile(slot, picked('plan.v2.PDF'));
  removeFile(slot, slot.arrayChildAttachments![0]);
  addFile(slot, picked('no extension'));
  expect(titles(slot)).toEqual(['b.pdf', 'attachment_3.PDF', 'attachment_4.jpg']);
});

test('a slot stands for a file that it still holds', () => {
  const slot: AttachmentSlot = {
    id: 'plan',
    attachmentTitle: 'Site plan',
    attachmentFile: {},
    isAlreadyUploaded: true,
  };
  const [first, second] = [picked('scan.pdf'), picked('scan.pdf')];
  addFile(slot, first);
  addFile(slot, second);
  const [, last] = slot.arrayChildAttachments!;
  removeFile(slot, last);
  removeFile(slot, last);
  expect(slot.attachmentFile).toBe(first);
  expect(slot.isAlreadyUploaded).toBe(true);
  removeFile(slot, slot.arrayChildAttachments![0]);
  expect(slot).toMatchObject({ attachmentFile: {}, arrayChildAttachments: [], isAlreadyUploaded: false });
  expect(slot.attachmentFile).toEqual({});
});

test('tokens of removed files go out once each, in order', () => {
  const tokens = ['b', undefined, 'a', 'b', ''].reduce<string>((all, token) => withToken(all, token), '');
  expect(tokens).toBe('b,a');
});
