import { isEmailValid, isGsmNumberValid } from '@/app/helpers/Validators';
import { Strings } from '@/app/texts/Strings';
import { isBlank, type Check, type Field } from '@/ui/forms/checks';

export const gsmChecks = (gsmNumber: string, field: Field): Check[] => [
  [isBlank(gsmNumber), Strings.err_msg_enter_gsm_number, field],
  [!isGsmNumberValid(gsmNumber), Strings.err_msg_gsm_number_invalid, field],
];

export const emailCheck = (emailId: string, field: Field): Check => [
  emailId !== '' && !isEmailValid(emailId),
  Strings.err_msg_email_id_invalid,
  field,
];
