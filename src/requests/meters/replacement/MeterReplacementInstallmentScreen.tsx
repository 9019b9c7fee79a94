import { isAmount, roundTothirdDecimalWithoutRoundOff } from '@/app/helpers/CommonUtils';
import { isSame } from '@/app/helpers/JsonHelpers';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { ListRow } from '@/app/replies/lists';
import type { CaseBalance, InstalmentPeriod } from '@/app/replies/meters';
import type { Numeric } from '@/app/replies/Replies';
import type { SavedRequest } from '@/app/replies/savedRequest';
import { Form } from '@/app/server/Form';
import { byLanguage } from '@/app/texts/byLanguage';
import { Strings } from '@/app/texts/Strings';
import { ListField } from '@/requests/common/fields/ListField';
import { keepIn } from '@/requests/common/keepIn';
import { findRow } from '@/requests/common/listRows';
import { stepState, WizardStep } from '@/requests/common/steps/WizardStep';
import { NO_AMOUNT } from '@/shared/paying/AmountBox';
import { Section } from '@/ui/components/content/Section';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { SelectField } from '@/ui/components/fields/SelectField';
import type { Check } from '@/ui/forms/checks';
import { Needed } from '@/ui/screen/Needed';
import { onlyRefusals } from '@/ui/screen/serverCall';

import { INSTALMENTS, isPaymentMode, type Entries } from './entries';
import { InstalmentConditionsDialog } from './InstalmentConditionsDialog';
import { InstalmentTable } from './InstalmentTable';
import { lastBillOf } from './processData';
import { meterReplacement, meterReplacementAttachmentScreen as section } from './wizard';

const METHODS = 'Bill Payment Method';

const start = {
  ...stepState,
  selectedPaymentMethodObj: undefined as ListRow | undefined,
  selectedInstallmentDurationObj: undefined as InstalmentPeriod | undefined,
  arrayOfInstallmentDurations: [] as InstalmentPeriod[],
  /** Whether the period was chosen at this visit. */
  isPeriodNew: false,
  showsConditions: false,
  /** Of a case that waits for its payment, once it has arrived. */
  balance: undefined as CaseBalance | undefined,
};

const Amount = ({ label, value }: { label: string; value?: Numeric }) => (
  <LabeledTextInput
    placeholder={label}
    value={isAmount(value) ? roundTothirdDecimalWithoutRoundOff(value) : NO_AMOUNT}
    editable={false}
  />
);

/** How the last postpaid bill is paid: at once, or month by month. */
export class MeterReplacementInstallmentScreen extends WizardStep<Entries, typeof start> {
  state = start;

  readonly wizard = meterReplacement;
  readonly kept = keepIn(section, { values: ['selectedPaymentMethodObj', 'selectedInstallmentDurationObj'] });

  private readonly periods = new Needed(this, () => ({
    operation: 'GET_INSTALMENT',
    form: new Form().text('outstandingAmount', this.currentBill),
    ...onlyRefusals,
    onSuccess: (periods) => this.setState({ arrayOfInstallmentDurations: [...periods] }, this._chooseSavedPeriod),
  }));

  private readonly caseBalance = new Needed(this, () => {
    const { CaseID, LegacyID } = this.request.saved;
    return {
      operation: 'RETRIVE_ACT_BALW_PARTIAL_PAY',
      form: new Form().text('todoCaseId', CaseID).text('legacyAccountId', LegacyID),
      ...onlyRefusals,
      isWhole: ({ isSuccess, totalBalanceAmt }) => isSuccess && isAmount(totalBalanceAmt),
      onSuccess: (balance) => this.setState({ balance }),
    };
  });

  async componentDidMount() {
    const outstandingAmt = lastBillOf(this.request);
    // A period that was chosen for another amount may not be on offer for this one.
    if (section.outstandingAmt !== outstandingAmt)
      Object.assign(section, { outstandingAmt, selectedInstallmentDurationObj: undefined });
    super.componentDidMount();
    if (isPaymentMode(this.request) && !(await this.caseBalance.load())) return;
    await this.drawn();
    this.periods.load();
  }

  _setAlreadySavedValuesForEditMode({ BillPaymentMethod }: SavedRequest) {
    this.setState({ selectedPaymentMethodObj: findRow(this.request.lists[METHODS], BillPaymentMethod) });
  }

  /** For which the periods are asked, and which is paid. */
  get currentBill(): Numeric | undefined {
    const { request } = this;
    if (isPaymentMode(request)) return this.state.balance?.totalBalanceAmt;
    return request.task ? request.saved.LastOutstandingBill : lastBillOf(request);
  }

  get paysInInstalments() {
    return isSame(this.state.selectedPaymentMethodObj?.Code, INSTALMENTS);
  }

  _chooseSavedPeriod = () => {
    const { BillPaymentMethod, InstallmentPeriodMonths } = this.request.saved;
    const { selectedInstallmentDurationObj: chosen, arrayOfInstallmentDurations: periods } = this.state;
    if (chosen || !this.paysInInstalments || !isSame(BillPaymentMethod, INSTALMENTS)) return;
    const saved = periods.find(({ SimpleSelectionId }) => isSame(SimpleSelectionId, InstallmentPeriodMonths));
    if (saved) this.setState({ selectedInstallmentDurationObj: saved });
    else if (Number(InstallmentPeriodMonths) !== 0) this._showErrorDialog(false);
  };

  _chooseMethod(method?: ListRow) {
    this.setState({
      selectedPaymentMethodObj: method,
      selectedInstallmentDurationObj: undefined,
      showsConditions: isSame(method?.Code, INSTALMENTS),
    });
  }

  /** A saved period is found among them. */
  needs() {
    return this.paysInInstalments && !this.state.selectedInstallmentDurationObj ? [this.periods] : [];
  }

  checks(): Check[] {
    const lacksPeriod = this.paysInInstalments && !this.state.selectedInstallmentDurationObj;
    return [[lacksPeriod, Strings.err_select_instalment_period, this.fields.selectedInstallmentDurationObj]];
  }

  entries() {
    const { selectedPaymentMethodObj: method, selectedInstallmentDurationObj: period } = this.state;
    return this.enter({ BillPaymentMethod: method?.Code, period });
  }

  _onSubmit() {
    if (isPaymentMode(this.request)) this.caseBalance.ensure().then((isThere) => isThere && this.pay());
    else super._onSubmit();
  }

  pay() {
    const { task, saved } = this.request;
    const { totalBalanceAmt, minimumThresholdPayAmount: minimumThreashold, approvedInstallments } = this.state.balance!;
    const isApproved = !!Number(approvedInstallments);
    MyNavigation.goToMyNewPaymentScreen(
      this.caller,
      saved.CaseID,
      isApproved ? { ...task, minimumThreashold, approvedInstallments } : task,
      roundTothirdDecimalWithoutRoundOff(totalBalanceAmt),
      saved.AccountId,
      isApproved ? 'MeterReplacementInstalment' : '',
      totalBalanceAmt,
    );
  }

  submitText() {
    if (isPaymentMode(this.request)) return Strings.pay_now;
    return this.request.task ? Strings.update : Strings.submit;
  }

  _renderPeriod() {
    const { selectedInstallmentDurationObj: period, arrayOfInstallmentDurations, isPeriodNew } = this.state;
    const name = byLanguage('DescriptionEn', 'DescriptionAR');
    const amount = (isPeriodNew ? lastBillOf(this.request) : undefined) ?? this.currentBill;
    return (
      <>
        <SelectField
          field={this.fields.selectedInstallmentDurationObj}
          label={Strings.installment_period}
          title={Strings.select_installment_period}
          isMandatory
          disabled={isPaymentMode(this.request)}
          items={arrayOfInstallmentDurations}
          keyString={name}
          value={period?.[name]}
          mayOpen={() => this.periods.ensure()}
          onSelect={(row) => this.setState({ selectedInstallmentDurationObj: row, isPeriodNew: true })}
        />
        {period && isAmount(amount) && <InstalmentTable amount={amount} count={period.Installments} />}
      </>
    );
  }

  renderContent() {
    const { request, state } = this;
    return (
      <Section>
        <Amount label={Strings.last_outstanding_bill_omr} value={lastBillOf(request)} />
        {request.task && <Amount label={Strings.current_outstanding_bill_omr} value={this.currentBill} />}
        <ListField
          label={Strings.final_bill_payment_method}
          title={Strings.select_Payment_Mode}
          isMandatory
          disabled={isPaymentMode(request)}
          rows={request.lists[METHODS]}
          code={state.selectedPaymentMethodObj?.Code}
          onChange={(_, method) => this._chooseMethod(method)}
        />
        {this.paysInInstalments && !state.showsConditions && this._renderPeriod()}
      </Section>
    );
  }

  renderDialogs() {
    return (
      <InstalmentConditionsDialog
        isVisible={this.state.showsConditions}
        onYesClick={() => this.setState({ showsConditions: false })}
        onNoClick={() => this._chooseMethod(undefined)}
      />
    );
  }
}
