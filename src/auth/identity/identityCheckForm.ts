import formatDate, { SERVER_DATE_FORMAT_2 } from '@/app/helpers/DateFormatter';
import { withCountryCode } from '@/app/helpers/withCountryCode';
import type { RegisterRecord, UserOtherData } from '@/app/replies/users';
import { Form } from '@/app/server/Form';
import { UserManager } from '@/app/session/UserManager';
import { INDIVIDUAL } from '@/app/tables/customerTypes';
import { contactPart } from '@/auth/common/contacts';
import { nameFields } from '@/auth/common/names';
import { asReceived } from '@/auth/profile/profileUpdate';

import type { IdentityCard } from './identityRegister';

const flags = [
  'IsEmailChanged',
  'IsMobileChanged',
  'IsEmailVerified',
  'IsMobileVerified',
  'IsAlertinSMS',
  'IsAlertinEMAIL',
  'IsAlertinWhatsapp',
] as const;

const { getEmptyIfNull } = UserManager;

/**
 * The form of `UPDATE_PROFILE` with which the names of the identity register come into the profile.
 * The profile screen's own forms differ from it, field by field.
 */
export const identityCheckForm = (
  user: UserOtherData,
  loginId: string,
  { nationalId, expiryDate }: IdentityCard,
  record: RegisterRecord,
  otp: string,
) =>
  new Form()
    .text('OTP', otp)
    .text('UserID', user.UserID)
    .text('language', getEmptyIfNull(user.PreffredLang))
    .text('CRNumber', getEmptyIfNull(user.CRNumber))
    .cipherUri('EmailORMobile', withCountryCode(loginId))
    .cipherUri('Name', getEmptyIfNull(user.UserName))
    .text('CustomerType', INDIVIDUAL)
    .text('PrefLang', getEmptyIfNull(user.PreffredLang))
    .text('NationalID', nationalId)
    .text('ExpiryDate', formatDate(expiryDate, SERVER_DATE_FORMAT_2))
    .and(asReceived(user, 'IsSMSNTF', 'IsEmailNTF'))
    .and(contactPart('EmailID', String(getEmptyIfNull(user.EmailID)).trim()))
    .cipherUri('MobileNumber', getEmptyIfNull(user.MobileNumber))
    .and(asReceived(user, ...flags))
    .and(asReceived(record, ...nameFields))
    .text('ROPRegisteredGSM', record.GSMNumber)
    .text('IsValidateWithROPGsm', true);
