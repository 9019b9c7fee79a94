import { textOf } from '@/app/helpers/JsonHelpers';
import { isEmailValid, isGsmNumberValid } from '@/app/helpers/Validators';
import { UserManager, type UserModel } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { fieldsOf, isBlank, type Check } from '@/ui/forms/checks';

/** Where the receipt goes. A screen that asks for it has these two entries in its state. */
export type PayerContact = { email: string; gsmNumber: string };

const fields = fieldsOf<PayerContact>();

export const payerContactOf = ({ userOtherData }: UserModel): PayerContact => ({
  email: textOf(userOtherData.EmailID),
  gsmNumber: UserManager.getMobileNumberWithoutCountryCode(textOf(userOtherData.MobileNumber)),
});

export const payerGsmChecks = ({ gsmNumber }: PayerContact): Check[] => [
  [isBlank(gsmNumber), Strings.err_msg_enter_gsm_number, fields.gsmNumber],
  [!isGsmNumberValid(gsmNumber), Strings.err_msg_gsm_number_invalid, fields.gsmNumber],
];

/** An empty address passes. */
export const payerEmailCheck = ({ email }: PayerContact): Check => [
  !isBlank(email) && !isEmailValid(email),
  Strings.err_msg_email_id_invalid,
  fields.email,
];
