import { convertDateFromSpecificFormat, SERVER_DATE_FORMAT, SERVER_DATE_FORMAT_2 } from '@/app/helpers/DateFormatter';
import { isSet, knownFields, textOf } from '@/app/helpers/JsonHelpers';
import { withCountryCode } from '@/app/helpers/withCountryCode';
import type { UserOtherData } from '@/app/replies/users';
import { Form } from '@/app/server/Form';
import { Session } from '@/app/session/Session';
import { photoAddress, UserManager } from '@/app/session/UserManager';
import { isCorporate, isIndividual } from '@/app/tables/customerTypes';
import { contactPart } from '@/auth/common/contacts';

import { changesIn, mayChangeNames, type ProfileEntries } from './profileEntries';

const { getEmptyIfNull, getMobileNumberWithoutCountryCode } = UserManager;

/** Fields of a record that go out as the server sent them. */
export const asReceived = (record: UserOtherData, ...fields: (keyof UserOtherData)[]) =>
  fields.reduce((form, field) => form.text(field, getEmptyIfNull(record[field])), new Form());

const sourceAndPicture = ({ ProfileImg }: UserOtherData) =>
  new Form().text('Source', 'Mobile').text('ProfilePic', getEmptyIfNull(ProfileImg) && photoAddress(ProfileImg ?? ''));

/**
 * The form of `UPDATE_PROFILE` with what somebody entered in the profile. A name typed there is
 * enciphered only, the stored ones beside it are URI-encoded besides.
 */
export function profileForm(user: UserOtherData, entries: ProfileEntries): Form {
  const mobileNumber = entries.mobileNumber.trim();
  const isPerson = isIndividual(user);
  const { isEmailChanged, isMobileChanged } = changesIn(entries, user);
  return new Form()
    .cipherUri('Name', entries.name.trim())
    .text('CustomerType', user.PersonType)
    .text('PrefLang', UserManager.languageCode)
    .text('NationalID', entries.nationalIdNumber)
    .text('CRNumber', entries.crNumber)
    .text('ExpiryDate', convertDateFromSpecificFormat(entries.crExpiryDate, SERVER_DATE_FORMAT, SERVER_DATE_FORMAT_2))
    .and(isPerson ? nameParts(user, entries) : new Form())
    .and(asReceived(user, 'IsSMSNTF', 'IsEmailNTF'))
    .and(contactPart('EmailID', entries.email.trim()))
    .and(contactPart('MobileNumber', mobileNumber && withCountryCode(mobileNumber)))
    .text('IsEmailChanged', isEmailChanged)
    .text('IsMobileChanged', isMobileChanged)
    .and(isPerson && isEmailChanged ? new Form().text('IsEmailVerified', false) : asReceived(user, 'IsEmailVerified'))
    .and(asReceived(user, 'IsMobileVerified'))
    .and(sourceAndPicture(user));
}

function nameParts(user: UserOtherData, { fullNameEn, fullNameAr }: ProfileEntries): Form {
  const stored = (['FamilyName', 'FirstName', 'SecondName', 'ThirdName'] as const).flatMap(
    (name) => [`${name}En`, `${name}Ar`] as const,
  );
  const fullNames = mayChangeNames(user)
    ? new Form().cipher('FullNameEn', fullNameEn).cipher('FullNameAr', fullNameAr)
    : asReceived(user, 'FullNameEn', 'FullNameAr');
  return asReceived(user, ...stored)
    .and(fullNames)
    .and(asReceived(user, 'UserID'));
}

/** The form of `UPDATE_PROFILE` by which somebody proves that a mobile number is theirs. */
export function mobileVerificationForm(user: UserOtherData, mobileNumber: string): Form {
  return new Form()
    .cipherUri('Name', getEmptyIfNull(user.UserName))
    .text('CustomerType', user.PersonType)
    .text('CRNumber', getEmptyIfNull(user.CRNumber))
    .text('PrefLang', UserManager.languageCode)
    .and(asReceived(user, 'NationalID', 'IsSMSNTF', 'IsEmailNTF'))
    .cipherUri('EmailID', getEmptyIfNull(user.EmailID))
    .cipherUri('MobileNumber', withCountryCode(mobileNumber))
    .text('IsEmailChanged', false)
    .text(
      'IsMobileChanged',
      getMobileNumberWithoutCountryCode(mobileNumber) !== getMobileNumberWithoutCountryCode(user.MobileNumber),
    )
    .and(asReceived(user, 'IsEmailVerified'))
    .text('IsMobileVerified', false)
    .and(sourceAndPicture(user));
}

/** A profile that carries the code by which its new contact is proven. */
export const withOtp = (profile: Form, otp: string) =>
  new Form().text('OTP', otp).and(profile).text('IsValidateWithROPGsm', false);

export const withoutOtp = (profile: Form) => profile.text('OTP', '').text('IsValidateWithROPGsm', false);

const keptFields: (keyof UserOtherData)[] = [
  'UserName',
  'ProfileImg',
  'NationalID',
  'PreffredLang',
  'EmailID',
  'IsEmailVerified',
  'IsMobileVerified',
  'MobileNumber',
  'CRNumber',
  'ExpiryDate',
  'FullNameEn',
  'FullNameAr',
];

/** The contact that signs this kind of customer in, once it is verified. What the update leaves out is as it was. */
export function loginIdOf(user: UserOtherData, updated: UserOtherData): string | undefined {
  const { IsEmailVerified, IsMobileVerified } = { ...user, ...knownFields(updated) };
  if (isCorporate(user) && isSet(IsEmailVerified)) return updated.EmailID;
  if (isIndividual(user) && isSet(IsMobileVerified)) return getMobileNumberWithoutCountryCode(updated.MobileNumber);
}

/** The reply to an update. A contact that it leaves out is the one that was sent. */
export function withContacts(data: UserOtherData, sent: Form): UserOtherData {
  const [EmailID, MobileNumber] = sent.valuesOf('EmailID', 'MobileNumber').map(textOf);
  return { ...data, EmailID: textOf(data.EmailID) || EmailID, MobileNumber: textOf(data.MobileNumber) || MobileNumber };
}

/** Keeps the profile as an accepted update with a code left it. */
export function keepProfile(data: UserOtherData): Promise<void> {
  const changes = Object.fromEntries(keptFields.map((field) => [field, data[field]]));
  return UserManager.saveChangedDetails(changes, loginIdOf(Session.user.userOtherData, data));
}
