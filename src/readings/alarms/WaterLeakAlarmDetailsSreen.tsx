import type { LeakAlarmRow } from '@/app/replies/readings';
import { Session } from '@/app/session/Session';
import { Strings } from '@/app/texts/Strings';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { Section } from '@/ui/components/content/Section';
import { ChoiceSearch } from '@/ui/components/fields/ChoiceSearch';
import { DateField } from '@/ui/components/fields/DateField';
import { Needed } from '@/ui/screen/Needed';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { onlyRefusals, toldAtTap } from '@/ui/screen/serverCall';

import {
  dateChecks,
  filterFields,
  noFilters,
  noLists,
  openFilters,
  searchForm,
  toOptions,
  type Filters,
  type ListName,
  type Option,
} from './alarmFilters';
import { AlarmResults } from './AlarmResults';

const PAGE = 10;

const labelOf = ({ label }: Option) => label;

const start = {
  ...dialogState,
  options: undefined as Record<ListName, Option[]> | undefined,
  filters: noFilters,
  /** Of the last reply. */
  rows: undefined as LeakAlarmRow[] | undefined,
  totalItemShown: PAGE,
};

/** The alarms that the customer's smart meters have raised. A guest sees the empty form. */
export class WaterLeakAlarmDetailsSreen extends Screen<object, typeof start> {
  state = start;

  /** Those that the rows on show answer to. */
  private answered = noFilters;

  /** The first search follows the lists. */
  private readonly lists = new Needed(this, () => {
    if (!Session.signedInUser) return true;
    return {
      operation: 'GET_ALARM_ACCOUNTS',
      ...onlyRefusals,
      onSuccess: (lists) => {
        this.answered = openFilters();
        this.setState({ options: toOptions(lists) });
        this._resetFilter();
      },
      onNothing: () => {
        this.setState({ options: toOptions(noLists) });
        this.showRows([], openFilters());
      },
    };
  });

  componentDidMount() {
    this.lists.load();
  }

  _resetFilter = () => this._apiCallWaterLeakAlarmDetilsList(openFilters());

  _onDateChange(change: Pick<Filters, 'from' | 'to'>) {
    const filters = { ...this.state.filters, ...change };
    this.setState(
      { filters },
      () => this.passes(dateChecks(filters)) && this._apiCallWaterLeakAlarmDetilsList(filters),
    );
  }

  async _apiCallWaterLeakAlarmDetilsList(filters: Filters) {
    this.setState({ filters });
    if (!Session.signedInUser) return;
    const result = await this.callServer({
      operation: 'GET_WATER_LEAK_ALARM_DETAILS',
      form: searchForm(filters),
      latest: 'search',
      ...toldAtTap,
      onSuccess: (rows) => (Array.isArray(rows) ? this.showRows(rows, filters) : this._showErrorDialog(false)),
    });
    // After a failure the earlier rows stay, and so do their filters.
    if (result !== 'replaced') this.setState({ filters: this.answered });
  }

  private showRows(rows: LeakAlarmRow[], filters: Filters) {
    this.answered = rows.length ? filters : { ...filters, from: undefined, to: undefined };
    this.setState({ rows, filters: this.answered, totalItemShown: PAGE });
    if (!rows.length) this._showErrorDialog(false, Strings.no_data_found);
  }

  _onViewMore = () => this.setState(({ totalItemShown }) => ({ totalItemShown: totalItemShown + PAGE }));

  renderList(name: ListName, label: string) {
    const { options, filters } = this.state;
    return (
      <ChoiceSearch
        label={label}
        rows={options?.[name]}
        needs={this.lists}
        emptyMsg={Strings.no_data_found}
        chosen={filters[name]}
        labelOf={labelOf}
        onSelect={(option) => this._apiCallWaterLeakAlarmDetilsList({ ...filters, [name]: option })}
      />
    );
  }

  render() {
    const { filters, rows, totalItemShown } = this.state;
    const dates = { lists: 'on iOS', maximumDate: new Date() } as const;
    return (
      <ScreenFrame screen={this} state={this.state} title={Strings.alarm}>
        <Section title={Strings.alarm}>
          {this.renderList('account', Strings.select_account_number)}
          {this.renderList('alertType', Strings.alarm_type)}
          {this.renderList('serviceType', Strings.service_type)}
          <DateField
            {...dates}
            field={filterFields.from}
            label={Strings.from_date}
            value={filters.from}
            onSelect={(from) => this._onDateChange({ from })}
          />
          <DateField
            {...dates}
            field={filterFields.to}
            label={Strings.to_date}
            minimumDate={filters.from}
            value={filters.to}
            onSelect={(to) => this._onDateChange({ to })}
          />
          <RippleButton btnText={Strings.reset} btnClickEvent={this._resetFilter} />
        </Section>
        <AlarmResults rows={rows?.slice(0, totalItemShown)} />
        {!!rows && rows.length > totalItemShown && (
          <RippleButton btnText={Strings.view_more} btnClickEvent={this._onViewMore} marginTop={0} />
        )}
      </ScreenFrame>
    );
  }
}
