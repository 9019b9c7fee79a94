import { asTypedOnKeypad } from './keypad';

test.each([
  ['numeric', ' 12a3.50e', '123.50'],
  ['numeric', '-٩٩٫٥', '-99.5'],
  ['number-pad', '+968 9912-3456', '96899123456'],
  ['phone-pad', '+968 99', '+96899'],
  ['email-address', 'Flat ٣, 5-b', 'Flat ٣, 5-b'],
  [undefined, 'a1', 'a1'],
] as const)('a %s keyboard makes "%s" into "%s"', (keyboard, text, typed) => {
  expect(asTypedOnKeypad(text, keyboard)).toBe(typed);
});
