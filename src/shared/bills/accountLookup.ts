import { Keyboard } from 'react-native';

import { isAmongAccounts, isSameAccount, typedAccountNumber } from '@/app/helpers/accountNumbers';
import { isSame, textOf } from '@/app/helpers/JsonHelpers';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { AccountRow } from '@/app/replies/accounts';
import type { DeclaredOperation, Replies } from '@/app/replies/Replies';
import { Form } from '@/app/server/Form';
import { UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { isBlank } from '@/ui/forms/checks';
import type { AnyNeeded } from '@/ui/screen/Needed';
import type { Screen } from '@/ui/screen/Screen';
import type { FailurePolicy, ServerCall } from '@/ui/screen/serverCall';

/** The screen that looks an account up, and tells what stands in the way. */
type Asker = Pick<Screen, 'callServer' | 'caller' | '_showErrorDialog' | '_showError'>;

type Road = Required<Pick<FailurePolicy, 'failures'>> & {
  /** The number was typed, and is not one of a list that the server gave. */
  isTyped: boolean;
  /** When the server is asked whether the account is prepaid. Asked first, the account has to be. */
  asksServiceType?: 'first' | 'after summary';
};

const roads = {
  typed: { isTyped: true, asksServiceType: 'after summary', failures: 'sessionless' },
  typedPostpaid: { isTyped: true, failures: 'sessionless' },
  typedPrepaid: { isTyped: true, asksServiceType: 'first', failures: 'plain' },
  listed: { isTyped: false, failures: 'sessionless' },
} satisfies Record<string, Road>;

export type LookupRoad = keyof typeof roads;

/** Every other service type is postpaid. */
export const PREPAID_SERVICE = 'PREPAID';

const SEVERAL_ACCOUNTS = 6;

/** The reply of one step, or nothing when the screen has told why there is none. */
async function ask<Key extends DeclaredOperation>(screen: Asker, call: ServerCall<Key>) {
  let answer: Replies[Key] | undefined;
  await screen.callServer({
    ...call,
    latest: 'account lookup',
    onSuccess: (data) => {
      if (data && typeof data === 'object') answer = data;
      else screen._showErrorDialog(false);
    },
  });
  return answer;
}

/** What the server is asked for an account's latest bills. */
export const billSummaryCall = (number: string, isTyped = false) =>
  ({
    operation: isTyped ? 'GET_ACCOUNT_BILL_INFO_V1' : 'GET_ACCOUNT_BILL_INFO_V1_LOGGED_IN_USER',
    form: new Form().cipher('AccountNumber', number).cipher('Mn', '12'),
  }) as const;

/** The latest bills of an account that exists. */
export async function askForBillSummary(screen: Asker, number: string, road: LookupRoad = 'listed') {
  const { isTyped, failures } = roads[road];
  const summary = await ask(screen, { ...billSummaryCall(number, isTyped), failures });
  if (summary?.Accountexist === false) screen._showErrorDialog(false, Strings.err_msg_account_info);
  else if (isTyped && isSame(summary?.Code, SEVERAL_ACCOUNTS))
    screen._showErrorDialog(false, Strings.err_msg_old_account_has_multiple_accounts);
  else return summary;
}

type Wanted = {
  number: string;
  isOwnAccount: boolean;
  /** Where the caller knows it. */
  serviceType?: string;
};

const lookingUp = new WeakSet<Asker>();

/** Fetches the bills of an account and what it owes, and opens the screen on which it is paid. One at a time. */
export async function lookUpAccount(screen: Asker, road: LookupRoad, wanted: Wanted) {
  if (lookingUp.has(screen)) return;
  lookingUp.add(screen);
  await follow(screen, road, wanted).finally(() => lookingUp.delete(screen));
}

type Typing = Screen<object, { accountId: string; arrayAccounts: AccountRow[] }>;

/** For the Submit below a number that is typed. */
export async function lookUpTyped(screen: Typing, accounts: AnyNeeded, road: LookupRoad, missingMsg: string) {
  const { accountId } = screen.state;
  if (!screen.passes([[isBlank(accountId), missingMsg, screen.fields.accountId]])) return;
  Keyboard.dismiss();
  // Whose account it is shows only among them. Without them it is taken for a stranger's.
  if (!(await accounts.ensure())) return;
  const number = typedAccountNumber(accountId);
  await lookUpAccount(screen, road, { number, isOwnAccount: isAmongAccounts(screen.state.arrayAccounts, number) });
}

async function follow(screen: Asker, road: LookupRoad, { number, isOwnAccount, serviceType }: Wanted) {
  const { isTyped, asksServiceType, failures }: Road = roads[road];
  // Read before the first step: between two steps it would let the loading dialog close.
  const isKnown = !isTyped || (await UserManager.isUserLoggedIn());
  const learnServiceType = async () => {
    const form = new Form().cipher('accountNumber', number);
    const reply = await ask(screen, { operation: 'GET_SERVICE_TYPE', form, failures });
    serviceType = reply?.ServiceType;
    return !!reply;
  };

  if (asksServiceType === 'first') {
    if (!(await learnServiceType())) return;
    if (serviceType !== PREPAID_SERVICE) return screen._showError(Strings.err_msg_invalid_prepaid_account);
  }
  const summary = await askForBillSummary(screen, number, road);
  if (!summary) return;
  if (asksServiceType === 'after summary' && !(await learnServiceType())) return;

  const ofPrepaid = isKnown ? 'GET_OUTSTANDING_FOR_PREPAID_LOGGEDIN' : 'GET_OUTSTANDING_FOR_PREPAID_GUEST';
  const operation = serviceType === PREPAID_SERVICE ? ofPrepaid : 'GET_ACCOUNT_OUTSTANDING_AMOUNT';
  const outstanding = await ask(screen, { operation, form: new Form().cipher('actNum', number), failures });
  if (!outstanding) return;

  // The payment goes out for these two. A typed number can be either, and is the new one when it is not the old.
  const legencyID = textOf(outstanding.legencyID).trim() || textOf(summary.LegacyAccount).trim();
  const isNew = !isTyped || (!!legencyID && !isSameAccount({ OldAccountNo: legencyID }, { OldAccountNo: number }));
  const accountId = textOf(outstanding.accountId).trim() || (isNew ? number : '');
  const account = { ...outstanding, legencyID, accountId };
  MyNavigation.goToAccountBillInfo(screen.caller, summary, account, isOwnAccount, serviceType);
}
