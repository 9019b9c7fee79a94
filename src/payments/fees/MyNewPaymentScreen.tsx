import { isAmount, roundToThirdDecimal } from '@/app/helpers/CommonUtils';
import { isSame, requestNumberOf, textOf } from '@/app/helpers/JsonHelpers';
import { MyNavigation, type ParamsOf } from '@/app/navigation/MyNavigation';
import type { ChildAccount } from '@/app/replies/payments';
import type { Numeric } from '@/app/replies/Replies';
import { Form } from '@/app/server/Form';
import { Session } from '@/app/session/Session';
import { Strings } from '@/app/texts/Strings';
import { AmountBox, BigAmount, NO_AMOUNT } from '@/shared/paying/AmountBox';
import { AmountRow } from '@/shared/paying/AmountRow';
import { isPayable, pay } from '@/shared/paying/pay';
import type { CardChoice } from '@/shared/paying/payBillForm';
import { payerContactOf, payerEmailCheck, payerGsmChecks, type PayerContact } from '@/shared/paying/payerContact';
import { readAmount } from '@/shared/paying/readAmount';
import { SavedCardSheet } from '@/shared/paying/SavedCardSheet';
import { transferProofForm, type Transfer } from '@/shared/paying/taskUpdates';
import { AppButton } from '@/ui/components/buttons/AppButton';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { Section } from '@/ui/components/content/Section';
import { RequestTakenDialog } from '@/ui/components/dialogs/RequestTakenDialog';
import { GsmNumberInput } from '@/ui/components/fields/GsmNumberInput';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { isBlank, type Check } from '@/ui/forms/checks';
import { ensureSeen, Needed } from '@/ui/screen/Needed';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { onlyRefusals } from '@/ui/screen/serverCall';

import { ChildAccountsSheet } from './ChildAccountsSheet';
import { feeKinds } from './feeKinds';
import {
  AccountHolderField,
  ChannelChoice,
  LONGEST_ENTRY,
  noTransfer,
  transferChecks,
  TransferFields,
} from './TransferFields';

/** The status of a task whose fee is spread over several accounts. */
const CHILD_PAYMENT = '2440';

type State = PayerContact & {
  /** As it was handed in or came from the server; empty while it isn't known. */
  currentBalance: Numeric;
  /** Where none is known, the customer may type one. */
  knownAccountId: string;
  typedAccountId: string;
  arrayChildAccounts: ChildAccount[];
  isInitialInstalmentPay: boolean;
  instalmentDownPayment: string;
  transfer: Transfer;
  modalData: boolean;
  showAccountDetailsDialog: boolean;
  resultantRequestNo?: string;
};

/** Pays what a service request waits for: by card or, where that is allowed, with the proof of a transfer. */
export class MyNewPaymentScreen extends Screen<ParamsOf<'MyNewPaymentScreen'>, State> {
  private readonly task = this.params.itemFromMyTask ?? {};
  private readonly kind = feeKinds[this.params.screen];
  private readonly openedAt = Date.now();
  private readonly isChildPayment = isSame(this.task.InternalStatusID, CHILD_PAYMENT);

  state: State & typeof dialogState = {
    ...dialogState,
    ...payerContactOf(Session.user),
    currentBalance: '',
    knownAccountId: '',
    typedAccountId: '',
    arrayChildAccounts: [],
    isInitialInstalmentPay: true,
    instalmentDownPayment: textOf(this.task.minimumThreashold),
    transfer: noTransfer(),
    modalData: false,
    showAccountDetailsDialog: false,
  };

  private readonly shares = new Needed(this, () => ({
    operation: 'GET_CHILD_ACC_DETAILS',
    form: new Form().text('CaseId', this.params.CaseId),
    ...onlyRefusals,
    isWhole: ({ ChildAct, TotalAmount }) => Array.isArray(ChildAct) && (!ChildAct.length || isAmount(TotalAmount)),
    onSuccess: ({ ChildAct, TotalAmount }) => {
      if (ChildAct.length)
        this.setState({ arrayChildAccounts: ChildAct, currentBalance: roundToThirdDecimal(TotalAmount) });
    },
  }));

  private readonly balance = new Needed(this, () => ({
    operation: 'GET_CASE_ACCOUNT_BALANCE',
    form: new Form().text('caseID', this.params.CaseId),
    ...onlyRefusals,
    isWhole: ({ currentBalance }) => isAmount(currentBalance),
    onSuccess: ({ currentBalance, accountId }) =>
      this.setState({ currentBalance: currentBalance ?? '', knownAccountId: textOf(accountId) }),
  }));

  /** Nothing, where the amount was handed in. */
  private readonly needs = isAmount(this.params.InitialSettlementAmount)
    ? []
    : [this.isChildPayment ? this.shares : this.balance];

  componentDidMount() {
    const { InitialSettlementAmount: currentBalance, accountId } = this.params;
    if (!this.needs.length) this.setState({ currentBalance, knownAccountId: textOf(accountId) });
    for (const needed of this.needs) needed.load();
  }

  get accountId() {
    return this.state.knownAccountId || this.state.typedAccountId;
  }

  get paysDownPayment() {
    return !!this.kind.hasInstalments && this.state.isInitialInstalmentPay;
  }

  get amount() {
    return this.paysDownPayment ? readAmount(this.state.instalmentDownPayment) : this.state.currentBalance;
  }

  _changeTransfer = (change: Partial<Transfer>) =>
    this.setState(({ transfer }) => ({ transfer: { ...transfer, ...change } }));

  _renderAndDecidePaymentMethod = async () => {
    if (!(await ensureSeen(this.needs))) return;
    const { transfer, currentBalance, email } = this.state;
    const refusal = this.paysDownPayment && this._downPaymentRefusal();
    if (refusal) return this._showErrorDialog(false, refusal);

    const checks: Check[] = [
      [!isPayable(currentBalance), Strings.err_msg_valid_amount_to_pay],
      [!isPayable(this.amount), Strings.err_msg_valid_amount_to_pay, this.fields.instalmentDownPayment],
    ];
    if (transfer.channel !== 'online') {
      if (this.passes([...checks, ...transferChecks(transfer)])) this._apiCallPaymentBtOrMOF();
      return;
    }
    if (this.kind.contact === 'checked') {
      checks.push(
        [isBlank(email), Strings.err_msg_invalid_email_address, this.fields.email],
        payerEmailCheck(this.state),
        ...payerGsmChecks(this.state),
      );
    }
    if (this.passes(checks)) this.setState({ modalData: true });
  };

  _downPaymentRefusal() {
    const downPayment = Number(this.amount);
    if (downPayment < Number(this.task.minimumThreashold)) return Strings.err_minimum_threashold;
    if (downPayment > Number(this.state.currentBalance)) return Strings.err_msg_amount_pay_greater;
  }

  _apiCallOnlinePayment = (card: CardChoice) => {
    const { task, accountId, amount } = this;
    const { email, gsmNumber, arrayChildAccounts } = this.state;
    const shares = this.isChildPayment
      ? arrayChildAccounts
      : [{ acctId: accountId, balanceAmount: roundToThirdDecimal(amount) }];
    this.setState({ modalData: false });
    pay(
      this,
      {
        variant: 'fee',
        total: amount,
        lines: shares.map(({ acctId, balanceAmount }) => ({
          oldAcntNum: '',
          newAcntNum: String(acctId).trim(),
          PayAmount: String(balanceAmount),
          serviceType: '',
          owed: this.params.owed,
        })),
        owedAt: this.openedAt,
        contact: { email, gsmNumber },
        task,
        accountId,
        tag: this.params.screen,
        instalment: this.paysDownPayment ? amount : undefined,
      },
      card,
    );
  };

  _apiCallPaymentBtOrMOF() {
    const { currentBalance, transfer } = this.state;
    const { userId } = Session.user;
    this.callServer({
      operation: 'UPDATE_PANEL_DATA',
      form: transferProofForm({ task: this.task, userId, accountId: this.accountId }, currentBalance, transfer),
      about: { proofFor: this.task.TaskID },
      offline: 'silent',
      repeat: 'after failure',
      onSuccess: (number) => this.setState({ resultantRequestNo: requestNumberOf(number) }),
    });
  }

  _onSuccessOk = () =>
    this.closeThen({ resultantRequestNo: undefined }, () => MyNavigation.clearStackAndGoToDashboard(this.caller));

  _showInstalmentView() {
    const { currentBalance, isInitialInstalmentPay } = this.state;
    const { value, ...input } = this.input('instalmentDownPayment');
    const choice = (isInitial: boolean) => ({
      isOn: isInitialInstalmentPay === isInitial,
      onChoose: () => this.setState({ isInitialInstalmentPay: isInitial }),
    });
    return (
      <>
        <AmountRow label={Strings.total_balance_amount} choice={choice(false)} value={textOf(currentBalance)} />
        <AmountRow label={Strings.initial_installment_payment} choice={choice(true)} value={value} input={input} />
        <AmountRow label={Strings.installment_period} value={textOf(this.task.approvedInstallments)} unit="Months" />
      </>
    );
  }

  _renderDialogs() {
    const { modalData, showAccountDetailsDialog, arrayChildAccounts, resultantRequestNo } = this.state;
    return (
      <>
        <SavedCardSheet
          {...this.props}
          isVisible={modalData}
          onClose={() => this.setState({ modalData: false })}
          onPay={this._apiCallOnlinePayment}
        />
        <ChildAccountsSheet
          isVisible={showAccountDetailsDialog}
          accounts={arrayChildAccounts}
          onCancel={() => this.setState({ showAccountDetailsDialog: false })}
        />
        <RequestTakenDialog
          isVisible={resultantRequestNo !== undefined}
          successMsg={Strings.request_complete_msg}
          requestNoTitle={Strings.your_request_number_is}
          requestNo={resultantRequestNo}
          onOkClick={this._onSuccessOk}
        />
      </>
    );
  }

  render() {
    const { kind } = this;
    const { knownAccountId, arrayChildAccounts, transfer } = this.state;
    const isOnline = transfer.channel === 'online';
    const transferProps = { value: transfer, onChange: this._changeTransfer };
    const amount = textOf(this.state.currentBalance) || NO_AMOUNT;
    return (
      <ScreenFrame screen={this} state={this.state} title={Strings.payment} dialogs={this._renderDialogs()}>
        <Section>
          {kind.showsAccount && !this.isChildPayment && (
            <LabeledTextInput
              {...this.input('typedAccountId')}
              placeholder={Strings.account_number}
              keyboardType="ascii-capable"
              value={this.accountId}
              editable={!knownAccountId}
              maxLength={LONGEST_ENTRY}
            />
          )}
          {!isOnline && <AccountHolderField {...transferProps} />}
          <AmountBox>
            <BigAmount
              title={kind.hasInstalments ? Strings.total_current_outstanding_amount : Strings.amount_to_pay}
              amount={amount}
            />
          </AmountBox>
          {arrayChildAccounts.length > 0 && (
            <AppButton
              isOutlineButton
              btnText={Strings.payment_child_accounts}
              btnClickEvent={() => this.setState({ showAccountDetailsDialog: true })}
            />
          )}
          {kind.takesTransfers && this.task.approvedInstallments != null && <ChannelChoice {...transferProps} />}
          {kind.hasInstalments && this._showInstalmentView()}
          {isOnline && kind.contact && (
            <>
              <LabeledTextInput
                {...this.input('email')}
                placeholder={Strings.email_id}
                maxLength={LONGEST_ENTRY}
                isEmail
                isMandatory
              />
              <GsmNumberInput {...this.input('gsmNumber')} placeholder={Strings.gsm_number} isMandatory />
            </>
          )}
        </Section>
        {!isOnline && <TransferFields screen={this} amount={amount} {...transferProps} />}
        <RippleButton
          btnText={isOnline ? Strings.make_payment : Strings.submit}
          btnClickEvent={this._renderAndDecidePaymentMethod}
          marginTop="20rem"
        />
      </ScreenFrame>
    );
  }
}
