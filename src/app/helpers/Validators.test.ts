import * as Validators from './Validators';

const rules = { ...Validators };

type Rule = Exclude<keyof typeof rules, `${string}_REGEX` | 'IS_ARABIC' | 'hasNumber'>;

const cases: [Rule, valid: unknown[], invalid: unknown[]][] = [
  [
    'isGsmNumberValid',
    ['91234567', ' 71234567 ', 91234567],
    ['81234567', '7123456', '712345678', '96891234567', '', null],
  ],
  [
    'isPasswordValid',
    ['abcdefg1', 'Abcdefg12345678'.slice(0, 15)],
    ['abcdefgh', '12345678', 'abc1', 'abcdefgh12345678', ''],
  ],
  [
    'isEmailValid',
    ['ALI.SAID@EXAMPLE.COM', 'a@[10.0.0.1]', '"a b"@example.com'],
    ['ali@example', 'a li@example.com', 'ali@example.com ', '', null],
  ],
  ['isNationalIdValid', ['', '123', ' 123 '], ['12a']],
  ['isNameValid', ['Ali Said'], ['Ali2', 'علي', '', null, undefined]],
  ['isContactNameValid', ['Ali علي'], ['Ali2', '']],
  ['isArabic', ['a\u0750', 'علي'], ['Ali', null]],
  ['isItArabic', ['علي'], ['a\u0750']],
  ['isKrookyNumberValid', ['12-(3)'], ['--()', '12a']],
  ['isNumeric', ['12', 12, '12 '], ['1 2', '1.2', '']],
  ['isValidFloatNumber', [' 12.5 ', '-3', 0], ['12abc', '', null, 'Infinity']],
  ['isValidAlphaNumeric', ['AB_12-x y'], ['AB.12', '  ']],
  ['isValidPhoneNumber', ['91234567', '7123456789'], ['9123456', '61234567', '71234567890']],
  ['isLatLngCorrect', ['23.614328', '-58.5', '23.1234567'], ['0.5', '100.5', '23', '023.5', '23.6; x', '23.6.1']],
];

test.each(cases)('%s', (rule, valid, invalid) => {
  expect(valid.filter((value) => !rules[rule](value))).toEqual([]);
  expect(invalid.filter((value) => rules[rule](value))).toEqual([]);
});
