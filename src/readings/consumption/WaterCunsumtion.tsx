import { createRef } from 'react';
import { View, type ViewInstance } from 'react-native';

import { PermissionHelper } from '@/app/device/PermissionHelper';
import type { GroupedAccount } from '@/app/replies/dashboard';
import { Form } from '@/app/server/Form';
import { Strings } from '@/app/texts/Strings';
import { logError } from '@/platform/log';
import { savePictureOf } from '@/platform/savePicture';
import { accountGroupsCall } from '@/shared/accounts/accountCalls';
import { consumptionCall, type ConsumptionType } from '@/shared/consumption/consumption';
import { ChoiceSearch } from '@/ui/components/fields/ChoiceSearch';
import { isFilled, Needed } from '@/ui/screen/Needed';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import type { ServerCall } from '@/ui/screen/serverCall';
import { colorLightestGrey } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { knowsTanks, type ConsumptionSeries, type TankSettings, type Thresholds } from './figures';
import { HistoricalUsage } from './HistoricalUsage';
import { Disclaimer, DownloadButton } from './ReportHead';
import { TankAnalysis } from './TankAnalysis';
import { UnitConsumed } from './UnitConsumed';
import { UsageCards } from './UsageCards';
import { YearlyMonthAnalysis } from './YearlyMonthAnalysis';

type Account = GroupedAccount & { group: string };

/** What a reply answers to. Kept under that name, a late one can't stand for another choice. */
type Question = 'days' | 'last year' | `period ${ConsumptionType}` | `year ${number}`;

type SeriesCall = ServerCall<
  | 'GET_DSAHBOARD_UNIT_CONSUMES'
  | 'GET_DSAHBOARD_MONTHLY_UNIT_CONSUMES'
  | 'GET_CONSUMPTION_UNIT_DATE_NO_OF_DAYS'
  | 'GET_CUSTOMER_YEARLY'
>;

/** Begins anew with each account. */
const freshChoices = () => ({
  /** Missing while on its way; null when it did not come. */
  replies: {} as Partial<Record<Question, ConsumptionSeries | null>>,
  consumptionChartType: 1 as ConsumptionType,
  /** For the analysis, the latest last. */
  selectedYears: [new Date().getFullYear()],
  selectedTankYear: new Date().getFullYear(),
});

type State = ReturnType<typeof freshChoices> & {
  commonData?: Thresholds & TankSettings;
  accounts?: Account[];
  account?: Account;
  /** Nothing more is on its way for the account, or there is no account. */
  isHalted: boolean;
  isSavingReport: boolean;
};

/** What one account has used, from yesterday back to the years before, with advice. */
export class WaterCunsumtion extends Screen<object, State> {
  state: State & typeof dialogState = { ...dialogState, ...freshChoices(), isHalted: false, isSavingReport: false };

  private readonly report = createRef<ViewInstance>();

  private readonly accounts = new Needed(this, () => ({
    ...accountGroupsCall((groups) => {
      const accounts = groups.flatMap(({ label, options }) => options.map((option) => ({ ...option, group: label })));
      this.setState({ accounts, isHalted: !accounts.length });
      if (accounts.length) this._onAccountChosen(accounts[0]);
    }),
    failures: 'quiet',
  }));

  /** What the tanks and the advice are worked out with. */
  private readonly settings = new Needed(this, () => ({
    operation: 'GET_COMMON_DATA',
    loading: 'none',
    failures: 'quiet',
    expired: 'silent',
    isWhole: isFilled,
    onSuccess: ([commonData]) => this.setState({ commonData }),
  }));

  async componentDidMount() {
    this.settings.load();
    if (!(await this.accounts.load())) this.setState({ isHalted: true });
  }

  _onAccountChosen = (account: Account) => {
    this.setState({ ...freshChoices(), account, isHalted: false }, () => this._apiCallGetConsumptionData());
  };

  private keep(question: Question, reply?: ConsumptionSeries | null) {
    this.setState(({ replies }) => ({ replies: { ...replies, [question]: reply } }));
  }

  /** Nothing is kept of an account that is no longer the chosen one. A failure leaves what was there. */
  private async ask(question: Question, call: (accountId: string) => SeriesCall) {
    const { account } = this.state;
    if (!account) return 'replaced';
    this.keep(question, this.state.replies[question] ?? undefined);
    let series: ConsumptionSeries | undefined;
    const result = await this.callServer({
      failures: 'quiet',
      // The cards show that they wait, and the screen takes the next choice meanwhile.
      loading: 'none',
      latest: question,
      ...call(account.AccountId),
      onSuccess: (data) => (series = Array.isArray(data) ? data : undefined),
    });
    if (result === 'replaced' || this.state.account !== account) return 'replaced';
    this.keep(question, series ?? this.state.replies[question] ?? (result === 'refused' ? [] : null));
    return series;
  }

  async _apiCallGetConsumptionData() {
    const days = await this.ask('days', (accountId) => ({
      ...consumptionCall(accountId, 2),
      loading: 'dialog',
      refused: () => Strings.err_msg_some_error_occurred,
    }));
    if (days === 'replaced') return;
    if (!days) return this.setState({ isHalted: true });
    if (!days.length) this._showErrorDialog(false, Strings.no_data_found_unit);
    this.ask('last year', (accountId) => ({
      operation: 'GET_CONSUMPTION_UNIT_DATE_NO_OF_DAYS',
      form: consumptionCall(accountId, 2).form.text('DaysCount', 365),
    }));
    this._apiCallGetConsumptionmonthlyData(1);
  }

  _apiCallGetConsumptionmonthlyData(type: ConsumptionType) {
    this.settings.loadIfMissing();
    this.ask(`period ${type}`, (accountId) => consumptionCall(accountId, type));
  }

  _apiCallGetYearFilterData(year: number) {
    this.ask(`year ${year}`, (accountId) => ({
      operation: 'GET_CUSTOMER_YEARLY',
      form: new Form().text('AccountNumber', accountId).text('Year', year),
    }));
  }

  _onTypeChange = (consumptionChartType: ConsumptionType) => {
    this.setState({ consumptionChartType });
    this._apiCallGetConsumptionmonthlyData(consumptionChartType);
  };

  _onYearChange = (year: number) => {
    this.setState(({ selectedYears }) => ({ selectedYears: [...selectedYears, year] }));
    this._apiCallGetYearFilterData(year);
  };

  _onTankYearChange = (selectedTankYear: number) => {
    this.setState({ selectedTankYear });
    this._apiCallGetYearFilterData(selectedTankYear);
  };

  _onDownload = () => PermissionHelper.requestSavingPermissions('photos', this.saveReport, this._showPermissionPrompt);

  private saveReport = async () => {
    const report = this.report.current;
    if (this.state.isSavingReport || !report) return;
    await new Promise((drawn) => this.setState({ isSavingReport: true }, () => requestAnimationFrame(drawn)));
    try {
      const offer = await savePictureOf(report, `screenshot_${Date.now()}.png`);
      if (offer === 'no viewer') this._showErrorDialog(false, Strings.err_msg_no_viewer_for_saved_file);
    } catch (error) {
      logError('The report could not be saved', error);
      this._showErrorDialog(false);
    } finally {
      this.setState({ isSavingReport: false });
    }
  };

  private replyTo(question: Question) {
    const { replies, isHalted, accounts } = this.state;
    if (replies[question] || !isHalted) return replies[question];
    return accounts?.length === 0 ? [] : null;
  }

  /** For figures that did not come: asks for them, or for what had to come before them. */
  private retryOf(figures: ConsumptionSeries | null | undefined, ask: () => void) {
    const { account, isHalted } = this.state;
    if (figures !== null) return undefined;
    if (!account) return () => void this.accounts.ensure();
    return isHalted ? () => this._onAccountChosen(account) : ask;
  }

  private retryOfYear(year: number) {
    const isAmongLastMonths = year === new Date().getFullYear();
    return this.retryOf(this.monthsOf(year), () =>
      isAmongLastMonths ? this._apiCallGetConsumptionmonthlyData(1) : this._apiCallGetYearFilterData(year),
    );
  }

  /** This year's are among the last months already. */
  private monthsOf(year: number) {
    const own = this.replyTo(`year ${year}`);
    return year === new Date().getFullYear() && !own?.length ? this.replyTo('period 1') : own;
  }

  /** A year without figures leaves the curve of the one before it. */
  private get analysis() {
    const { selectedYears } = this.state;
    const year = selectedYears.at(-1)!;
    const shownYear =
      selectedYears.findLast((one) => {
        const months = this.monthsOf(one);
        return months === undefined || !!months?.length;
      }) ?? year;
    return { year, shownYear, months: this.monthsOf(shownYear), onRetry: this.retryOfYear(shownYear) };
  }

  render() {
    const { commonData, accounts, account, replies, consumptionChartType, selectedTankYear } = this.state;
    const lastMonths = replies['period 1'];
    const series = this.replyTo(`period ${consumptionChartType}`);
    return (
      <ScreenFrame screen={this} state={this.state} title={Strings.water_consumption} background={colorLightestGrey}>
        <View ref={this.report} collapsable={false} style={styles.report}>
          <Disclaimer />
          <ChoiceSearch
            label={Strings.select_account_number}
            rows={accounts}
            needs={this.accounts}
            emptyMsg={Strings.err_msg_no_accounts_found_smr}
            chosen={account}
            labelOf={({ label }) => label}
            otherTexts={({ AccountId, value }) => [AccountId, value]}
            headingOf={({ group }) => group}
            isChosen={(row) => row === account}
            onSelect={this._onAccountChosen}
            beside={<DownloadButton onPress={this._onDownload} />}
          />
          <UsageCards days={replies.days} lastYear={replies['last year']} />
          <HistoricalUsage months={lastMonths} thresholds={commonData} />
          <YearlyMonthAnalysis {...this.analysis} onYearChange={this._onYearChange} onError={this._showError} />
          <UnitConsumed
            type={consumptionChartType}
            series={series}
            onTypeChange={this._onTypeChange}
            onRetry={this.retryOf(series, () => this._apiCallGetConsumptionmonthlyData(consumptionChartType))}
            isUnfolded={this.state.isSavingReport}
          />
          {knowsTanks(commonData) && !!lastMonths?.length && (
            <TankAnalysis
              settings={commonData}
              lastMonths={lastMonths}
              days={replies.days}
              year={selectedTankYear}
              months={this.monthsOf(selectedTankYear)}
              onYearChange={this._onTankYearChange}
              onRetry={this.retryOfYear(selectedTankYear)}
            />
          )}
        </View>
      </ScreenFrame>
    );
  }
}

const styles = createStyles(() => ({
  report: { gap: rem(12), padding: rem(12), backgroundColor: colorLightestGrey },
}));
