import { isEmailValid, isGsmNumberValid } from '@/app/helpers/Validators';
import { Strings, type TextKey } from '@/app/texts/Strings';
import { fieldsOf, isBlank, type Check } from '@/ui/forms/checks';

/** Who reports, where no profile says so. The number has no country code. */
export type Reporter = { name: string; gsmNumber: string; email: string };

export const noReporter: Reporter = { name: '', gsmNumber: '', email: '' };

export const reporterFields = fieldsOf<Reporter>('reporter');

export const reporterChecks = ({ name, gsmNumber, email }: Reporter, missingName: TextKey): Check[] => [
  [isBlank(name), Strings[missingName], reporterFields.name],
  [isBlank(gsmNumber), Strings.err_msg_enter_gsm_number, reporterFields.gsmNumber],
  [!isGsmNumberValid(gsmNumber), Strings.err_msg_gsm_number_invalid, reporterFields.gsmNumber],
  [!isBlank(email) && !isEmailValid(email), Strings.err_msg_email_id_invalid, reporterFields.email],
];

/** Of an account number that a guest types. */
export const hasAccountLength = ({ length }: string) => length >= 5 && length <= 12;
