import { isAmount } from '@/app/helpers/CommonUtils';
import { textOf } from '@/app/helpers/JsonHelpers';
import type { PrepaidCredit, TopUpFigures } from '@/app/replies/payments';
import type { Numeric } from '@/app/replies/Replies';
import type { Form } from '@/app/server/Form';
import { fillIn, Strings } from '@/app/texts/Strings';
import { shownAmount } from '@/shared/paying/AmountBox';
import { AmountRow } from '@/shared/paying/AmountRow';
import { Text } from '@/ui/components/Text';
import { fieldsOf, type Field } from '@/ui/forms/checks';
import { Screen } from '@/ui/screen/Screen';
import type { CallResult } from '@/ui/screen/serverCall';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { topUpAmount } from './topUpAmount';

/** What is known of the account that is topped up. */
export type PrepaidAccount = {
  credit?: PrepaidCredit | null;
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
  abstract get prepaidAccount(): PrepaidAccount;
  /** That of the VAT holds until its percentage is known. */
  abstract get labels(): { amount: string; vat: string };
  abstract calculationForm(amount: string): Form;
  /** Tells why the server calculates no top-up. */
  abstract refuse(message: string): void;

  /** An amount is judged once on leaving its field, which every dialog that comes and goes leaves again. */
  private isJudged = false;
  /** Why the field was emptied, until another amount is typed: the second half of a double tap finds it so. */
  private limits?: string;
  private calculating?: { amount: string; result: Promise<CallResult> };

  private setTopUp(change: Partial<TopUp>) {
    this.setState((state) => ({ ...state, ...change }));
  }

  private _onAmountTyped = (topupAmt: string) => {
    this.isJudged = false;
    this.limits = undefined;
    this.setTopUp({ topupAmt });
  };

  /** A fault names no field here, which would take the focus back and never let it go. */
  _onAmountLeft() {
    const amount = !this.isJudged && this.judgeAmount();
    if (amount && amount !== this.state.calculation?.amount) this._apiCallCalTopupwithVat(amount);
  }

  /** The typed amount with its figures. Without them it sees to them, and the customer presses again. */
  _topUpToPay(): CalculatedTopUp | undefined {
    const amount = this.judgeAmount(fields.topupAmt);
    if (!amount) return undefined;
    if (amount === this.state.calculation?.amount) return this.state.calculation;
    this._apiCallCalTopupwithVat(amount).then((result) => {
      if (result === 'offline' || result === 'failed') this._showErrorDialog(result === 'offline');
    });
  }

  /** The amount as it would be paid, or nothing when its fault has been told. */
  private judgeAmount(field?: Field) {
    this.isJudged = true;
    const topupAmt = topUpAmount(this.state.topupAmt);
    const fault = this.amountFault(Number(topupAmt));
    this.setTopUp({ topupAmt });
    if (!fault) return topupAmt;
    this._showError(fault, field);
    this._onAmountRefused();
  }

  _onAmountRefused() {}

  private amountFault(amount: number) {
    if (!(amount >= SMALLEST_AMOUNT)) return this.limits ?? Strings.err_msg_valid_amount_to_pay;
    // The utility's rule sets rials against cubic metres.
    if (amount < -Number(this.prepaidAccount.credit?.ExistingCredit)) return Strings.topup_balance_negative;
  }

  /** A press on the button may also leave the field: the two share one call. */
  _apiCallCalTopupwithVat(amount: string) {
    if (this.calculating?.amount === amount) return this.calculating.result;
    const result = this.callServer({
      operation: 'CALCULATE_TOPUP',
      form: this.calculationForm(amount),
      latest: 'top-up',
      offline: 'silent',
      failed: 'silent',
      refused: () => this.refuse(Strings.err_msg_some_error_occurred),
      onSuccess: (figures) => this.takeFigures(amount, figures),
    }).finally(() => {
      if (this.calculating?.result === result) this.calculating = undefined;
    });
    this.calculating = { amount, result };
    return result;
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
    this.limits = limitsIn(figures);
    this.refuse(this.limits);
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
    const { labels } = this;
    const figures = this.state.calculation?.figures;
    const percentage = textOf(figures?.VatPercentage);
    const vat = percentage ? `${Strings.VAT} (${percentage}%)` : labels.vat;
    return (
      <>
        <AmountRow
          label={labels.amount}
          value={this.state.topupAmt}
          input={{
            field: fields.topupAmt,
            onTextChange: this._onAmountTyped,
            onBlur: () => this._onAmountLeft(),
          }}
        />
        {this._renderCharges()}
        <AmountRow label={vat} value={figures ? shownAmount(figures.VatAmount) : ''} />
        <AmountRow label={Strings.net_topup} value={figures ? shownAmount(figures.NetTopUpCurrency) : ''}>
          {figures && (
            <Text style={[CommonStyles.semiBoldText, styles.water]}>
              {fillIn(Strings.net_topup_in_water, { amount: shownAmount(figures.NetTopUpCredit) })}
            </Text>
          )}
        </AmountRow>
      </>
    );
  }
}

/** One that the server doesn't name is none. */
function limitsIn({ MinimumToken, MaximumToken }: TopUpFigures) {
  if (!isAmount(MaximumToken)) return fillIn(Strings.topup_minimum, { amount: `${MinimumToken} OMR` });
  const minimum = isAmount(MinimumToken) ? ` ${Strings.minMaxLimit2}${MinimumToken} OMR` : '';
  return `${Strings.minMaxLimit1} ${MaximumToken} OMR${minimum}`;
}

/** For the heading of an account's credit. */
export const creditTitle = (credit?: PrepaidCredit | null) =>
  Number(credit?.ExistingCredit) < 0 ? Strings.topup_loan_balance : Strings.your_current_balance;

const styles = createStyles(() => ({
  water: { alignSelf: 'flex-start', marginTop: rem(4), marginHorizontal: rem(10) },
}));
