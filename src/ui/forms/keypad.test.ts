import { asAddress, asLocalGsm, asTypedOnKeypad } from './keypad';

test.each([
  ['numeric', ' 250 m2 ', '250m2'],
  ['numeric', '-٩٩٫٥', '-99.5'],
  ['numeric', '12,5', '12.5'],
  ['numeric', '0,125', '0.125'],
  ['numeric', '1,250', '1250'],
  ['numeric', '1,250.5', '1250.5'],
  ['numeric', '1.250,5', '1.250.5'],
  ['numeric', '١٬٢٥٠', '1250'],
  ['decimal-pad', '1,5 OMR', '1,5'],
  ['decimal-pad', '١٢٫٥٠٠ ر.ع.', '12.500'],
  ['decimal-pad', 'ريال عماني 12.5', '12.5'],
  ['decimal-pad', '1e3', '1 e3'],
  ['decimal-pad', '0x10', '0 x10'],
  ['numeric', '1,5e3', '1.5 e3'],
  ['decimal-pad', '2 x 12.5', '2x12.5'],
  ['decimal-pad', '۱،۵', '1,5'],
  ['number-pad', ' ١١٢٢ ٣٣٤٤ ', '11223344'],
  ['number-pad', ' ١٢A34.5', '12A34.5'],
  ['email-address', 'Flat ٣, 5-b', 'Flat ٣, 5-b'],
  ['ascii-capable', 'H٠٤٥ ١٢ ', 'H04512'],
  ['ascii-capable', 'H04512 (1000 45)', 'H04512 (100045)'],
  [undefined, 'a1', 'a1'],
] as const)('a %s keyboard makes "%s" into "%s"', (keyboard, text, typed) => {
  expect(asTypedOnKeypad(text, keyboard)).toBe(typed);
});

test.each([
  [' Ali@example.com ', 'Ali@example.com'],
  ['٩٩١٢ ٣٤٥٦ ', '99123456'],
  ['+968 9912 3456', '96899123456'],
  ['ali@example.com Ali', 'ali@example.com Ali'],
])('the address "%s" is taken as "%s"', (typed, address) => expect(asAddress(typed)).toBe(address));

test.each([
  ['96891234567', '', '91234567'],
  ['+968 9123 4567', '', '91234567'],
  ['00968-9123-4567', '99000000', '91234567'],
  ['9123 4567', '', '91234567'],
  ['96812345', '9681234', '96812345'],
  ['96892123', '9689212', '96892123'],
  ['968921234', '96892123', '968921234'],
  ['96892123456', '9689212345', '92123456'],
  ['+9689212', '+968921', '+9689212'],
  ['+91 98765 43210', '', '+919876543210'],
  ['9876543210', '', '9876543210'],
  ['910234567', '91234567', '91234567'],
])('a GSM field given "%s" after "%s" holds "%s"', (text, before, kept) => {
  expect(asLocalGsm(asTypedOnKeypad(text, 'number-pad'), before)).toBe(kept);
});
