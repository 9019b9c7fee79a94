import { View } from 'react-native';

import { ownBillsCall } from '@/accounts/ownBillsCall';
import { months } from '@/app/helpers/CommonUtils';
import { convertDateFromSpecificFormat, SERVER_DATE_FORMAT, SERVER_DATE_FORMAT_2 } from '@/app/helpers/DateFormatter';
import { MyNavigation, type ParamsOf } from '@/app/navigation/MyNavigation';
import type { BillListRow, MeterEntry } from '@/app/replies/bills';
import { Strings } from '@/app/texts/Strings';
import { BarChart } from '@/ui/charts/BarChart';
import { ChartLegend } from '@/ui/charts/ChartLegend';
import { LineChart } from '@/ui/charts/LineChart';
import { Fact, Facts } from '@/ui/components/content/Facts';
import { NotLoaded } from '@/ui/components/content/NotLoaded';
import { Section } from '@/ui/components/content/Section';
import { SelectField } from '@/ui/components/fields/SelectField';
import { Text } from '@/ui/components/Text';
import { dialogState, Screen, type DialogState } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { colorLightestGrey, colorMainApp, colorMainWhite, colorTextBlack, darkBlackColor } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { chartsOf, ESTIMATE_COLOR, readChartedBills, type ChartedBill, type Charts } from './statistics';

type State = {
  year: number;
  /** Missing until the account's bills are there. */
  charts?: Charts;
  /** That of the first year shown that has one. */
  previousReading?: MeterEntry;
  isUnreached?: boolean;
};

const TITLE = 'Statistics';
const STROKE = { color: darkBlackColor, width: 2 };
/** The half shows that there are more. */
const BARS_IN_VIEW = 5.5;
const categories = [...months];

/** An account's consumption, dues, readings and payments month by month, in this year or the last. */
export class StatisticsScreen extends Screen<ParamsOf<'StatisticsScreen'>, State> {
  state: State & DialogState = { ...dialogState, year: new Date().getFullYear() };

  readonly YearArray = [{ year: this.state.year }, { year: this.state.year - 1 }];
  private bills: ChartedBill[] = [];

  componentDidMount() {
    this._StatisticsScreenGetAPI();
  }

  _StatisticsScreenGetAPI = async () => {
    const result = await this.callServer(ownBillsCall(this.params.selectedAccounts.OldAccountNumber, this._onBills));
    this.setState({ isUnreached: result === 'offline' || result === 'failed' });
  };

  _onBills = (list?: BillListRow[] | null) => {
    this.bills = readChartedBills(list ?? []);
    this._formatChartData(this.state.year);
  };

  _formatChartData(year: number) {
    if (this.bills.length === 0) return this._showErrorDialog(false, Strings.no_data_found);
    const charts = chartsOf(this.bills, year);
    this.setState(({ previousReading = charts.lastReading }) => ({ year, charts, previousReading }));
  }

  _onErrorDialogClosed() {
    if (!this.state.charts) MyNavigation.goBack(this.caller);
  }

  _renderAccount() {
    const { NewAccountNumber, OldAccountNumber } = this.params.selectedAccounts;
    const { MeterNumber, CR_Reading, CR_Reading_Date } = this.state.previousReading ?? {};
    const day = convertDateFromSpecificFormat(CR_Reading_Date, SERVER_DATE_FORMAT_2, SERVER_DATE_FORMAT);
    return (
      <View style={styles.account}>
        <Facts>
          <Fact label={Strings.new_account_no} value={NewAccountNumber} />
          <Fact label={Strings.old_account_no} value={OldAccountNumber} />
        </Facts>
        <Facts>
          <Fact label={Strings.water_meter_number} value={MeterNumber} />
          <Fact label={Strings.previousBillReading} value={CR_Reading} />
        </Facts>
        <Facts>
          <Fact label={Strings.previous_reading_date} value={day} />
        </Facts>
      </View>
    );
  }

  renderGraphHeader() {
    const legend = [
      { label: Strings.regular, color: colorTextBlack },
      { label: Strings.estimate, color: ESTIMATE_COLOR },
      { label: Strings.selfMeterUpload, color: colorMainApp },
    ];
    return (
      <View style={styles.graphHeader}>
        <ChartLegend entries={legend} style={CommonStyles.container} />
        <View style={styles.year}>
          <SelectField
            label={Strings.year}
            title={Strings.select_year}
            items={this.YearArray}
            keyString="year"
            value={String(this.state.year)}
            onSelect={({ year }) => this._formatChartData(year)}
          />
        </View>
      </View>
    );
  }

  _renderLine = (title: string, values: number[], beforeValue: string) => (
    <Section title={title}>
      <LineChart
        categories={categories}
        values={values}
        height={250}
        stroke={STROKE}
        describe={(value) => title + beforeValue + value}
      />
    </Section>
  );

  _renderBars = (title: string, values: number[], colors: string[]) => (
    <Section title={title}>
      <BarChart
        categories={categories}
        series={[{ label: title, color: colorMainApp, values, colors }]}
        height={220}
        inView={BARS_IN_VIEW}
        showsValues
      />
    </Section>
  );

  _renderCharts({ consumption, dues, readings, payments, colors }: Charts) {
    return (
      <>
        {this._renderAccount()}
        <Text role="heading" aria-level={2} style={[CommonStyles.semiBoldText, styles.band]}>
          {Strings.account_stat}
        </Text>
        {this.renderGraphHeader()}
        {this._renderLine(Strings.consumption, consumption, ': ')}
        {this._renderBars(Strings.dues, dues, colors)}
        {this._renderBars(Strings.reading, readings, colors)}
        {this._renderLine(Strings.paymentHistory, payments, ' : ')}
      </>
    );
  }

  render() {
    const { charts, isUnreached } = this.state;
    return (
      <ScreenFrame
        screen={this}
        state={this.state}
        title={TITLE}
        header={{ onLastIconClick: () => MyNavigation.goToDashboardParentTab(this.caller) }}
      >
        {charts && this._renderCharts(charts)}
        {isUnreached && <NotLoaded msg={Strings.bills_not_loaded} onRetry={this._StatisticsScreenGetAPI} />}
      </ScreenFrame>
    );
  }
}

const styles = createStyles(() => ({
  account: { paddingHorizontal: rem(15), paddingBottom: rem(15) },
  band: { paddingHorizontal: rem(15), paddingVertical: rem(10), color: colorMainWhite, backgroundColor: colorMainApp },
  graphHeader: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rem(12),
    paddingHorizontal: rem(15),
    paddingVertical: rem(10),
    backgroundColor: colorLightestGrey,
  },
  year: { width: rem(92) },
}));
