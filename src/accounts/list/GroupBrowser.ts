import {
  askForAmountOwed,
  askForCredit,
  askForGroupAccounts,
  askForPrepaidCharges,
  isPrepaid,
  isSameGroup,
  rowsOf,
  type GroupAccounts,
  type ListedAccount,
} from '@/accounts/groups/groupAccounts';
import formatDate, {
  getPrevious18Months,
  MONTH_YEAR_FORMAT,
  readDate,
  type DateValue,
} from '@/app/helpers/DateFormatter';
import type { ParamsOf } from '@/app/navigation/MyNavigation';
import type { GroupRecord } from '@/app/replies/groups';
import type { PrepaidCharges, PrepaidCredit } from '@/app/replies/payments';
import { Form } from '@/app/server/Form';
import { emptyUser } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { Needed } from '@/ui/screen/Needed';
import { Screen } from '@/ui/screen/Screen';
import { onlyRefusals } from '@/ui/screen/serverCall';

const PAGE = 6;

/** Of one account. A figure is absent until it has arrived, and null when it is not available. */
export type Figures = { owed?: string | null; charges?: PrepaidCharges; credit?: PrepaidCredit | null };

export const browserState = {
  userModel: emptyUser,
  /** Not there until the server has told them. */
  arrayGroups: undefined as GroupRecord[] | undefined,
  selectedGroupObj: undefined as GroupRecord | undefined,
  selectedMonthYear: '',
  arrayMonthYear: [] as { monthYear: string }[],
  arrayAccounts: 'loading' as GroupAccounts,
  /** How many accounts the pages taken so far hold. */
  lastIndex: 0,
  /** By the key of the account. */
  figures: {} as Record<string, Figures | undefined>,
};

type Browsing = typeof browserState;

/** Which of the groups is to be shown. Where it names none, the first is. */
type GroupChoice = (groups: GroupRecord[]) => GroupRecord | undefined;

/** What the list of accounts shows: one group in one month, page by page, and the figures of each account. */
export abstract class GroupBrowser<State extends object> extends Screen<
  ParamsOf<'MyAccountsScreen'>,
  Browsing & State
> {
  /** Counts the lists, so that the figures of an earlier one are dropped. */
  private listNumber = 0;

  /** Asks once more for what did not come. */
  _retry = async () => {};

  private readonly groups = new Needed(this, async () => {
    await this._retry();
    await this.drawn();
    return !!this.state.arrayGroups;
  });

  _ensureGroups = async () =>
    (await this.groups.ensure()) && this.passes([[!this.state.arrayGroups?.length, Strings.err_msg_groups_not_found]]);

  private setBrowsing(change: Partial<Browsing>) {
    this.setState((state) => ({ ...state, ...change }));
  }

  get shownAccounts() {
    return rowsOf(this.state.arrayAccounts).slice(0, this.state.lastIndex);
  }

  private emptyList(arrayAccounts: GroupAccounts) {
    this.listNumber++;
    this.setBrowsing({ arrayAccounts, lastIndex: 0, figures: {} });
  }

  async _apiCallFetchGroups(choose: GroupChoice) {
    this._retry = () => this._apiCallFetchGroups(choose);
    this.emptyList('loading');
    this.groups.hasCome = false;
    this.setBrowsing({ arrayGroups: undefined, selectedGroupObj: undefined, selectedMonthYear: '' });
    let arrayGroups: GroupRecord[] | undefined;
    const result = await this.callServer({
      operation: 'GET_GROUPS',
      form: new Form().text('id', this.state.userModel.userId),
      latest: 'groups',
      ...onlyRefusals,
      onSuccess: ({ GroupData }) => (arrayGroups = GroupData ?? []),
    });
    if (result === 'replaced') return;
    this.setBrowsing({ arrayGroups });
    this.groups.hasCome = !!arrayGroups;
    if (arrayGroups?.length) this._showGroup(choose(arrayGroups) ?? arrayGroups[0]);
    else this.emptyList(arrayGroups ? [] : 'failed');
  }

  _onGroupSelected = (group: GroupRecord) => {
    if (!isSameGroup(group, this.state.selectedGroupObj)) this._showGroup(group);
  };

  async _showGroup(group: GroupRecord) {
    const selectedMonthYear = formatDate(group.BillGenDate, MONTH_YEAR_FORMAT);
    this.setBrowsing({ selectedGroupObj: group, selectedMonthYear });
    this._apiCallFetchAccounts(group, group.BillGenDate);
    this.setBrowsing({ arrayMonthYear: await getPrevious18Months(selectedMonthYear) });
  }

  _onMonthYearChanged = (monthYear: string) => {
    const { selectedGroupObj, selectedMonthYear } = this.state;
    if (!selectedGroupObj || monthYear === selectedMonthYear) return;
    this.setBrowsing({ selectedMonthYear: monthYear });
    this._apiCallFetchAccounts(selectedGroupObj, readDate(monthYear, MONTH_YEAR_FORMAT));
  };

  async _apiCallFetchAccounts(group: GroupRecord, day: DateValue) {
    this._retry = () => this._apiCallFetchAccounts(group, day);
    this.emptyList('loading');
    const accounts = await askForGroupAccounts(this, 'list', { userId: this.state.userModel.userId, group, day });
    if (accounts) this._showFirstPage(accounts);
  }

  _showFirstPage(arrayAccounts: GroupAccounts) {
    this.setBrowsing({ arrayAccounts, lastIndex: PAGE });
    this._startRefreshingOutstandingAmount(rowsOf(arrayAccounts).slice(0, PAGE));
  }

  _onLoadMore = () => {
    const { arrayAccounts, lastIndex, figures } = this.state;
    if (this.shownAccounts.some(({ key }) => figures[key]?.owed === undefined)) return;
    this.setBrowsing({ lastIndex: lastIndex + PAGE });
    this._startRefreshingOutstandingAmount(rowsOf(arrayAccounts).slice(lastIndex, lastIndex + PAGE));
  };

  _startRefreshingOutstandingAmount(accounts: ListedAccount[]) {
    for (const account of accounts) this._completeFigures(account);
  }

  /** Asks for those that are not known. Each is shown as it arrives. */
  async _completeFigures(account: ListedAccount, known: Figures = {}): Promise<Figures> {
    const { listNumber } = this;
    const { key } = account;
    const keep = (news: Figures) => {
      if (listNumber === this.listNumber)
        this.setState((state) => ({
          ...state,
          figures: { ...state.figures, [key]: { ...state.figures[key], ...news } },
        }));
      return news;
    };
    if (!isPrepaid(account)) return keep({ owed: await askForAmountOwed(this, account) });
    const [charges, credit] = await Promise.all([
      known.owed ? {} : askForPrepaidCharges(this, account).then(keep),
      known.credit ? {} : askForCredit(this, account).then((credit) => keep({ credit })),
    ]);
    return { ...known, ...charges, ...credit };
  }
}
