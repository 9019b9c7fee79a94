import { isRealText } from '@/app/helpers/JsonHelpers';
import { isNumeric } from '@/app/helpers/Validators';
import type { OrEmpty } from '@/app/openers/opener';
import type { GroupRecord, Saved } from '@/app/replies/groups';
import type { Numeric } from '@/app/replies/Replies';
import { Form } from '@/app/server/Form';
import { UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';

/** In place of the id of a group that is still to be made. */
export const NEW_GROUP = 0;

type AccountValues = {
  /** Empty for an account that is added. */
  accountCAID: Numeric;
  newAccountNo: string;
  name: string;
  selectedGroupId: Numeric;
  newGroupName?: string;
  /** In the language of the app. */
  selectedCustomerType: string;
  isEmailNotificationOn: boolean;
  isSmsNotificationOn: boolean;
  isalertinSMS?: boolean;
  isalertinEMAIL?: boolean;
  isalertinWhatsapp?: boolean;
};

/** What the account form says. The date is empty while the limit is as it was. */
export type AccountFormValues = AccountValues & { limitConsumptionValue: string; LastUpdatedDate: string };

/** Somebody else's account, as the account form hands it to the screen of the one-time password. */
export type NewAccount = AccountValues & {
  CustomerName?: string;
  consumptionLimit: Numeric;
  LastUpdatedDate: string | null;
  selectedGroupObj: OrEmpty<GroupRecord>;
};

/** The server knows the customer types by their English names. */
const customerTypeOf = (choice: string) =>
  ({ [Strings.owner]: 'Owner', [Strings.tenant]: 'Tenant', [Strings.others]: 'Others' })[choice] ?? choice;

function accountParts(account: AccountValues) {
  const groupName = account.newGroupName?.trim();
  const start = new Form()
    .cipher('Accountid', account.accountCAID)
    .cipher('AccountNumber', account.newAccountNo)
    .cipher('AccountName', account.name)
    .cipher('GroupId', account.selectedGroupId);
  return (groupName ? start.cipher('GroupName', groupName) : start.text('GroupName', null))
    .cipher('CusType', customerTypeOf(account.selectedCustomerType))
    .cipher('Email', account.isEmailNotificationOn ? 1 : 0)
    .cipher('SMS', account.isSmsNotificationOn ? 1 : 0);
}

const alertParts = (account: AccountValues) =>
  new Form()
    .cipher('IsalertinSMS', account.isalertinSMS ?? false)
    .cipher('IsalertinEMAIL', account.isalertinEMAIL ?? false)
    .cipher('IsalertinWhatsapp', account.isalertinWhatsapp ?? false);

const senderParts = (userId?: number) =>
  new Form().cipher('language', UserManager.SELECTED_APP_LANG).cipher('UserId', userId).cipher('Source', 'Mobile');

/** The form that adds or edits an account. */
export const addAccountRequest = (account: AccountFormValues, userId: number) =>
  accountParts(account)
    .cipher('Whatsapp', 0)
    .cipher('ConsumptionLimit', account.limitConsumptionValue)
    .and(alertParts(account))
    [account.LastUpdatedDate ? 'cipher' : 'text']('LastUpdatedDate', account.LastUpdatedDate)
    .and(senderParts(userId));

/** The same for an account whose holder has agreed. */
export const consentedAccountRequest = (account: NewAccount, userId?: number) =>
  accountParts(account)
    .and(alertParts(account))
    .cipher('ConsumptionLimit', account.consumptionLimit || 0)
    .cipher('LastUpdatedDate', account.LastUpdatedDate ?? null)
    .and(senderParts(userId));

/** Why the account was not saved, when it wasn't. */
export function refusalOfAccount({ OutMessage }: Saved) {
  if (!isNumeric(OutMessage)) return isRealText(OutMessage) ? OutMessage : Strings.err_msg_account_info;
}
