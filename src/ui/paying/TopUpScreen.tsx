import { isAmount, roundToThirdDecimal } from '../../app/CommonUtils';
import { Form } from '../../app/Form';
import type { PrepaidCredit, TopUpFigures } from '../../app/replies/payments';
import type { Numeric } from '../../app/replies/Replies';
import { Strings } from '../../app/Strings';
import { UserManager } from '../../app/UserManager';
import { fieldsOf, type Field } from '../checks';
import { Text } from '../components/Text';
import { Screen } from '../Screen';
import { CommonStyles } from '../theme/CommonStyles';
import { createStyles, rem } from '../theme/stylesheet';
import { shownAmount } from './AmountBox';
import { AmountRow } from './AmountRow';
import { topUpAmount } from './topUpAmount';

/** What is known of the account that is topped up. */
export type PrepaidAccount = {
  number: string;
  credit?: PrepaidCredit;
  wasteWaterCharge?: Numeric;
  /** Only while a debt is paid in instalments. */
  instalment?: Numeric;
};

/** The figures, with the amount that they are for. */
export type CalculatedTopUp = { amount: string; figures: TopUpFigures };

type TopUp = { topupAmt: string; calculation?: CalculatedTopUp };

export const noTopUp: TopUp = { topupAmt: '', calculation: undefined };

const fields = fieldsOf<TopUp>();

const SMALLEST_AMOUNT = 1;

/** Has the server work out what a top-up buys. Only an amount that it has worked out can be paid. */
export abstract class TopUpScreen<
  Params extends object,
  State extends object,
  Props extends object = object,
> extends Screen<Params, TopUp & State, Props> {
  /** The screen of one account's bill, or the dialog over the list of accounts. */
  abstract readonly place: 'bill' | 'list';
  abstract get prepaidAccount(): PrepaidAccount;

  private amountUnderWay?: string;
  /** A press on the button gets an answer; a field that is only left does not tell of a bad connection. */
  private isAwaited = false;

  private setTopUp(change: Partial<TopUp>) {
    this.setState((state) => ({ ...state, ...change }));
  }

  /** A fault names no field here, which would take the focus back and never let it go. */
  _onAmountLeft = () => void this.figuresOfAmount();

  /** The typed amount with its figures. Without them it sees to them, and the customer presses again. */
  _topUpToPay = () => this.figuresOfAmount(fields.topupAmt);

  private figuresOfAmount(field?: Field): CalculatedTopUp | undefined {
    const { calculation } = this.state;
    const topupAmt = topUpAmount(this.state.topupAmt);
    const fault = this.amountFault(Number(topupAmt));
    // The loading dialog takes the focus from the field once more.
    if (field || this.amountUnderWay !== topupAmt) this.isAwaited = !!field;
    this.setTopUp({ topupAmt });
    if (fault && this.place === 'bill') this.setTopUp({ calculation: undefined });
    if (fault) this._showError(fault, field);
    else if (calculation?.amount !== topupAmt) this._apiCallCalTopupwithVat(topupAmt);
    else return calculation;
  }

  private amountFault(amount: number) {
    if (!(amount >= SMALLEST_AMOUNT)) return Strings.err_msg_valid_amount_to_pay;
    // The utility's rule sets rials against cubic metres.
    if (amount < -Number(this.prepaidAccount.credit?.ExistingCredit)) return Strings.topup_balance_negative;
  }

  async _apiCallCalTopupwithVat(amount: string) {
    // A press on the button also leaves the field.
    if (this.amountUnderWay === amount) return;
    this.amountUnderWay = amount;
    const result = await this.callServer({
      operation: 'CALCULATE_TOPUP',
      form: await this.calculationForm(amount),
      latest: 'top-up',
      offline: 'silent',
      failed: 'silent',
      refused: () => this.refuse(Strings.err_msg_some_error_occurred),
      onSuccess: (figures) => this.takeFigures(amount, figures),
    });
    if (this.amountUnderWay === amount) this.amountUnderWay = undefined;
    if (this.isAwaited && (result === 'offline' || result === 'failed')) this._showErrorDialog(result === 'offline');
  }

  private async calculationForm(amount: string) {
    const { number, instalment } = this.prepaidAccount;
    const form = new Form().cipher('AccountId', number).cipher('payAmt', amount);
    if (this.place === 'bill') return form.cipher('PostpaidInstallmentAmount', instalment);
    const user = await UserManager.getInstance().getUserModel();
    return form.text('UserId', user?.userId).text('PostpaidInstallmentAmount', roundToThirdDecimal(instalment));
  }

  private takeFigures(amount: string, figures?: TopUpFigures) {
    if (!figures || !isAmount(figures.NetTopUpCurrency) || !isAmount(figures.NetTopUpCredit)) return;
    const { NetTopUpCurrency, NetTopUpCredit, MinimumToken, MaximumToken } = figures;
    if (Number(NetTopUpCurrency) <= 0 || Number(NetTopUpCredit) <= 0)
      return this._showError(Strings.topup_net_not_positive);

    const isTooSmall = isAmount(MinimumToken) && Number(amount) < Number(MinimumToken);
    const isTooLarge = isAmount(MaximumToken) && Number(amount) > Number(MaximumToken);
    if (!isTooSmall && !isTooLarge) return this.setTopUp({ calculation: { amount, figures } });
    this.setTopUp(noTopUp);
    this.refuse(`${Strings.minMaxLimit1} ${MaximumToken} OMR ${Strings.minMaxLimit2}${MinimumToken} OMR`);
  }

  private refuse(message: string) {
    if (this.place === 'bill') this._showErrorDialog(false, message);
    else this._showError(message);
  }

  /** What comes off every top-up. */
  _renderCharges() {
    const { wasteWaterCharge, instalment } = this.prepaidAccount;
    return (
      <>
        <AmountRow label={Strings.waster_water_fixed_charge_amt} value={shownAmount(wasteWaterCharge)} />
        {instalment !== undefined && (
          <AmountRow label={Strings.monthly_postpaid_installment_amount} value={shownAmount(instalment)} />
        )}
      </>
    );
  }

  /** Rows for a column with gaps. */
  _renderTopUp() {
    const isList = this.place === 'list';
    const figures = this.state.calculation?.figures;
    const percent = figures ? ` (${figures.VatPercentage}%)` : isList ? '%' : '';
    return (
      <>
        <AmountRow
          label={isList ? Strings.topup_amt : Strings.payment_amount}
          value={this.state.topupAmt}
          input={{
            field: fields.topupAmt,
            onTextChange: (topupAmt) => this.setTopUp({ topupAmt }),
            onBlur: this._onAmountLeft,
          }}
        />
        {this._renderCharges()}
        <AmountRow label={Strings.VAT + percent} value={figures ? shownAmount(figures.VatAmount) : ''} />
        <AmountRow label={Strings.net_topup} value={figures ? shownAmount(figures.NetTopUpCurrency) : ''}>
          {figures && (
            <Text
              style={[CommonStyles.semiBoldText, styles.water]}
            >{`= \u2066${shownAmount(figures.NetTopUpCredit)} m3\u2069`}</Text>
          )}
        </AmountRow>
      </>
    );
  }
}

/** For the heading of an account's credit. */
export const creditTitle = (credit?: PrepaidCredit) =>
  Number(credit?.ExistingCredit) < 0 ? Strings.topup_loan_balance : Strings.your_current_balance;

const styles = createStyles(() => ({
  water: { alignSelf: 'flex-start', marginTop: rem(4), marginHorizontal: rem(10) },
}));
