/*
 * Maps each button that leads away from an account to the function that opens the next screen.
 * MyAccountsScreen picks the function by its key and hands over the screen, the account, its group
 * and the user's id. Some check a condition first and show an error instead of leaving.
 */
import { isOutsideReadingWindow } from '@/accounts/entry/readingWindow';
import { hasNoBill } from '@/accounts/groups/groupAccounts';
import { getTodayDate, SERVER_DATE_FORMAT } from '@/app/helpers/DateFormatter';
import { textOf } from '@/app/helpers/JsonHelpers';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { SelectedAccountObj } from '@/app/openers/accounts';
import type { GroupAccountRow, GroupRecord } from '@/app/replies/groups';
import { FieldCipher } from '@/app/server/FieldCipher';
import { Strings } from '@/app/texts/Strings';
import { askForBillSummary, lookUpAccount } from '@/shared/bills/accountLookup';
import { NO_BILL_XML } from '@/shared/bills/billLists';
import type { AnyScreen } from '@/ui/screen/Screen';

type Chosen = { account: GroupAccountRow; group: GroupRecord; userId: number };

/**
 * CurrentDay is the day of the press, whichever month the list shows, while the two amounts are
 * those of the row.
 */
const selectedAccountObj = ({ account, group }: Chosen): SelectedAccountObj => ({
  GroupID: group.GroupID,
  GroupName: group.GroupName,
  AccountName: textOf(account.Name),
  NewAccountNo: account.NewAccountNumber,
  OldAccountNo: account.OldAccountNumber,
  CurrentDay: getTodayDate(SERVER_DATE_FORMAT),
  MonthCharges: account.MonthCharges,
  MonthOutstanding: account.MonthOutstanding,
});

/** What leads from an account of the list to another screen, by the text of its button. */
export const departures = {
  pay_now: (screen, { account }) =>
    lookUpAccount(screen, 'listed', {
      number: account.NewAccountNumber,
      isOwnAccount: true,
      serviceType: account.ServiceType,
    }),

  statement_s: (screen, chosen) => MyNavigation.goToBillStatemenInfo(screen.caller, selectedAccountObj(chosen)),

  statistics: (screen, { account }) => {
    if (hasNoBill(account)) screen._showError(Strings.err_msg_no_bill_available_this_month);
    else MyNavigation.goToStatisticsScreen(screen.caller, account);
  },

  self_meter_read: (screen, chosen) => {
    if (isOutsideReadingWindow()) screen._showError(Strings.smr_restriction_submit_msg);
    else MyNavigation.goToSelfMeterReadingInfoScreen(screen.caller, selectedAccountObj(chosen));
  },

  // Fetches before it leaves. Without a summary the customer stays on the list.
  bill_history: async (screen, { account }) => {
    const summary = await askForBillSummary(screen, account.NewAccountNumber);
    if (summary) MyNavigation.goToBilllHistory(screen.caller, summary);
  },

  view_bill: (screen, { account, userId }) => {
    // Tested first, because the next screen is opened with the bill's BID.
    if (hasNoBill(account)) return screen._showError(Strings.err_msg_no_bill_available_this_month);
    MyNavigation.goToBillInfo(screen.caller, NO_BILL_XML, true, {
      BillId: FieldCipher.encrypt(account.BID),
      ccbAccount: FieldCipher.encrypt(account.NewAccountNumber),
      UserId: userId,
    });
  },
} satisfies Record<string, (screen: AnyScreen, chosen: Chosen) => void>;

/**
 * A new key in departures joins this type by itself and needs no branch in the screen. The three
 * named here are handled in _onAction, which has to rule them out before it indexes departures.
 */
export type AccountAction = keyof typeof departures | 'edit' | 'delete' | 'top_up';

/** The customer comes back from these to the panel that was open. */
export const keepPanelOpen: AccountAction[] = ['statement_s', 'statistics', 'view_bill'];
