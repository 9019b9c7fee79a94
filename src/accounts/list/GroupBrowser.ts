import {
  askForAmountOwed,
  askForCredit,
  askForGroupAccounts,
  askForPrepaidCharges,
  billDayOf,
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
import type { GroupRecord } from '@/app/replies/groups';
import type { PrepaidCharges, PrepaidCredit } from '@/app/replies/payments';
import { Form } from '@/app/server/Form';
import { Strings } from '@/app/texts/Strings';
import { Needed } from '@/ui/screen/Needed';
import type { AnyScreen } from '@/ui/screen/Screen';
import { onlyRefusals } from '@/ui/screen/serverCall';

const PAGE = 6;

/** Of one account. A figure is absent until it has arrived, and null when it is not available. */
export type Figures = { owed?: string | null; charges?: PrepaidCharges; credit?: PrepaidCredit | null };

/** Which of the groups is to be shown. Where it names none, the first is. */
type GroupChoice = (groups: GroupRecord[]) => GroupRecord | undefined;

/** What the list of accounts shows: one group in one month, page by page, and the figures of each account. */
export class GroupBrowser {
  /** Missing until the server has told them. */
  arrayGroups?: GroupRecord[];
  selectedGroupObj?: GroupRecord;
  selectedMonthYear = '';
  arrayMonthYear: { monthYear: string }[] = [];
  arrayAccounts: GroupAccounts = 'loading';
  /** How many accounts the pages taken so far hold. */
  lastIndex = 0;
  /** By the key of the account. */
  figures: Record<string, Figures | undefined> = {};

  /** Asks once more for what did not come. */
  retry = async () => {};

  private readonly groups: Needed;
  /** Whether the figures that are asked for now are still those of the list. */
  private isNewestList = () => true;

  constructor(
    private readonly screen: AnyScreen,
    private readonly userId: number,
  ) {
    this.groups = new Needed(screen, async () => {
      await this.retry();
      return !!this.arrayGroups;
    });
  }

  ensureGroups = async () =>
    (await this.groups.ensure()) && this.screen.passes([[!this.arrayGroups?.length, Strings.err_msg_groups_not_found]]);

  show(change: Partial<GroupBrowser>) {
    Object.assign(this, change);
    this.screen.forceUpdate();
  }

  get shownAccounts() {
    return rowsOf(this.arrayAccounts).slice(0, this.lastIndex);
  }

  private emptyList(arrayAccounts: GroupAccounts) {
    this.isNewestList = this.screen.replaceEarlier('list');
    this.show({ arrayAccounts, lastIndex: 0, figures: {} });
  }

  async _apiCallFetchGroups(choose: GroupChoice) {
    this.retry = () => this._apiCallFetchGroups(choose);
    this.emptyList('loading');
    this.groups.hasCome = false;
    this.show({ arrayGroups: undefined, selectedGroupObj: undefined, selectedMonthYear: '' });
    let arrayGroups: GroupRecord[] | undefined;
    const result = await this.screen.callServer({
      operation: 'GET_GROUPS',
      form: new Form().text('id', this.userId),
      latest: 'groups',
      ...onlyRefusals,
      onSuccess: ({ GroupData }) => (arrayGroups = GroupData ?? []),
    });
    if (result === 'replaced') return;
    this.show({ arrayGroups });
    this.groups.hasCome = !!arrayGroups;
    if (arrayGroups?.length) this._showGroup(choose(arrayGroups) ?? arrayGroups[0]);
    else this.emptyList(arrayGroups ? [] : 'failed');
  }

  _onGroupSelected = (group: GroupRecord) => {
    if (!isSameGroup(group, this.selectedGroupObj)) this._showGroup(group);
  };

  async _showGroup(group: GroupRecord) {
    const day = billDayOf(group);
    const selectedMonthYear = formatDate(day, MONTH_YEAR_FORMAT);
    this.show({ selectedGroupObj: group, selectedMonthYear });
    this._apiCallFetchAccounts(group, day);
    this.show({ arrayMonthYear: await getPrevious18Months(selectedMonthYear) });
  }

  _onMonthYearChanged = (monthYear: string) => {
    const { selectedGroupObj, selectedMonthYear } = this;
    if (!selectedGroupObj || monthYear === selectedMonthYear) return;
    this.show({ selectedMonthYear: monthYear });
    this._apiCallFetchAccounts(selectedGroupObj, readDate(monthYear, MONTH_YEAR_FORMAT));
  };

  async _apiCallFetchAccounts(group: GroupRecord, day: DateValue) {
    this.retry = () => this._apiCallFetchAccounts(group, day);
    this.emptyList('loading');
    const accounts = await askForGroupAccounts(this.screen, 'list', { userId: this.userId, group, day });
    if (accounts) this._showFirstPage(accounts);
  }

  _showFirstPage(arrayAccounts: GroupAccounts) {
    this.show({ arrayAccounts, lastIndex: 0 });
    this._startLoadingPartAccounts();
  }

  _onLoadMore = () => {
    const { figures } = this;
    if (this.shownAccounts.every(({ key }) => figures[key]?.owed !== undefined)) this._startLoadingPartAccounts();
  };

  private _startLoadingPartAccounts() {
    const { arrayAccounts, lastIndex } = this;
    this.show({ lastIndex: lastIndex + PAGE });
    for (const account of rowsOf(arrayAccounts).slice(lastIndex, lastIndex + PAGE)) this._completeFigures(account);
  }

  /** Asks for those that are not known. Each is shown as it arrives. */
  async _completeFigures(account: ListedAccount, known: Figures = {}): Promise<Figures> {
    const { isNewestList } = this;
    const { key } = account;
    const keep = (news: Figures) => {
      if (isNewestList()) this.show({ figures: { ...this.figures, [key]: { ...this.figures[key], ...news } } });
      return news;
    };
    if (!isPrepaid(account)) return keep({ owed: await askForAmountOwed(this.screen, account) });
    const [charges, credit] = await Promise.all([
      known.owed ? {} : askForPrepaidCharges(this.screen, account).then(keep),
      known.credit ? {} : askForCredit(this.screen, account).then((credit) => keep({ credit })),
    ]);
    return { ...known, ...charges, ...credit };
  }
}
