/*
 * Checks as plain tables, with no screen, which name is sent at sign-in, which text stops an
 * unverified account and which identity check is due.
 */
import { setLanguage } from '@/app/texts/Strings';

import { identityCheckOf, loginNameOf, unverifiedText } from './signIn';

// The expected messages below are written out in English, so these texts must be loaded first.
beforeAll(() => setLanguage('en'));

// Up to eight digits get 968 in front; eleven stay as they are. 'user 12' is short enough too, but
// its space keeps it from being a number.
test.each([
  ['99123456', '96899123456'],
  ['1234', '9681234'],
  ['96899123456', '96899123456'],
  ['a@b.om', 'a@b.om'],
  ['user 12', 'user 12'],
])('%j signs in as %j', (typed, sent) => expect(loginNameOf(typed)).toBe(sent));

const gsm = 'Your GSM number is not verified. Please login with email';
const email = 'Your email is not verified, a link has been sent to your email';

// 'neither' is no number and no valid email, so it gets the email text although both flags are 1.
test.each([
  ['99123456', { IsMobileVerified: 1 }, undefined],
  ['99123456', { IsMobileVerified: true, IsEmailVerified: 0 }, undefined],
  ['99123456', { IsMobileVerified: 0, IsEmailVerified: 1 }, gsm],
  ['a@b.om', { IsMobileVerified: 0, IsEmailVerified: 1 }, undefined],
  ['a@b.om', { IsMobileVerified: 1, IsEmailVerified: false }, email],
  ['neither', { IsMobileVerified: 1, IsEmailVerified: 1 }, email],
])('%s with %j: %s', (loginId, flags, text) => expect(unverifiedText(flags, loginId)).toBe(text));

// In the last row the fields are absent, which still counts as required.
test.each([
  [{ PersonType: 'COR', IsROPValidationRequired: 1, ROPValidation: 2 }, 'none'],
  [{ PersonType: 'IND', IsROPValidationRequired: 0, ROPValidation: 3 }, 'none'],
  [{ PersonType: 'IND', IsROPValidationRequired: 1, ROPValidation: 1 }, 'none'],
  [{ PersonType: 'IND', IsROPValidationRequired: 1, ROPValidation: 3 }, 're-validation'],
  [{ PersonType: 'IND', IsROPValidationRequired: 1, ROPValidation: 2 }, 'validation'],
  [{ PersonType: 'IND' }, 'validation'],
])('the identity check of %j is %s', (user, check) => expect(identityCheckOf(user)).toBe(check));
