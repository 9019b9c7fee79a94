import { View } from 'react-native';

import { AmountBand, BandAmount } from '@/accounts/groups/AmountBand';
import { roundToThirdDecimal } from '@/app/helpers/CommonUtils';
import { Form } from '@/app/server/Form';
import type { UserModel } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { shownAmount } from '@/shared/paying/AmountBox';
import { payerContactOf, payerEmailCheck, payerGsmChecks, type PayerContact } from '@/shared/paying/payerContact';
import { ButtonPair } from '@/ui/components/buttons/ButtonPair';
import { FormScrollView } from '@/ui/components/fields/FormScrollView';
import { GsmNumberInput } from '@/ui/components/fields/GsmNumberInput';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { dialogState } from '@/ui/screen/Screen';
import { SheetFrame } from '@/ui/screen/SheetFrame';
import { colorTextBoxGrey } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { creditTitle, noTopUp, TopUpScreen, type CalculatedTopUp, type PrepaidAccount } from './TopUpScreen';

type Props = {
  isVisible: boolean;
  accountId: string;
  account: PrepaidAccount;
  userModel: UserModel;
  onOpenSavedCards: (topUp: CalculatedTopUp) => void;
  onBackdropPress: () => void;
};

/** Works out the top-up of one account. It keeps its entries while a card is chosen; another top-up needs a new key. */
export class PrepaidTopupDialog extends TopUpScreen<object, PayerContact, Props> {
  state = { ...dialogState, ...noTopUp, ...payerContactOf(this.props.userModel) };

  get prepaidAccount() {
    return this.props.account;
  }

  get labels() {
    return { amount: Strings.topup_amt, vat: `${Strings.VAT}%` };
  }

  calculationForm(amount: string) {
    const { accountId, account, userModel } = this.props;
    return new Form()
      .cipher('AccountId', accountId)
      .cipher('payAmt', amount)
      .text('UserId', userModel.userId)
      .text('PostpaidInstallmentAmount', roundToThirdDecimal(account.instalment));
  }

  refuse(message: string) {
    this._showError(message);
  }

  _onMakePaymentPressed = () => {
    const topUp = this._topUpToPay();
    if (topUp && this.passes([payerEmailCheck(this.state), ...payerGsmChecks(this.state)]))
      this.props.onOpenSavedCards(topUp);
  };

  render() {
    const { isVisible, account, onBackdropPress } = this.props;
    const { credit, wasteWaterCharge } = account;
    return (
      <SheetFrame screen={this} state={this.state} {...{ isVisible, onBackdropPress }} label={Strings.top_up}>
        <AmountBand>
          <BandAmount title={Strings.waster_water_fixed_charge_amt} amount={shownAmount(wasteWaterCharge)} />
          <BandAmount
            title={creditTitle(credit)}
            amount={shownAmount(credit?.ExistingCurrency)}
            note={`${shownAmount(credit?.ExistingCredit)} m3`}
          />
        </AmountBand>
        <FormScrollView contentContainerStyle={styles.body}>
          {this._renderTopUp()}
          <View style={styles.divider} />
          <GsmNumberInput {...this.input('gsmNumber')} placeholder={Strings.gsm_number} isMandatory />
          <LabeledTextInput
            {...this.input('email')}
            placeholder={Strings.email_id}
            isEmail
            isMandatory
            maxLength={60}
          />
        </FormScrollView>
        <ButtonPair
          isWide
          back={{ text: Strings.cancel_payment, onPress: onBackdropPress }}
          on={{ text: Strings.make_payment, onPress: this._onMakePaymentPressed }}
        />
      </SheetFrame>
    );
  }
}

const styles = createStyles(() => ({
  body: { gap: rem(10), padding: rem(16) },
  divider: { height: 1, backgroundColor: colorTextBoxGrey },
}));
