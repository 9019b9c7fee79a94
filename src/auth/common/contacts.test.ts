import { withCountryCode } from '../../app/withCountryCode';
import { maskEmail, maskGsm } from './contacts';

test.each([
  ['someone@domain.c', ''],
  ['company@mail.com', 'co*****@m*******'],
  ['a@b.com', 'a@b****'],
  ['null', ''],
])('the e-mail address %s shows as %s', (email, masked) => expect(maskEmail(email)).toBe(masked));

test.each([
  ['99123456', '99****56'],
  ['9912', '9912'],
  ['991', '991'],
])('the mobile number %s shows as %s', (number, masked) => expect(maskGsm(number)).toBe(masked));

test.each([
  ['99123456', '96899123456'],
  ['96899123456', '96899123456'],
  ['Ali@Example.com', 'Ali@Example.com'],
])('the server knows %s as %s', (kept, sent) => expect(withCountryCode(kept)).toBe(sent));
