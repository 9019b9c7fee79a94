/*
 * Loads the accounts of a group and then, row by row, the figures that belong to them.
 * askForGroupAccounts gives keyed rows, 'failed', or undefined when a later request has replaced
 * it; 'loading' is left to the caller. The functions after it each take one of those rows and send
 * its account number. They call quietly, so a figure that can't be had leaves the rest of the list
 * usable.
 */
import { hasCharges } from '@/accounts/topUp/prepaidFigures';
import { isAmount, isInvalidStatusOutstandingAmount, roundToThirdDecimal } from '@/app/helpers/CommonUtils';
import formatDate, { readDate, SERVER_DATE_FORMAT_2, type DateValue } from '@/app/helpers/DateFormatter';
import { isSame } from '@/app/helpers/JsonHelpers';
import type { GroupAccountRow, GroupRecord } from '@/app/replies/groups';
import type { PrepaidCredit } from '@/app/replies/payments';
import type { Numeric } from '@/app/replies/Replies';
import { Form } from '@/app/server/Form';
import { hasNoData, StatusCodes } from '@/app/server/StatusCodes';
import { Strings } from '@/app/texts/Strings';
import { PREPAID_SERVICE } from '@/shared/bills/accountLookup';
import type { AnyScreen } from '@/ui/screen/Screen';

export type ListedAccount = GroupAccountRow & { key: string };

/** The accounts of a group, or why there is no list of them. */
export type GroupAccounts<Row = ListedAccount> = Row[] | 'loading' | 'failed';

/**
 * Loading and failed look like an empty list here, so a caller that must tell them apart has to
 * look at the state itself.
 */
export const rowsOf = <Row>(accounts: GroupAccounts<Row>) => (Array.isArray(accounts) ? accounts : []);

export const isPrepaid = ({ ServiceType }: GroupAccountRow) => ServiceType === PREPAID_SERVICE;

/**
 * MonthCharges can hold these words in place of a number, in capitals or not.
 */
export const hasNoBill = ({ MonthCharges }: GroupAccountRow) => String(MonthCharges).toLowerCase() === 'no bill';

export const isSameGroup = (one: Pick<GroupRecord, 'GroupID'>, other?: Pick<GroupRecord, 'GroupID'>) =>
  isSame(one.GroupID, other?.GroupID);

export const isGroupNameTaken = (groups: GroupRecord[], name: string) =>
  groups.some(({ GroupName }) => GroupName.trim() === name.trim());

/** In the month of the group's latest bills, or in this one where the server names none. */
export const billDayOf = ({ BillGenDate }: GroupRecord) => readDate(BillGenDate) ?? new Date();

/** The server may repeat an account: its first row counts. */
function readRows(content: string) {
  const rows = new Map<string, ListedAccount>();
  (JSON.parse(content) as GroupAccountRow[]).forEach((row, position) => {
    // The position keeps rows without a CAID apart. For the CAIDs 7, 7 and none the keys are "7"
    // and "at 2": the second row is dropped, the third stays.
    const key = String(row.CAID ?? `at ${position}`);
    if (!rows.has(key)) rows.set(key, { ...row, key });
  });
  return [...rows.values()];
}

type Wanted = { userId: number; group: GroupRecord; /** In the month of the bills. */ day: DateValue };

/** Nothing when a later choice has taken this one's place. */
export async function askForGroupAccounts(screen: AnyScreen, place: 'list' | 'payAll', { userId, group, day }: Wanted) {
  const user = new Form().text('UserId', userId);
  const choice = new Form().cipher('GroupId', group.GroupID).cipher('seldate', formatDate(day, SERVER_DATE_FORMAT_2));
  // Stays unset unless an answer yields a list, which keeps a failure apart from an empty group.
  let rows: ListedAccount[] | undefined;
  const result = await screen.callServer({
    operation: 'GET_ACCOUNTS_BASED_ON_GROUPS',
    form: place === 'list' ? choice.and(user) : user.and(choice),
    latest: 'accounts of a group',
    offline: 'silent',
    failed: 'silent',
    refused: ({ StatusCode }) => {
      // For the list this status stands for a group without accounts, so no error text is
      // returned. When all are to be paid, it counts as a failure.
      if (place === 'list' && isSame(StatusCode, StatusCodes.RESPONSE_NOT_OK)) rows = [];
      else return Strings.err_msg_some_error_occurred;
    },
    onSuccess: ({ IntegrationStatus, Content }) => (rows = hasNoData(IntegrationStatus) ? [] : readRows(Content)),
  });
  // A replaced request must not end as 'failed', or it would overwrite the list of the newer
  // choice.
  return result === 'replaced' ? undefined : (rows ?? 'failed');
}

// What follows is asked for each row, and tells no failure: null stands for a figure that is not available.

const payable = (amount?: Numeric | null) => (isAmount(amount) ? String(roundToThirdDecimal(amount)) : null);

const accountForm = (row: GroupAccountRow) => new Form().cipher('accountNum', row.NewAccountNumber);

export async function askForAmountOwed(screen: AnyScreen, row: GroupAccountRow) {
  const operation = isPrepaid(row) ? 'GET_OUTSTANDING_FOR_PREPAID_LOGGEDIN' : 'GET_OUTSTANDING_AMOUNT';
  const outcome = await screen.callQuietly(operation, accountForm(row), { call: 'formToken' });
  const owed = outcome.kind === 'ok' ? outcome.reply.Data : undefined;
  // A call can succeed and still carry a status that rules out its balance, so the status is
  // looked at before the amount.
  return isInvalidStatusOutstandingAmount(owed?.status) ? null : payable(owed?.totalBalance);
}

export async function askForPrepaidCharges(screen: AnyScreen, row: GroupAccountRow) {
  const outcome = await screen.callQuietly('GET_INSTALMENT_OUTSTANDING_AMT', accountForm(row));
  // An answer without charges is treated like a failed call.
  const charges = outcome.kind === 'ok' && hasCharges(outcome.reply.Data) ? outcome.reply.Data : undefined;
  return { owed: payable(charges?.totalOutstandingAmt), charges };
}

export async function askForCredit(screen: AnyScreen, row: GroupAccountRow): Promise<PrepaidCredit | null> {
  const outcome = await screen.callQuietly('GET_TOPUP', new Form().cipher('AccountId', row.NewAccountNumber));
  // An answer without Data becomes an empty record, so that null keeps meaning that the call
  // itself failed.
  return outcome.kind === 'ok' ? outcome.reply.Data || {} : null;
}
