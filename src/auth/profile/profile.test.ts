import { FieldCipher } from '@/app/server/FieldCipher';
import type { Form } from '@/app/server/Form';
import { UserManager } from '@/app/session/UserManager';
import { Strings, type TextKey } from '@/app/texts/Strings';
import { firstFault } from '@/ui/forms/checks';

import { changesIn, entriesOf, profileChecks, type ProfileEntries } from './profileEntries';
import { mobileVerificationForm, profileForm, withOtp } from './profileUpdate';

const stored = (text: string) => encodeURIComponent(FieldCipher.encrypt(text));

const person = {
  UserID: 7,
  PersonType: 'IND',
  UserName: 'Salim 2nd',
  FullNameEn: stored('Salim Al Habsi'),
  FullNameAr: stored('سالم الحبسي'),
  FirstNameEn: stored('Salim'),
  NationalID: '12345678',
  ExpiryDate: '12/31/2035 12:00:00 AM',
  EmailID: 'salim@example.com',
  MobileNumber: '96899123456',
  ProfileImg: 'null',
  IsSMSNTF: 1,
  IsEmailNTF: 0,
  IsEmailVerified: 1,
  IsMobileVerified: 1,
  ROPValidation: 1,
  IsROPValidationRequired: 1,
};
const company = {
  ...person,
  PersonType: 'COR',
  UserName: 'Green Valley',
  CRNumber: 1234567,
  ExpiryDate: null,
  EmailID: 'company@example.com',
  ProfileImg: 'AAAA',
};

const marks = { text: '=', cipher: ' (c) ', cipherUri: ' (cu) ', file: ' (file) ' };
const written = (form: Form) => form.parts.map(({ name, as, value }) => `${name}${marks[as]}${value}`);

beforeAll(() => UserManager.setRTL('en').then(() => void (UserManager.SELECTED_APP_LANG = 'en')));

test("an individual's profile: typed names are only enciphered, stored ones go as they are", () => {
  const user = { ...person, IsROPValidationRequired: 0 };
  const entries = { ...entriesOf(user), fullNameEn: 'Salim Hamed', email: 'new@example.com' };
  expect(written(profileForm(user, entries))).toEqual([
    'Name (cu) Salim 2nd',
    'CustomerType=IND',
    'PrefLang=EN',
    'NationalID=12345678',
    'CRNumber=',
    'ExpiryDate=2035-12-31',
    'FamilyNameEn=',
    'FamilyNameAr=',
    `FirstNameEn=${person.FirstNameEn}`,
    'FirstNameAr=',
    'SecondNameEn=',
    'SecondNameAr=',
    'ThirdNameEn=',
    'ThirdNameAr=',
    'FullNameEn (c) Salim Hamed',
    'FullNameAr (c) سالم الحبسي',
    'UserID=7',
    'IsSMSNTF=1',
    'IsEmailNTF=0',
    'EmailID (cu) new@example.com',
    'MobileNumber (cu) 96899123456',
    'IsEmailChanged=true',
    'IsMobileChanged=false',
    'IsEmailVerified=false',
    'IsMobileVerified=1',
    'Source=Mobile',
    'ProfilePic=',
  ]);
});

test("a company's profile has neither names nor a user id, and a missing date stays missing", () => {
  const entries = { ...entriesOf(company), mobileNumber: '', email: 'new@example.com' };
  expect(written(withOtp(profileForm(company, entries), '0123'))).toEqual([
    'OTP=0123',
    'Name (cu) Green Valley',
    'CustomerType=COR',
    'PrefLang=EN',
    'NationalID=12345678',
    'CRNumber=1234567',
    'ExpiryDate=',
    'IsSMSNTF=1',
    'IsEmailNTF=0',
    'EmailID (cu) new@example.com',
    'MobileNumber=',
    'IsEmailChanged=true',
    'IsMobileChanged=true',
    'IsEmailVerified=1',
    'IsMobileVerified=1',
    'Source=Mobile',
    'ProfilePic=data:image/jpg;base64,AAAA',
    'IsValidateWithROPGsm=false',
  ]);
});

test("a mobile number is confirmed with the profile as it is stored, in the app's language", () => {
  const user = { ...person, PreffredLang: 'AR', IsMobileVerified: 0 };
  expect(written(mobileVerificationForm(user, '96899123456'))).toEqual([
    'Name (cu) Salim 2nd',
    'CustomerType=IND',
    'CRNumber=',
    'PrefLang=EN',
    'NationalID=12345678',
    'IsSMSNTF=1',
    'IsEmailNTF=0',
    'EmailID (cu) salim@example.com',
    'MobileNumber (cu) 96899123456',
    'IsEmailChanged=false',
    'IsMobileChanged=false',
    'IsEmailVerified=1',
    'IsMobileVerified=false',
    'Source=Mobile',
    'ProfilePic=',
  ]);
});

test('only what was changed counts as changed', () => {
  const unchanged = entriesOf(person);
  expect(changesIn({ ...unchanged, mobileNumber: ' 99123456 ' }, person).isAnythingChanged).toBe(false);
  expect(changesIn({ ...unchanged, email: 'Salim@example.com' }, person)).toEqual({
    isMobileChanged: false,
    isEmailChanged: true,
    isAnythingChanged: true,
  });
});

const users = {
  person,
  company,
  'person who may write names': { ...person, IsROPValidationRequired: 0 },
  'person who is not validated': { ...person, IsROPValidationRequired: 0, ROPValidation: 0 },
};

test.each<[who: keyof typeof users, entries: Partial<ProfileEntries>, complaint: TextKey | 'nothing']>([
  // The name is not shown, so its digit is nothing that this person could mend.
  ['person', {}, 'nothing'],
  ['person', { mobileNumber: '' }, 'err_msg_enter_gsm_number'],
  ['person', { mobileNumber: '59123456' }, 'err_msg_gsm_number_invalid'],
  ['person', { email: '' }, 'nothing'],
  ['person', { email: 'salim@' }, 'err_msg_email_id_invalid'],
  ['person', { fullNameEn: '' }, 'nothing'],
  ['person who may write names', { fullNameEn: '' }, 'err_fill_mandatory_data'],
  ['person who is not validated', { fullNameEn: '' }, 'nothing'],
  ['company', { name: ' ' }, 'err_msg_organisation_name'],
  ['company', { name: 'Valley 2' }, 'err_msg_name_invalid'],
  ['company', { mobileNumber: '' }, 'nothing'],
  ['company', { mobileNumber: '9912' }, 'err_msg_gsm_number_invalid'],
  ['company', { email: '' }, 'err_msg_enter_email_id'],
  ['company', { crNumber: '12A' }, 'err_msg_cr_number_invalid'],
  ['company', { crNumber: '' }, 'nothing'],
])('a %s who enters %j: %s', (who, entries, complaint) => {
  const user = users[who];
  const fault = firstFault(profileChecks({ ...entriesOf(user), ...entries }, user));
  expect(fault?.message).toBe(complaint === 'nothing' ? undefined : Strings[complaint]);
});
