import type { AttachmentSlot } from '@/app/device/attachments';
import { UserManager } from '@/app/session/UserManager';
import { setLanguage } from '@/app/texts/Strings';

import {
  areAllObjectsFilled,
  convertJsonGetSuitableArrayAttachments,
  getInitials,
  getMonthAndYearArabicEnglish,
  getMonthAndYearEnglishArabic,
  isInvalidStatusOutstandingAmount,
  makeCommaSeperated,
  removeKeysRecursively,
  roundTo2,
  roundToThirdDecimal,
  roundTothirdDecimalWithoutRoundOff,
  updateItemInCurrentArrayAttachments,
} from './CommonUtils';

afterEach(() => {
  UserManager.SELECTED_APP_LANG = '';
});

test.each([
  [roundTo2, 1.005, 1.01],
  [roundTo2, '2.344', 2.34],
  [roundTo2, -1.005, -1],
  [roundTo2, 1e-7, 0],
  [roundTo2, '', ''],
  [roundToThirdDecimal, 5, '5.000'],
  [roundToThirdDecimal, '12.345', '12.340'],
  [roundToThirdDecimal, 1.2399, '1.240'],
  [roundToThirdDecimal, 0.999, '0.990'],
  [roundToThirdDecimal, 0.7 + 0.1, '0.800'],
  [roundToThirdDecimal, 0.3 - 0.1 - 0.2, '0.000'],
  [roundToThirdDecimal, -2.345, '-2.340'],
  [roundToThirdDecimal, undefined, undefined],
  [roundToThirdDecimal, '', ''],
  [roundTothirdDecimalWithoutRoundOff, '3', '3.000'],
  [roundTothirdDecimalWithoutRoundOff, 2.5, '2.500'],
  [roundTothirdDecimalWithoutRoundOff, '1.23456', '1.235'],
  [roundTothirdDecimalWithoutRoundOff, 1.0005, '1.000'],
  [roundTothirdDecimalWithoutRoundOff, '', ''],
] as [(value: unknown) => unknown, unknown, unknown][])('%p of %p is %p', (format, value, expected) => {
  expect(format(value)).toBe(expected);
});

test('month names change with the language only', async () => {
  expect(getMonthAndYearEnglishArabic(' March 2023 ')).toBe(' March 2023 ');
  UserManager.SELECTED_APP_LANG = 'ar';
  await setLanguage('ar');
  expect(getMonthAndYearEnglishArabic(' March 2023 ')).toBe('مارس 2023');
  expect(getMonthAndYearArabicEnglish('اكتوبر - 2023')).toBe('October - 2023');
});

test('texts made of several', () => {
  expect(makeCommaSeperated('Way 12', '', 'Muscat', 'undefined')).toBe('Way 12,   Muscat');
  expect(getInitials(' Self-Meter  Read ')).toBe('SR');
});

test('an amount is unavailable by its status, number or text', () => {
  expect(
    [undefined, 1, -96, -97, '-98', -100, -101].filter((status) => isInvalidStatusOutstandingAmount(status)),
  ).toEqual([-97, '-98', -100]);
});

test('zero and false count as filled', () => {
  expect(areAllObjectsFilled([{ x: 0, y: false }, { z: 'a' }])).toBe(true);
  expect(areAllObjectsFilled([{ x: 0 }, { y: [] }])).toBe(false);
  expect(areAllObjectsFilled([{ x: null }])).toBe(false);
});

test('named values go at every depth, records under the same name stay', () => {
  const record = { a: 1, b: { a: null, c: 3 }, list: [{ a: 'x', d: 4 }] };
  removeKeysRecursively(record, ['a']);
  expect(record).toEqual({ b: { c: 3 }, list: [{ d: 4 }] });
  const nested = { a: { c: 3 } };
  removeKeysRecursively(nested, ['a']);
  expect(nested).toEqual({ a: { c: 3 } });
});

describe('stored documents', () => {
  const stored = convertJsonGetSuitableArrayAttachments({
    Passport: [
      { Name: 'front.pdf', Token: 't1', Url: 'https://server/1' },
      { Name: 'back.pdf', Token: 't2', Url: 'https://server/2' },
    ],
    Contract: [],
  });

  test('become slots that are known to be on the server', () => {
    const [passport, contract] = stored;
    expect(passport).toMatchObject({ attachmentTitle: 'Passport', Token: 't1', isAlreadyUploaded: true });
    expect(passport.attachmentFile).toEqual({ uri: 'https://server/1', serverUrl: 'https://server/1' });
    expect(
      passport.arrayChildAttachments?.map((child) => [child.attachmentId, child.attachmentTitle, child.Token]),
    ).toEqual([
      ['1', 'front.pdf', 't1'],
      ['2', 'back.pdf', 't2'],
    ]);
    expect(contract).toMatchObject({ attachmentFile: {}, Token: '', arrayChildAttachments: [] });
  });

  test('fill the first empty slot of their title and never one with a file', () => {
    const slot = (attachmentTitle: string): AttachmentSlot => ({
      id: attachmentTitle,
      attachmentTitle,
      attachmentFile: {},
    });
    const slots = [slot('Photo'), slot('Card'), slot('Card')];
    const incoming = ['u1', 'u2', 'u3'].map(
      (Url) => convertJsonGetSuitableArrayAttachments({ part: [{ Name: 'n', Token: Url, Url }] })[0],
    );
    incoming.forEach((item) => updateItemInCurrentArrayAttachments(slots, 'Card', item, 'https://link'));
    expect(slots.map((one) => one.attachmentFile.uri)).toEqual([undefined, 'u1', 'u2']);
    expect(slots[1]).toMatchObject({
      id: 'Card',
      attachmentTitle: 'Card',
      Token: 'u1',
      attachmentUrlInput: 'https://link',
      isUrlMandetory: false,
    });
  });
});
