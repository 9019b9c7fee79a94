/*
 * Lets a customer pay one account, showing its debt, its use of water and the payer's contact
 * fields. The route's params bring the debt and the bills, while meter readings, prepaid credit
 * and prepaid charges are fetched after mounting and put into `state`, from which `render` draws.
 * The pay button runs `_onMakePaymentPressed`, which checks the input and leads to
 * `_apiCallPayBill`: directly for a guest, through the saved card sheet for a customer who is
 * signed in. The top-up itself, with `_topUpToPay` and `_renderTopUp`, is inherited from
 * `TopUpScreen`.
 */
import { View } from 'react-native';

import { hasCharges, instalmentOf } from '@/accounts/topUp/prepaidFigures';
import { creditTitle, noTopUp, TopUpScreen, type PrepaidAccount } from '@/accounts/topUp/TopUpScreen';
import { isAmount, isInvalidStatusOutstandingAmount, roundToThirdDecimal } from '@/app/helpers/CommonUtils';
import { textOf } from '@/app/helpers/JsonHelpers';
import { MyNavigation, type ParamsOf } from '@/app/navigation/MyNavigation';
import type { PrepaidCharges, PrepaidCredit } from '@/app/replies/payments';
import { Form } from '@/app/server/Form';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { Session } from '@/app/session/Session';
import { Strings } from '@/app/texts/Strings';
import { PREPAID_SERVICE } from '@/shared/bills/accountLookup';
import { AmountBox, BigAmount, shownAmount } from '@/shared/paying/AmountBox';
import { AmountRow } from '@/shared/paying/AmountRow';
import { pay, SMALLEST_PAYMENT } from '@/shared/paying/pay';
import type { CardChoice } from '@/shared/paying/payBillForm';
import { payerContactOf, payerEmailCheck, payerGsmChecks, type PayerContact } from '@/shared/paying/payerContact';
import { readAmount } from '@/shared/paying/readAmount';
import { SavedCardSheet } from '@/shared/paying/SavedCardSheet';
import { OutlineIconButton } from '@/ui/components/buttons/OutlineIconButton';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { Section } from '@/ui/components/content/Section';
import { GsmNumberInput } from '@/ui/components/fields/GsmNumberInput';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { Text } from '@/ui/components/Text';
import type { Check } from '@/ui/forms/checks';
import { ensureAll, Needed } from '@/ui/screen/Needed';
import { dialogState } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { colorErrorRed, lightGreenDivider } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { AccountHeader } from './AccountHeader';
import {
  consumptionOfBills,
  consumptionOfReadings,
  readingsForm,
  type Consumption,
  type Frequency,
} from './consumption';
import { ConsumptionBarChart } from './ConsumptionBarChart';
import { PrepaidTabs } from './PrepaidTabs';

/** For what only adds to the screen, and needs no sign-in. */
const aside = { call: 'form', failures: 'quiet', expired: 'silent' } as const;

/**
 * `credit`, `charges` and `consumption` are undefined until their data has come. `modalData` tells
 * whether the saved card sheet is open.
 */
type State = PayerContact & {
  paysPart: boolean;
  amountToPay: string;
  isTopUpSelected: boolean;
  credit?: PrepaidCredit;
  charges?: PrepaidCharges;
  frequency: Frequency;
  consumption?: Consumption;
  modalData: boolean;
};

/** Where one account is paid: in full, in part or, when it is prepaid, by a top-up. */
export class AccountBillInfoScreen extends TopUpScreen<ParamsOf<'AccountBillInfoScreen'>, State> {
  private readonly isPrepaid = this.params.serviceType === PREPAID_SERVICE;
  /**
   * The debt as text for the screen, which need not be a number: `_amountChecks` and
   * `_apiCallPayBill` test it before they count on it.
   */
  private readonly amountOutstanding = shownAmount(this.params.accountBillInfoNew.totalBalance);
  /**
   * Taken once, when the screen is created, and sent along with the payment. It therefore tells
   * the age of the debt shown, not the moment of the tap.
   */
  private readonly owedAt = Date.now();

  state: State & typeof noTopUp & typeof dialogState = {
    ...dialogState,
    ...noTopUp,
    ...payerContactOf(Session.user),
    paysPart: false,
    amountToPay: '',
    isTopUpSelected: false,
    frequency: 'Monthly',
    modalData: false,
  };

  /**
   * Asked for on mounting, and again through `ensureAll` when a top-up is about to be paid, so a
   * quiet failure at first doesn't shut out the top-up for good.
   */
  private readonly credit = new Needed(this, () => ({
    operation: 'GET_TOPUP',
    form: new Form().cipher('AccountId', this.legacyAccount),
    ...aside,
    isHelpful: true,
    onSuccess: (credit) => this.setState({ credit }),
  }));

  private readonly charges = new Needed(this, () => ({
    operation: 'GET_INSTALMENT_OUTSTANDING_AMT',
    form: new Form().cipher('accountNum', this.legacyAccount),
    ...aside,
    isWhole: hasCharges,
    onSuccess: (charges) => this.setState({ charges }),
  }));

  /**
   * A smart meter's use is fetched from the server, any other is worked out from the bills in the
   * params. The charges are asked for only once the credit has come; if that fails, `ensureAll`
   * sees to both when the customer pays.
   */
  async componentDidMount() {
    const { isAMR, BillList } = this.params.accountInfo;
    if (isAMR) this._apiCallGetAMRReading('Monthly', 'none');
    else this.setState({ consumption: consumptionOfBills(BillList) });
    if (this.isPrepaid && (await this.credit.load())) this.charges.load();
  }

  /**
   * The figures that the top-up works with. They are read from `state` at each use, and are
   * incomplete until both replies have come.
   */
  get prepaidAccount(): PrepaidAccount {
    const { credit, charges } = this.state;
    return { credit, wasteWaterCharge: charges?.wasteWaterDeductionAmount, instalment: instalmentOf(charges) };
  }

  get labels() {
    return { amount: Strings.payment_amount, vat: Strings.VAT };
  }

  calculationForm(amount: string) {
    return new Form()
      .cipher('AccountId', this.legacyAccount)
      .cipher('payAmt', amount)
      .cipher('PostpaidInstallmentAmount', this.prepaidAccount.instalment);
  }

  refuse(message: string) {
    this._showErrorDialog(false, message);
  }

  /**
   * Leaving the top-up field does nothing until credit and charges are both there, because the
   * form for the calculation needs the instalment from the charges.
   */
  _onAmountLeft() {
    if (this.credit.hasCome && this.charges.hasCome) super._onAmountLeft();
  }

  /**
   * Drops the earlier calculation, so that its figures don't stand beside an amount that was
   * refused.
   */
  _onAmountRefused() {
    this.setState({ calculation: undefined });
  }

  /**
   * The number that goes with this screen's requests for credit, charges, calculation and
   * readings. The payment itself sends the ids from `accountBillInfoNew` instead.
   */
  get legacyAccount() {
    return textOf(this.params.accountInfo.LegacyAccount).trim();
  }

  /** The typed amount as it will be paid. */
  get partToPay() {
    return roundToThirdDecimal(readAmount(this.state.amountToPay));
  }

  /**
   * Replaces the typed text with the amount that will really be paid. Blank, zero or unreadable
   * input fails the comparison and stays as typed, so that the customer can correct it.
   */
  _onAmountToPayLeft = () => {
    if (Number(this.partToPay) > 0) this.setState({ amountToPay: this.partToPay });
  };

  /**
   * The order matters: a top-up first needs its credit, charges and a payable amount, then the
   * fields are checked, and only then does the card sheet open or the payment start.
   */
  _onMakePaymentPressed = async () => {
    const { isTopUpSelected } = this.state;
    if (isTopUpSelected && !((await ensureAll([this.credit, this.charges])) && this._topUpToPay())) return;
    // On a phone the tap has left no field.
    this._onAmountToPayLeft();
    // These checks needn't wait for the state set just above, since `partToPay` rounds the typed
    // text itself. A top-up skips them, as `_topUpToPay` has already passed its amount.
    const amountChecks = isTopUpSelected ? [] : this._amountChecks();
    if (!this.passes([...amountChecks, ...payerGsmChecks(this.state), payerEmailCheck(this.state)])) return;
    // The sheet calls `_apiCallPayBill` with the chosen card. A guest has no sheet and pays
    // without one.
    if (AttachmentsTemps.isLoggedInUser) this.setState({ modalData: true });
    else this._apiCallPayBill();
  };

  /**
   * Each check pairs a condition that is true when something is wrong with its message and, for
   * typed input, the field concerned. With 12 owed, a part of 20 is refused as greater than the
   * debt, and a part of 5 passes.
   */
  _amountChecks(): Check[] {
    const owed = Number(this.amountOutstanding);
    // In full there is no field to point at. The test for NaN is needed, because NaN compares as
    // false and would slip past the one for the smallest payment.
    if (!this.state.paysPart)
      return [
        [isNaN(owed), Strings.err_msg_outstanding_not_available],
        [owed < SMALLEST_PAYMENT, Strings.err_msg_minimum_1_omr],
      ];
    const paid = Number(this.partToPay);
    return [
      [!isAmount(this.partToPay), Strings.err_msg_valid_amount_to_pay, this.fields.amountToPay],
      [paid < SMALLEST_PAYMENT, Strings.err_msg_minimum_1_omr, this.fields.amountToPay],
      [paid > owed, Strings.err_msg_amount_pay_greater, this.fields.amountToPay],
    ];
  }

  /**
   * Closes the sheet first, whichever way the payment goes on. The top-up is asked for afresh,
   * since time may have passed in the sheet, and without one that can be paid nothing is sent.
   */
  _apiCallPayBill = (card?: CardChoice) => {
    const { legencyID, accountId } = this.params.accountBillInfoNew;
    const { isTopUpSelected, paysPart, email, gsmNumber } = this.state;
    this.setState({ modalData: false });
    const topUp = isTopUpSelected ? this._topUpToPay() : undefined;
    if (isTopUpSelected && !topUp) return;

    // Paying in full sends the debt exactly as shown, paying a part sends the typed amount
    // rounded.
    const chosen = paysPart ? this.partToPay : this.amountOutstanding;
    // A top-up can do without the debt.
    const PayAmount = topUp && !isAmount(chosen) ? roundToThirdDecimal(topUp.amount) : chosen;
    // When the debt isn't an amount, the waste water charge stands in as what is owed. It may
    // itself be undefined if the charges haven't come.
    const account = {
      oldAcntNum: textOf(legencyID).trim(),
      newAcntNum: textOf(accountId).trim(),
      owed: isAmount(this.amountOutstanding) ? this.amountOutstanding : this.prepaidAccount.wasteWaterCharge,
    };
    const lines = [{ ...account, PayAmount, serviceType: this.isPrepaid ? 'PREPAID' : 'POSTPAID' } as const];
    // The total follows the top-up where there is one, while the line keeps the debt: with 12 owed
    // and a top-up of 5, `PayAmount` is 12 and `total` is 5. Without a top-up both are the same.
    pay(
      this,
      {
        variant: 'account',
        total: topUp?.amount ?? PayAmount,
        lines,
        owedAt: this.owedAt,
        contact: { email, gsmNumber },
        topUp: topUp?.figures,
      },
      card,
    );
  };

  /**
   * `now` is taken once, so that the period asked for and the labels of the bars agree even if the
   * hour or day turns while waiting. On mounting it runs without the loading dialog, after a tap
   * on a frequency with it.
   */
  _apiCallGetAMRReading = async (frequency: Frequency, loading: 'dialog' | 'none' = 'dialog') => {
    const now = new Date();
    const result = await this.callServer({
      operation: 'GET_AMR_READING',
      form: readingsForm(this.legacyAccount, frequency, now),
      ...aside,
      offline: 'silent',
      loading,
      latest: 'readings',
      // The frequency is stored together with its readings, so the selector moves only when the
      // new bars are there.
      onSuccess: (text) =>
        this.setState({ frequency, consumption: consumptionOfReadings(JSON.parse(text).readings, frequency, now) }),
    });
    // Clearing the readings takes the whole chart away. After any other failure the former chart
    // and its frequency stay.
    if (result === 'refused' || result === 'expired') this.setState({ consumption: undefined });
  };

  /**
   * The credit stands under the debt only while the top-up tab is chosen. The holder's name is
   * shown in full just for a signed-in customer's own account, and the bill history is offered for
   * an own account alone.
   */
  _renderHeader() {
    const { accountInfo, accountBillInfoNew, isOwnAccount } = this.params;
    const { isTopUpSelected, credit } = this.state;
    const title = this.isPrepaid
      ? Strings.total_current_outstanding_amount
      : Strings.current_outstanding_amount.toUpperCase();
    return (
      <AccountHeader
        account={accountBillInfoNew}
        showsName={AttachmentsTemps.isLoggedInUser && isOwnAccount}
        isPrepaid={this.isPrepaid}
      >
        <AmountBox>
          <BigAmount title={title} amount={this.amountOutstanding} />
          {isTopUpSelected && (
            <View style={styles.credit}>
              <BigAmount
                title={creditTitle(credit)}
                amount={shownAmount(credit?.ExistingCurrency)}
                note={`${shownAmount(credit?.ExistingCredit)} m3`}
              />
            </View>
          )}
        </AmountBox>
        {isOwnAccount && (
          <OutlineIconButton
            btnText={Strings.view_bill_history}
            iconName="ic_bill_history"
            btnClickEvent={() => MyNavigation.goToBilllHistory(this.caller, accountInfo)}
            marginTop="1rem"
          />
        )}
      </AccountHeader>
    );
  }

  /**
   * A prepaid account shows its top-up or its charges, by the chosen tab. Any other chooses
   * between the whole debt and a part, and going back to the whole empties the typed part.
   */
  _renderAmounts() {
    const { isTopUpSelected, paysPart } = this.state;
    if (this.isPrepaid) return isTopUpSelected ? this._renderTopUp() : this._renderCharges();
    const { value, ...input } = this.input('amountToPay');
    return (
      <>
        <AmountRow
          label={Strings.pay_outstanding_amount}
          choice={{ isOn: !paysPart, onChoose: () => this.setState({ paysPart: false, amountToPay: '' }) }}
          value={this.amountOutstanding}
        />
        <AmountRow
          label={Strings.amount_to_pay}
          choice={{ isOn: paysPart, onChoose: () => this.setState({ paysPart: true }) }}
          value={value}
          input={{ ...input, onBlur: this._onAmountToPayLeft }}
        />
      </>
    );
  }

  render() {
    const { accountInfo, accountBillInfoNew, isOwnAccount } = this.params;
    const { isTopUpSelected, consumption, frequency, modalData } = this.state;
    const frame = { screen: this, state: this.state, title: Strings.bill_payment };
    // A top-up can do without it.
    const lacksAmount = !this.isPrepaid && !isAmount(accountBillInfoNew.totalBalance);
    // Without a usable debt only the message is drawn, with no footer, so there is no button to
    // start a payment.
    if (isInvalidStatusOutstandingAmount(accountBillInfoNew.status) || lacksAmount) {
      return (
        <ScreenFrame {...frame}>
          <Text style={[CommonStyles.semiBoldText, styles.notAvailable]}>
            {Strings.err_msg_outstanding_not_available}
          </Text>
        </ScreenFrame>
      );
    }
    // The chart is for an own account. A smart meter's stays even when empty, since another
    // frequency may have readings; one made from bills is left out when it has no bars.
    return (
      <ScreenFrame
        {...frame}
        footer={
          <RippleButton
            btnText={Strings.make_payment}
            btnClickEvent={this._onMakePaymentPressed}
            customStyle={styles.pay}
            marginTop={0}
          />
        }
        dialogs={
          AttachmentsTemps.isLoggedInUser && (
            <SavedCardSheet
              {...this.props}
              isVisible={modalData}
              onClose={() => this.setState({ modalData: false })}
              onPay={this._apiCallPayBill}
            />
          )
        }
      >
        {this.isPrepaid && (
          <PrepaidTabs
            isTopUpSelected={isTopUpSelected}
            onChange={(isTopUpSelected) => this.setState({ isTopUpSelected })}
          />
        )}
        {this._renderHeader()}
        {isOwnAccount && consumption && (accountInfo.isAMR || consumption.values.length > 0) && (
          <ConsumptionBarChart
            consumption={consumption}
            frequency={accountInfo.isAMR ? frequency : undefined}
            onFrequency={this._apiCallGetAMRReading}
          />
        )}
        <Section>{this._renderAmounts()}</Section>
        <Section>
          <GsmNumberInput {...this.input('gsmNumber')} placeholder={Strings.gsm_number} isMandatory />
          <LabeledTextInput {...this.input('email')} placeholder={Strings.email_id} isEmail />
        </Section>
      </ScreenFrame>
    );
  }
}

/**
 * The automatic margins centre the message in the height of the screen.
 */
const styles = createStyles(() => ({
  credit: { borderTopWidth: 1, borderColor: lightGreenDivider },
  notAvailable: { marginVertical: 'auto', padding: rem(30), color: colorErrorRed, textAlign: 'center' },
  pay: { width: '100%', height: rem(48), borderRadius: 0 },
}));
