import formatDate, { SERVER_DATE_FORMAT } from '@/app/helpers/DateFormatter';
import { isSet, textOf } from '@/app/helpers/JsonHelpers';
import { isEmailValid, isGsmNumberValid, isNumeric, isStringHasNumber } from '@/app/helpers/Validators';
import type { UserOtherData } from '@/app/replies/users';
import { UserManager } from '@/app/session/UserManager';
import { isCorporate } from '@/app/tables/customerTypes';
import { Strings } from '@/app/texts/Strings';
import { expiryDateOf } from '@/auth/common/expiryDate';
import { readNames, type Names } from '@/auth/common/names';
import { fieldsOf, isBlank, type Check } from '@/ui/forms/checks';

const { getMobileNumberWithoutCountryCode } = UserManager;

/** What the profile screen shows and lets people change. */
export type ProfileEntries = Names & {
  name: string;
  mobileNumber: string;
  email: string;
  nationalIdNumber: string;
  crNumber: string;
  crExpiryDate: string;
};

export const entriesOf = (user: UserOtherData): ProfileEntries => ({
  ...readNames(user),
  name: textOf(user.UserName),
  mobileNumber: getMobileNumberWithoutCountryCode(textOf(user.MobileNumber)).trim(),
  email: textOf(user.EmailID),
  nationalIdNumber: textOf(user.NationalID),
  crNumber: textOf(user.CRNumber).trim(),
  crExpiryDate: formatDate(expiryDateOf(user), SERVER_DATE_FORMAT),
});

/** Whether the identity register vouches for this person, or never has to. */
export const isValidated = (user: UserOtherData) => isCorporate(user) || !!user.ROPValidation;

/** The full names of people whom the identity register doesn't know are their own to write. */
export const mayChangeNames = (user: UserOtherData) =>
  !isCorporate(user) && isValidated(user) && !isSet(user.IsROPValidationRequired);

export function changesIn(entries: ProfileEntries, user: UserOtherData) {
  const before = entriesOf(user);
  const isChanged = (field: keyof ProfileEntries) => entries[field].trim() !== before[field].trim();
  const isMobileChanged = isChanged('mobileNumber');
  const isEmailChanged = isChanged('email');
  const others: (keyof ProfileEntries)[] = isCorporate(user) ? ['name', 'crNumber'] : ['fullNameEn', 'fullNameAr'];
  return {
    isMobileChanged,
    isEmailChanged,
    isAnythingChanged: isMobileChanged || isEmailChanged || others.some(isChanged),
  };
}

export const fields = fieldsOf<ProfileEntries>();

/** Of the entries that this user can change. */
export function profileChecks(entries: ProfileEntries, user: UserOtherData): Check[] {
  const { name, mobileNumber, email, crNumber, fullNameEn, fullNameAr } = entries;
  const isGsmWrong = !isBlank(mobileNumber) && !isGsmNumberValid(mobileNumber);
  const isEmailWrong = !isBlank(email) && !isEmailValid(email);
  return isCorporate(user)
    ? [
        [isBlank(name), Strings.err_msg_organisation_name, fields.name],
        [isStringHasNumber(name), Strings.err_msg_name_invalid, fields.name],
        [isGsmWrong, Strings.err_msg_gsm_number_invalid, fields.mobileNumber],
        [isBlank(email), Strings.err_msg_enter_email_id, fields.email],
        [isEmailWrong, Strings.err_msg_email_id_invalid, fields.email],
        [!isBlank(crNumber) && !isNumeric(crNumber), Strings.err_msg_cr_number_invalid, fields.crNumber],
      ]
    : [
        [isBlank(mobileNumber), Strings.err_msg_enter_gsm_number, fields.mobileNumber],
        [isGsmWrong, Strings.err_msg_gsm_number_invalid, fields.mobileNumber],
        [isEmailWrong, Strings.err_msg_email_id_invalid, fields.email],
        [mayChangeNames(user) && !fullNameEn, Strings.err_fill_mandatory_data, fields.fullNameEn],
        [mayChangeNames(user) && !fullNameAr, Strings.err_fill_mandatory_data, fields.fullNameAr],
      ];
}
