import type { AttachmentSlot } from '@/app/device/attachments';
import { addFile, hasFile, removeFile } from '@/ui/forms/slots';

import { documentParts, slotsFor } from './documents';
import { emptyRequest, type DocumentKind } from './wizard';

type Entries = { isStolen: boolean; isReported: boolean };

const kinds: DocumentKind<Entries>[] = [
  { part: 'Photo', title: 'photo_of_meter_with_serial_no', stored: 'Photo', mandatory: true },
  {
    part: 'Letter',
    title: 'letter_from_rop',
    stored: 'LetterROP',
    when: ({ entries }) => !!entries.isStolen,
    mandatory: ({ entries }) => !!entries.isReported,
  },
  { part: 'Krooky', title: 'koorki', stored: 'Koorky', mandatory: false },
];

const request = (entries: Partial<Entries>) => ({ ...emptyRequest<Entries>(), entries });

const file = (fileName: string) => ({
  fileName,
  uri: `blob:${fileName}`,
  fileType: 'image/jpeg',
  sizeInKb: 1,
  absoluteFilePathUri: '',
  base64String: '',
});

const sent = (slots: AttachmentSlot[]) =>
  documentParts(slots).parts.map(({ name, value }) => [name, value && (value as { name: string }).name]);

const idsOf = (slots: AttachmentSlot[]) => slots.map(({ id, isMandatory }) => `${id}${isMandatory ? '*' : ''}`);

test('slots follow the answers of earlier steps, and those that stay keep their files', () => {
  const first = slotsFor(kinds, request({ isStolen: true, isReported: true }), []);
  expect(idsOf(first)).toEqual(['Photo*', 'Letter*', 'Krooky']);
  addFile(first[2], file('plan.jpg'));

  const second = slotsFor(kinds, request({ isStolen: false }), first);
  expect(idsOf(second)).toEqual(['Photo*', 'Krooky']);
  expect(sent(second)).toEqual([['Krooky', 'FileName_2']]);

  expect(idsOf(slotsFor(kinds, request({ isStolen: true }), second))).toEqual(['Photo*', 'Krooky', 'Letter']);
});

test('a slot that is asked for again has its stored document, unless the customer removed it', () => {
  const storedDocuments = { LetterROP: [{ Name: 'letter', Token: 't1', Url: 'https://files.example.com/1' }] };
  const stolen = { ...request({ isStolen: true }), storedDocuments };
  const without = slotsFor(kinds, { ...stolen, entries: {} }, slotsFor(kinds, stolen, []));
  expect(sent(slotsFor(kinds, stolen, without))).toEqual([['Letter', null]]);
  expect(sent(slotsFor(kinds, { ...stolen, removedTokens: new Set(['t1']) }, without))).toEqual([]);
});

test('stored documents without a token, a name or an address are kept, whatever else is removed', () => {
  const bare = { Name: null, Token: null, Url: '' } as never;
  const request = { ...emptyRequest<Entries>(), storedDocuments: { Photo: [bare], Koorky: [bare, bare] } };
  const slots = slotsFor(kinds, request, []);
  expect(slots.map(hasFile)).toEqual([true, true]);
  const [photo, krooki] = slots;
  const [first, second] = krooki.arrayChildAttachments!;
  expect([first, second].map(({ attachmentTitle }) => attachmentTitle)).toEqual(['attachment_1', 'attachment_2']);
  removeFile(krooki, first);
  request.removedTokens.add(first.Token!);
  expect(sent([photo, krooki])).toEqual([
    ['Photo', null],
    ['Krooky', null],
  ]);
});

test('stored documents go into their slots: kept ones are sent as null, between new ones too', () => {
  const storedDocuments = {
    Photo: null,
    Koorky: [1, 2].map((n) => ({ Name: `plan ${n}`, Token: `t${n}`, Url: `https://files.example.com/${n}` })),
    Unknown: [{ Name: 'other', Token: 't3', Url: 'https://files.example.com/3' }],
  };
  const slots = slotsFor(kinds, { ...request({}), storedDocuments }, []);
  expect(sent(slots)).toEqual([
    ['Krooky1', null],
    ['Krooky2', null],
  ]);

  const krooki = slots[1];
  addFile(krooki, file('new.jpg'));
  addFile(slots[0], file('meter.jpg'));
  removeFile(krooki, krooki.arrayChildAttachments![0]);
  expect(sent(slots)).toEqual([
    ['Photo', 'FileName_1'],
    ['Krooky1', null],
    ['Krooky2', 'FileName_2'],
  ]);

  removeFile(krooki, krooki.arrayChildAttachments![1]);
  expect(sent(slots)).toEqual([
    ['Photo', 'FileName_1'],
    ['Krooky', null],
  ]);
});
