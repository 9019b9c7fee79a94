import { withCountryCode } from '@/app/helpers/withCountryCode';
import { Form } from '@/app/server/Form';
import { UserManager, type UserModel } from '@/app/session/UserManager';
import { INDIVIDUAL } from '@/app/tables/customerTypes';
import { byKind } from '@/auth/common/contacts';

/** The form of `SEND_OTP`. */
export function serviceOtpForm(emailOrPhone: string, type: string, user: UserModel): Form {
  const { email, phone } = byKind(emailOrPhone.trim());
  return new Form()
    .text('Language', UserManager.languageCode)
    .text('EmailId', email)
    .text('PhoneNumber', phone)
    .text('CustomerType', user.userId ? user.userOtherData.PersonType : INDIVIDUAL)
    .text('Type', type);
}

/** The form of `SEND_OTP_FOR_DATA_SECURITY`. */
export function accountOtpForm(emailOrPhone: string, type: string, customerName = ''): Form {
  const { email, phone } = byKind(emailOrPhone);
  return new Form()
    .text('CustomerName', customerName)
    .text('PhoneNumber', phone && withCountryCode(phone))
    .text('EmailId', email)
    .text('Language', UserManager.languageCode)
    .text('Type', type);
}

/** The form of `VALIDATE_OTP_ENCRYPTION`. */
export const otpCheckForm = (emailOrPhone: string, type: string, otp: string) =>
  new Form()
    .cipherUri('EmailORMobile', emailOrPhone)
    .text('language', UserManager.languageCode)
    .text('OTP', otp)
    .text('type', type);

/** The form of `VERIFY_OTP_FOR_DATA_SECURITY`, which ends in what the purpose asks for besides. */
export const securityOtpCheckForm = (emailOrPhone: string, type: string, otp: string) =>
  new Form()
    .cipher('OTP', otp)
    .cipher('EmailOrMobile', withCountryCode(emailOrPhone))
    .cipher('Type', type)
    .cipher('Language', UserManager.languageCode);
