import { textOf } from '@/app/helpers/JsonHelpers';
import { MyNavigation, type Caller } from '@/app/navigation/MyNavigation';
import type { CustomerInfo } from '@/app/replies/accounts';
import { Form } from '@/app/server/Form';
import { UserManager } from '@/app/session/UserManager';
import { MODES } from '@/app/tables/modes';
import type { AccountFormValues } from '@/shared/accounts/addAccountRequest';

import type { Entries } from './accountEntries';

/** Who is asked before an account is added to somebody's group. */
export function holderOf({ tenantNameEn, tenantNameAr, tenantGsmNumber, tenantEmailId, personId }: CustomerInfo) {
  return {
    CustomerName: tenantNameEn || tenantNameAr || '',
    PhoneNumber: textOf(tenantGsmNumber),
    EmailId: tenantEmailId ?? undefined,
    UserId: personId,
  };
}

export type Holder = ReturnType<typeof holderOf>;

/** An e-mail address may be empty, as long as the record has one. */
export const canBeAsked = ({ PhoneNumber, EmailId }: Holder) => !!PhoneNumber && EmailId !== undefined;

export const holderOtpForm = ({ CustomerName, PhoneNumber, EmailId }: Holder) =>
  new Form()
    .text('CustomerName', CustomerName)
    .text('PhoneNumber', PhoneNumber)
    .text('EmailId', EmailId)
    .text('Language', UserManager.languageCode)
    .text('Type', 'Security');

/** The screen of the one-time password adds the account once the holder's code has been typed. */
export function handOverToOtp(caller: Caller, holder: Holder, values: AccountFormValues, entries: Entries) {
  const { limitConsumptionValue, LastUpdatedDate, ...account } = values;
  const formsOfOtherFlows = [undefined, undefined, undefined, undefined, undefined, undefined] as const;
  MyNavigation.goToVerifyOtpScreenReplace(caller, holder.PhoneNumber, MODES.ACCOUNT_ADD, holder, ...formsOfOtherFlows, {
    ...holder,
    ...account,
    selectedGroupObj: entries.selectedGroupObj ?? {},
    consumptionLimit: limitConsumptionValue,
    LastUpdatedDate: entries.limitConsumptionValue === '' ? null : LastUpdatedDate,
  });
}
