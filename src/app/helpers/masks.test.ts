import { maskEmail, maskMiddle } from './masks';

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
])('the mobile number %s shows as %s', (number, masked) => expect(maskMiddle(number)).toBe(masked));
