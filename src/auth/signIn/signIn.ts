import { isSame, isSet, isUnset } from '@/app/helpers/JsonHelpers';
import { isEmailValid, isNumeric } from '@/app/helpers/Validators';
import { withCountryCode } from '@/app/helpers/withCountryCode';
import type { UserOtherData } from '@/app/replies/users';
import { isIndividual } from '@/app/tables/customerTypes';
import { Strings } from '@/app/texts/Strings';

/** The server knows mobile numbers by their country code. */
export const loginNameOf = (loginId: string) =>
  isNumeric(loginId) && loginId.length <= 8 ? withCountryCode(loginId) : loginId;

/** Why somebody who gave the right password may not come in under this id yet. */
export function unverifiedText(data: UserOtherData, loginId: string): string | undefined {
  const isGsm = isNumeric(loginId);
  if (isGsm ? isSet(data.IsMobileVerified) : isEmailValid(loginId) && isSet(data.IsEmailVerified)) return undefined;
  return isGsm ? Strings.err_msg_gsm_not_verified : Strings.err_msg_email_not_verified;
}

export const mustChangePassword = (data: UserOtherData) => isSet(data.IsResetPassword);

const VALIDATED = 1;
const CARD_EXPIRED = 3;

/** What an individual has still to do with the national identity register. */
export function identityCheckOf(data: UserOtherData): 'none' | 'validation' | 're-validation' {
  const isRequired = isIndividual(data) && !isUnset(data.IsROPValidationRequired);
  if (!isRequired || isSame(data.ROPValidation, VALIDATED)) return 'none';
  return isSame(data.ROPValidation, CARD_EXPIRED) ? 're-validation' : 'validation';
}
