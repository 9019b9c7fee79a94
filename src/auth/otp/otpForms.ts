import { Form } from '../../app/Form';
import { Strings } from '../../app/Strings';
import { INDIVIDUAL } from '../../app/tables/customerTypes';
import { UserManager, type UserModel } from '../../app/UserManager';
import { withCountryCode } from '../../app/withCountryCode';
import { byKind } from '../common/contacts';

/** The form of `SEND_OTP`. */
export function serviceOtpForm(emailOrPhone: string, type: string, user: UserModel | null): Form {
  const { email, phone } = byKind(emailOrPhone.trim());
  return new Form()
    .text('Language', UserManager.languageCode)
    .text('EmailId', email)
    .text('PhoneNumber', phone)
    .text('CustomerType', user?.userId ? user.userOtherData.PersonType : INDIVIDUAL)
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

/** Somebody else's account, as the account form hands it over. */
export type NewAccount = {
  CustomerName?: string;
  accountCAID: string;
  newAccountNo: string;
  name: string;
  selectedGroupId: string | number;
  newGroupName?: string;
  selectedCustomerType: string;
  isEmailNotificationOn: boolean;
  isSmsNotificationOn: boolean;
  isalertinSMS?: boolean;
  isalertinEMAIL?: boolean;
  isalertinWhatsapp?: boolean;
  consumptionLimit: string | number;
  LastUpdatedDate: string | null;
  selectedGroupObj: object;
};

/** The server knows the customer types by their English names. */
const customerTypeOf = (choice: string) =>
  ({ [Strings.owner]: 'Owner', [Strings.tenant]: 'Tenant', [Strings.others]: 'Others' })[choice] ?? choice;

/** The form of `ADD_ACCOUNT_IN_GROUP` for an account whose holder has agreed. */
export function addAccountForm(account: NewAccount, userId?: number): Form {
  const groupName = account.newGroupName?.trim();
  const start = new Form()
    .cipher('Accountid', account.accountCAID)
    .cipher('AccountNumber', account.newAccountNo)
    .cipher('AccountName', account.name)
    .cipher('GroupId', account.selectedGroupId);
  return (groupName ? start.cipher('GroupName', groupName) : start.text('GroupName', null))
    .cipher('CusType', customerTypeOf(account.selectedCustomerType))
    .cipher('Email', account.isEmailNotificationOn ? '1' : '0')
    .cipher('SMS', account.isSmsNotificationOn ? '1' : '0')
    .cipher('IsalertinSMS', account.isalertinSMS ?? false)
    .cipher('IsalertinEMAIL', account.isalertinEMAIL ?? false)
    .cipher('IsalertinWhatsapp', account.isalertinWhatsapp ?? false)
    .cipher('ConsumptionLimit', account.consumptionLimit || 0)
    .cipher('LastUpdatedDate', account.LastUpdatedDate ?? null)
    .cipher('language', UserManager.SELECTED_APP_LANG)
    .cipher('UserId', userId)
    .cipher('Source', 'Mobile');
}
