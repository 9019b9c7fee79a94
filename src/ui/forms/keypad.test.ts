import { asAddress, asLocalGsm, asTypedOnKeypad } from './keypad';

test.each([
  ['numeric', ' 12a3.50e', '123.50'],
  ['numeric', '-٩٩٫٥', '-99.5'],
  ['numeric', '12,5', '12.5'],
  ['numeric', '1,250.5', '1250.5'],
  ['decimal-pad', '1,5 OMR', '1,5'],
  ['decimal-pad', '١٫٥', '1.5'],
  ['decimal-pad', '۱،۵', '1,5'],
  ['number-pad', ' ١٢A34.5', ' 12A34.5'],
  ['phone-pad', '+968 99', '+96899'],
  ['email-address', 'Flat ٣, 5-b', 'Flat ٣, 5-b'],
  ['ascii-capable', 'H٠٤٥ (١', 'H045 (1'],
  [undefined, 'a1', 'a1'],
] as const)('a %s keyboard makes "%s" into "%s"', (keyboard, text, typed) => {
  expect(asTypedOnKeypad(text, keyboard)).toBe(typed);
});

test.each([
  [' Ali@example.com ', 'Ali@example.com'],
  ['٩٩١٢٣٤٥٦ ', '99123456'],
])('the address "%s" is taken as "%s"', (typed, address) => expect(asAddress(typed)).toBe(address));

test.each([
  ['96891234567', '', '91234567'],
  ['+968 9123 4567', '', '91234567'],
  ['00968-9123-4567', '99000000', '91234567'],
  ['9123 4567', '', '91234567'],
  ['96812345', '9681234', '96812345'],
  ['968123456', '96812345', '96812345'],
  ['9012345678', '', '90123456'],
  ['910234567', '91234567', '91234567'],
])('a GSM field given "%s" after "%s" holds "%s"', (text, before, kept) => {
  expect(asLocalGsm(asTypedOnKeypad(text, 'number-pad'), before)).toBe(kept);
});
