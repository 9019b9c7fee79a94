import { AppSlots } from '@/app/navigation/AppSlots';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { AccountReadings, PaymentRow, RequestCounts } from '@/app/replies/dashboard';
import type { DeclaredOperation, Replies } from '@/app/replies/Replies';
import { Form } from '@/app/server/Form';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { deviceStore } from '@/app/session/deviceStore';
import { Session } from '@/app/session/Session';
import { LANG_CODE_AR, LANG_CODE_EN, UserManager } from '@/app/session/UserManager';
import { byLanguage } from '@/app/texts/byLanguage';
import { Strings } from '@/app/texts/Strings';
import { TopBand } from '@/dashboard/common/TopBand';
import { userNameOf } from '@/dashboard/common/userName';
import { accountGroupsCall } from '@/shared/accounts/accountCalls';
import { AccountChoice } from '@/shared/accounts/AccountChoice';
import {
  choiceInWords,
  clearTicks,
  keepTicks,
  tickedAccounts,
  toggleAccount,
  toggleGroup,
  toGroupRecords,
  type AccountGroup,
} from '@/shared/accounts/accountGroups';
import {
  consumptionCall,
  toConsumptionChart,
  type ConsumptionChart,
  type ConsumptionType,
} from '@/shared/consumption/consumption';
import { splitTasks } from '@/shared/tasks/myTasks';
import { Cards } from '@/ui/components/content/Card';
import { ConfirmDialog } from '@/ui/components/dialogs/ConfirmDialog';
import { Needed } from '@/ui/screen/Needed';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';

import { ConsumptionCard } from './ConsumptionCard';
import { DueCard, DueCardWaits } from './DueCard';
import { toGroupDueChart } from './groupDues';
import { GroupDuesCard } from './GroupDuesCard';
import { MyRequestCard, type RequestPeriod } from './MyRequestCard';
import { PaymentsCard } from './PaymentsCard';

const IS_ALERT_UPDATE_PROMPT_SHOWN = 'IS_ALERT_UPDATE_PROMPT_SHOWN';
const LAST_PAYMENTS = 5;

// Only the token says whose accounts "all" are.
const bySection = { call: 'formToken', loading: 'none', failures: 'quiet' } as const;

const noRequests: RequestCounts = { TotalCount: 0, Completed: 0, Cancelled: 0, Pending: 0 };

/** Of each section. Missing while its reply is on its way, and null when that did not come. */
type Figures = {
  totalOutStandingAmt?: string | number | null;
  groupWiseDueAmountData?: ReturnType<typeof toGroupDueChart> | null;
  grpBarChartdata?: ConsumptionChart | 'none' | null;
  arrayStatements?: PaymentRow[] | null;
  requestCounts?: RequestCounts | null;
};

const noneCame: Figures = {
  totalOutStandingAmt: null,
  groupWiseDueAmountData: null,
  grpBarChartdata: null,
  arrayStatements: null,
  requestCounts: null,
};

type State = {
  figures: Figures;
  arrayOfGroupedAccount: AccountGroup[];
  /** The ids of the chosen accounts; none for every account. */
  accountId: string;
  consumptionChartType: ConsumptionType;
  requestPeriod: RequestPeriod;
  tasks: ReturnType<typeof splitTasks> & { count: number };
  isPopeupOpen: boolean;
  isShowAlertUpdatePrompt: boolean;
  showAddAccountDialog: boolean;
};

/** The Dashboard tab: what a signed-in customer owes, has paid, used and asked for. */
export class NewDashboardScreen extends Screen<object, State> {
  state: State & typeof dialogState = {
    ...dialogState,
    figures: {},
    arrayOfGroupedAccount: [],
    accountId: '',
    consumptionChartType: 1,
    requestPeriod: 1,
    tasks: { pending: [], hidden: [], count: 0 },
    isPopeupOpen: true,
    isShowAlertUpdatePrompt: false,
    showAddAccountDialog: false,
  };

  private get user() {
    return Session.user;
  }

  private readonly groups = new Needed(this, () => ({
    ...accountGroupsCall((groups) => this._onGroups(groups)),
    ...bySection,
  }));

  componentDidMount() {
    this.handleScreenFocus();
    this._onFocus(this.handleScreenFocus);
  }

  handleScreenFocus = () => void this.manageData();

  async manageData() {
    const isShowAlertUpdatePrompt = (await deviceStore.get(IS_ALERT_UPDATE_PROMPT_SHOWN)) !== '1';
    if (isShowAlertUpdatePrompt) deviceStore.set(IS_ALERT_UPDATE_PROMPT_SHOWN, '1');
    this.setState({ isShowAlertUpdatePrompt });
    this._apiCallChangeLang();
    if (!AttachmentsTemps.isMyTaskPopupEnabled) return this._callAllApis();
    const result = await this._apiCallGetMyTask();
    if (result === 'ok' || result === 'refused' || result === 'failed') this._callAllApis();
    else if (result !== 'replaced') this.setState(({ figures }) => ({ figures: { ...noneCame, ...figures } }));
  }

  _callAllApis() {
    this.groups.load();
    this._loadFigures();
    this._apiCallGetDashboradMyRequest();
    this._apiCallGetUserAccountsInfo();
  }

  _loadFigures() {
    this._apiGetTotalOutstandingByGroup();
    this._apiCallGetConsumptionData();
    this._apiCallGetPaymentDashboardHistory();
    this._apiGetTotalOutstanding();
  }

  /**
   * Each section waits and fails by itself, and takes only the reply to its latest request. A failure leaves what it
   * shows, and an answer without a figure means `none`.
   */
  async _fetch<Key extends DeclaredOperation, Section extends keyof Figures>(
    section: Section,
    operation: Key,
    form: Form,
    read: (data: Replies[Key]) => Figures[Section],
    none: Figures[Section] = null,
  ) {
    let figure: Figures[Section];
    const onSuccess = (data: Replies[Key]) => (figure = read(data));
    const result = await this.callServer({ operation, form, ...bySection, latest: section, onSuccess });
    if (result === 'replaced') return;
    if (result === 'refused') figure = none;
    const missing = result === 'ok' ? none : null;
    this.setState(({ figures }) => ({ figures: { ...figures, [section]: figure ?? figures[section] ?? missing } }));
  }

  /** Leaves a section waiting for what `load` brings. */
  _renew = (section: keyof Figures, load: () => void) =>
    this.setState(({ figures }) => ({ figures: { ...figures, [section]: undefined } }), load);

  _retryOf = (section: keyof Figures, load: () => void) =>
    this.state.figures[section] === null ? () => this._renew(section, load) : undefined;

  /** The record follows the app's language whatever the server answers: a changed profile leads back in that of the record. */
  _apiCallChangeLang() {
    const { userId, userOtherData } = this.user;
    const { languageCode: PreffredLang } = UserManager;
    if (userOtherData.PreffredLang !== PreffredLang) UserManager.saveChangedDetails({ PreffredLang });
    this.callServer({
      operation: 'UPDATE_PROFILE_LANGUAGE',
      form: new Form()
        .text('PrefLang', byLanguage(LANG_CODE_EN, LANG_CODE_AR))
        .text('UserID', userId)
        .text('CustomerType', userOtherData.PersonType ?? '')
        .text('Name', userOtherData.FullNameEn ?? ''),
      loading: 'none',
      failures: 'quiet',
      expired: 'silent',
    });
  }

  _apiCallGetMyTask() {
    const form = new Form()
      .text('Status', 'Pending')
      .text('langCode', UserManager.languageCode)
      .cipher('UserID', this.user.userId);
    return this.callServer({
      operation: 'GET_PENDING_TASK',
      form,
      latest: 'GET_PENDING_TASK',
      loading: 'none',
      offline: 'silent',
      failures: 'quiet',
      onSuccess: (rows) => rows.length > 0 && this.setState({ tasks: { ...splitTasks(rows), count: rows.length } }),
    });
  }

  _onGroups(groups: AccountGroup[]) {
    if (groups.length === 0) return this.setState({ showAddAccountDialog: true });
    const arrayOfGroupedAccount = keepTicks(groups, this.state.arrayOfGroupedAccount);
    this.setState({ arrayOfGroupedAccount, showAddAccountDialog: false });
    this._dropMissingAccounts(groups);
  }

  /** An account that the customer has given up since is no longer among the chosen ones. */
  _dropMissingAccounts(groups: AccountGroup[]) {
    if (!this.state.accountId) return;
    const known = new Set(groups.flatMap(({ options }) => options.map(({ AccountId }) => String(AccountId))));
    const chosen = this.state.accountId.split(',');
    const left = chosen.filter((id) => known.has(id));
    if (left.length < chosen.length) this._choose(left.join(','));
  }

  /** Asked for at each visit, although no section shows the accounts that can be read by their holder. */
  _apiCallGetUserAccountsInfo() {
    this.callServer({
      operation: 'GET_ACCOUNTS_SMR',
      form: new Form().text('UserID', this.user.userId),
      loading: 'none',
      offline: 'silent',
      failures: 'quiet',
    });
  }

  /** Without a figure nobody is asked to pay. */
  _apiGetTotalOutstanding() {
    const form = new Form().text('accountNum', this.state.accountId);
    this._fetch('totalOutStandingAmt', 'GET_TOTAL_OUTSTANDING', form, (due) => (/\d/.test(String(due)) ? due : ''));
  }

  _apiGetTotalOutstandingByGroup() {
    const form = new Form().text('accountNum', this.state.accountId);
    this._fetch('groupWiseDueAmountData', 'GET_DASHBOARD_GET_OUTSTANDING_BY_GROUP', form, toGroupDueChart);
  }

  _apiCallGetPaymentDashboardHistory() {
    const form = new Form().text('accountNum', this.state.accountId);
    const read = (rows: PaymentRow[]) => (Array.isArray(rows) ? rows.slice(0, LAST_PAYMENTS) : []);
    const { arrayStatements: shown } = this.state.figures;
    this._fetch('arrayStatements', 'GET_DASHBOARD_PAYMENT_HISTORY', form, read, shown ?? []);
  }

  _apiCallGetConsumptionData() {
    const { accountId, consumptionChartType: type } = this.state;
    const { operation, form } = consumptionCall(accountId, type);
    const read = (accounts: AccountReadings[]) => toConsumptionChart(accounts, type);
    this._fetch('grpBarChartdata', operation, form, read, 'none');
  }

  _apiCallGetDashboradMyRequest() {
    const Option = { 1: '', 2: 'Month', 3: 'Week' }[this.state.requestPeriod];
    const read = ([counts = noRequests]: RequestCounts[]) => counts;
    this._fetch('requestCounts', 'GET_DASHBOARD_MY_REQUEST', new Form().text('Option', Option), read, noRequests);
  }

  _toggleBillSelectionGroup = (groupId: string) =>
    this.setState(({ arrayOfGroupedAccount: groups }) => ({ arrayOfGroupedAccount: toggleGroup(groups, groupId) }));

  _toggleBillSelectionChild = (accountId: string) =>
    this.setState(({ arrayOfGroupedAccount: groups }) => ({ arrayOfGroupedAccount: toggleAccount(groups, accountId) }));

  /** Figures of the former choice don't stay beside the new one. */
  _choose = (accountId: string) =>
    this.setState(
      ({ figures: { requestCounts } }) => ({ figures: { requestCounts }, accountId }),
      () => this._loadFigures(),
    );

  _submitAccounts = () => this._choose(tickedAccounts(this.state.arrayOfGroupedAccount).join(','));

  _resetGroupAccountsArray = () => {
    this.setState(({ arrayOfGroupedAccount: groups }) => ({ arrayOfGroupedAccount: clearTicks(groups) }));
    this._choose('');
  };

  _onTypeChange = (consumptionChartType: ConsumptionType) => {
    this.setState({ consumptionChartType });
    this._renew('grpBarChartdata', () => this._apiCallGetConsumptionData());
  };

  _onPeriodChange = (requestPeriod: RequestPeriod) => {
    this.setState({ requestPeriod });
    this._renew('requestCounts', () => this._apiCallGetDashboradMyRequest());
  };

  redirectToBulkPayment = () => {
    const { records, chosen } = toGroupRecords(this.state.arrayOfGroupedAccount);
    if (chosen) MyNavigation.goToPayAllGroupsScreen(this.caller, records, chosen);
    else this._showError(Strings.err_msg_select_group_name_first);
  };

  _openAccounts = () =>
    MyNavigation.goToMyAccountsScreen(this.caller, toGroupRecords(this.state.arrayOfGroupedAccount).chosen);

  togglePopup = () => this.setState(({ isPopeupOpen }) => ({ isPopeupOpen: !isPopeupOpen }));

  render() {
    const { accountId, figures, arrayOfGroupedAccount } = this.state;
    const { totalOutStandingAmt: due, groupWiseDueAmountData: groupDues, grpBarChartdata: consumption } = figures;
    return (
      <ScreenFrame
        screen={this}
        state={this.state}
        isWide
        title={Strings.dashboard}
        header={{ firstIcon: undefined, lastIcon: undefined }}
        dialogs={this._renderPrompts()}
      >
        <TopBand userName={userNameOf(this.user)}>
          <AccountChoice
            groups={arrayOfGroupedAccount}
            needs={this.groups}
            value={choiceInWords(accountId)}
            onToggleGroup={this._toggleBillSelectionGroup}
            onToggleAccount={this._toggleBillSelectionChild}
            onSubmit={this._submitAccounts}
            onCancel={this._resetGroupAccountsArray}
          />
          {due === undefined && <DueCardWaits />}
          {!!due && <DueCard amount={due} onPay={this.redirectToBulkPayment} />}
        </TopBand>
        <Cards>
          {groupDues !== null && groupDues?.labels.length !== 0 && (
            <GroupDuesCard chart={groupDues} onViewAll={this._openAccounts} />
          )}
          <ConsumptionCard
            type={this.state.consumptionChartType}
            onTypeChange={this._onTypeChange}
            chart={consumption === 'none' ? null : consumption}
            onRetry={this._retryOf('grpBarChartdata', () => this._apiCallGetConsumptionData())}
            onAnalyse={() => MyNavigation.gotowaterconsumption(this.caller)}
          />
          <MyRequestCard
            period={this.state.requestPeriod}
            onPeriodChange={this._onPeriodChange}
            counts={figures.requestCounts}
            onRetry={this._retryOf('requestCounts', () => this._apiCallGetDashboradMyRequest())}
            onViewAll={() => MyNavigation.goToMyRequestScreen(this.caller, true)}
          />
          <PaymentsCard
            payments={figures.arrayStatements}
            onRetry={this._retryOf('arrayStatements', () => this._apiCallGetPaymentDashboardHistory())}
            onViewAll={() => MyNavigation.goTpPaymentsStatementScreen(this.caller, accountId)}
          />
        </Cards>
      </ScreenFrame>
    );
  }

  /** One at a time. */
  _renderPrompts() {
    const { isShowAlertUpdatePrompt, showAddAccountDialog, isPopeupOpen, tasks } = this.state;
    const { pending, hidden, count } = tasks;
    const mayShowTasks = AttachmentsTemps.isMyTaskPopupShown && AttachmentsTemps.isMyTaskPopupEnabled;
    const showsTasks = !isShowAlertUpdatePrompt && pending.length > 0 && isPopeupOpen && mayShowTasks;
    return (
      <>
        <ConfirmDialog
          isVisible={isShowAlertUpdatePrompt}
          titleMsg={Strings.alert_click_update}
          yesText={Strings.update_now}
          cancelText={Strings.may_be_later}
          onCancelClick={() => this.setState({ isShowAlertUpdatePrompt: false })}
          onYesClick={() => {
            this.setState({ isShowAlertUpdatePrompt: false });
            MyNavigation.goToEditProfileScreen(this.caller);
          }}
        />
        {showsTasks && (
          <AppSlots.PendingTaskSheet
            arrayOfMyTask={pending}
            arrayofHiddenTask={hidden}
            allTaskCount={count}
            togglePopup={this.togglePopup}
            screenProps={this.caller}
          />
        )}
        <ConfirmDialog
          isVisible={showAddAccountDialog && !isShowAlertUpdatePrompt && !showsTasks}
          titleMsg={Strings.err_no_account_dash}
          yesText={Strings.add}
          cancelText={Strings.cancel}
          onCancelClick={() => this.setState({ showAddAccountDialog: false })}
          onYesClick={() => {
            this.setState({ showAddAccountDialog: false });
            MyNavigation.goToMyAccountsScreen(this.caller);
          }}
        />
      </>
    );
  }
}
