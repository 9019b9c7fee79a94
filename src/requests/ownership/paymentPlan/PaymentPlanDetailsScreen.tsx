import { isAmount, isInvalidStatusOutstandingAmount } from '@/app/helpers/CommonUtils';
import { listIn } from '@/app/helpers/JsonHelpers';
import { Form } from '@/app/server/Form';
import { Strings } from '@/app/texts/Strings';
import { billedNumberOf } from '@/requests/common/accountValues';
import { ListField } from '@/requests/common/fields/ListField';
import { keepIn } from '@/requests/common/keepIn';
import { findRow } from '@/requests/common/listRows';
import { DocumentsStep, documentsStepState } from '@/requests/common/steps/DocumentsStep';
import { Section } from '@/ui/components/content/Section';
import type { Check } from '@/ui/forms/checks';
import { ensureAll, ensureSeen, Needed } from '@/ui/screen/Needed';
import type { ServerCall } from '@/ui/screen/serverCall';

import { isWorthAPlan, split, type Debt } from './plan';
import { noSchedule, ScheduleTable } from './ScheduleTable';
import { SettlementCard } from './SettlementCard';
import { paymentPlan, paymentPlanDetails, type Entries } from './wizard';

/** The blank belongs to the title. */
const PERIODS = ' Instalment Month';

const start = { ...documentsStepState, debt: {} as Debt, period: '', schedule: noSchedule };

/** How the debt is spread. A new plan is sent from here; of one that came back, the initial settlement is paid. */
export class PaymentPlanDetailsScreen extends DocumentsStep<Entries, typeof start> {
  state = start;

  readonly wizard = paymentPlan;
  readonly kept = keepIn(paymentPlanDetails, {
    texts: { remarks: ['remarks', 'Remarks'], period: ['selectedPeriod', 'InstallmentPeriod'] },
    savedFirst: true,
  });

  private readonly percentage = new Needed(this, () => ({
    operation: 'GET_COMMON_DATA',
    failures: 'quiet',
    expired: 'silent',
    onNothing: () => this._onDebt({ percentage: 0 }),
    onSuccess: ([{ InstalmentPercentage: percentage }]) =>
      this._onDebt({ percentage: isAmount(percentage) ? percentage : 0 }),
  }));

  private readonly outstanding = new Needed(this, () => ({
    operation: 'GET_ACCOUNT_OUTSTANDING_AMOUNT',
    form: new Form().cipher('actNum', billedNumberOf(this.request)),
    failures: 'sessionless',
    isWhole: ({ totalBalance, status }) => isAmount(totalBalance) && !isInvalidStatusOutstandingAmount(status),
    onSuccess: ({ totalBalance }) => this._onDebt({ outstanding: Number(totalBalance) }),
  }));

  private readonly schedule = new Needed(this, () => {
    const call = this.scheduleCall(this.state.period);
    return { ...call, onNothing: () => call.onSuccess([]) };
  });

  async componentDidMount() {
    super.componentDidMount();
    await this.percentage.load();
    await this.outstanding.load();
  }

  /** Nobody agrees to figures that they haven't seen. */
  ensureNeeds() {
    const { period, schedule } = this.state;
    const lacksSchedule = this.isScheduleDue && !!period && schedule === noSchedule;
    return ensureSeen([this.percentage, this.outstanding, ...(lacksSchedule ? [this.schedule] : [])]);
  }

  /** Where nothing is paid first, only the period that was chosen for a new plan has one. */
  private get isScheduleDue() {
    const { settlement, rest = 0 } = split(this.state.debt) ?? {};
    return Number(settlement) > 0 || (!this.request.task && !!this.state.period && rest > 0);
  }

  private _onDebt(news: Debt) {
    this.setState(
      ({ debt }) => ({ debt: { ...debt, ...news } }),
      () => this.isScheduleDue && this.schedule.load(),
    );
  }

  /** A period is taken only together with its schedule. Before one is chosen, nobody misses a schedule. */
  private scheduleCall(period: string) {
    const { rest } = split(this.state.debt)!;
    return {
      operation: 'GET_PAYMENT_PLAN_DETAILS',
      form: new Form().text('InstalmentAmount', rest).text('NumberofMonth', period),
      latest: 'schedule',
      ...(period ? { failures: 'sessionless' } : { failures: 'quiet', expired: 'silent' }),
      onSuccess: (data) => {
        const rows = listIn(data);
        this.setState({ period, schedule: { rows, total: rows.length && rest } });
      },
    } satisfies ServerCall<'GET_PAYMENT_PLAN_DETAILS'>;
  }

  checks(): Check[] {
    const { debt, schedule } = this.state;
    return [
      [
        !isWorthAPlan(debt, schedule.rows),
        Strings.monthly_installment_amount_should_be_greater_than_hund,
        this.fields.period,
      ],
      ...super.checks(),
    ];
  }

  entries() {
    const { debt, period } = this.state;
    return this.enter({
      outstanding: debt.outstanding,
      settlement: split(debt)?.settlement,
      period: findRow(this.request.lists[PERIODS], period)?.Code ?? period,
    });
  }

  goOn() {
    if (this.request.task) this.pay();
    else this.send();
  }

  submitText() {
    return this.request.task ? Strings.make_payment : Strings.continue;
  }

  renderContent() {
    const { debt, period, schedule } = this.state;
    return (
      <>
        <Section>
          <SettlementCard debt={debt} />
          {!this.request.task && (
            <ListField
              field={this.fields.period}
              label={Strings.installment_time_period_type}
              rows={this.request.lists[PERIODS]}
              code={period}
              value={period}
              disabled={Number(debt.outstanding) <= 0}
              mayOpen={() => ensureAll([this.percentage, this.outstanding])}
              onChange={(code) => this.callServer(this.scheduleCall(code))}
            />
          )}
        </Section>
        <Section title={Strings.installment_amt_details}>
          <ScheduleTable {...schedule} />
        </Section>
        <Section>{this.renderRemarks()}</Section>
      </>
    );
  }
}
