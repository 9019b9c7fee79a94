import { isJsonEmpty, textOf } from '../../app/JsonHelpers';
import { MyNavigation, type ParamsOf } from '../../app/MyNavigation';
import type { PaymentDetails } from '../../app/replies/payments';
import { Strings } from '../../app/Strings';
import { settleIfOverdue, settlePayment } from '../../app/unsettledPayments';
import { UserManager } from '../../app/UserManager';
import { AppButton } from '../../ui/components/buttons/AppButton';
import { RippleButton } from '../../ui/components/buttons/RippleButton';
import { askForPaymentDetails, outcomeOf } from '../../ui/paying/outcome';
import { dialogState, Screen } from '../../ui/Screen';
import { ScreenFrame } from '../../ui/ScreenFrame';
import { cardReportForm } from '../taskUpdates';
import { PaymentPage } from './PaymentPage';
import { outcomeTexts, PaymentResult, UnknownResult } from './PaymentResult';

/** Its fee is paid as the request is sent. */
const WASTEWATER_NOC = 'BRELTNOC';

type State = { showWebView: boolean; isUnknown: boolean; details?: PaymentDetails };

/** Where every payment ends: the utility's page, and then what became of the payment. */
export class PaymentStatusScreen extends Screen<ParamsOf<'PaymentStatusScreen'>, State> {
  state: State & typeof dialogState = {
    ...dialogState,
    showWebView: !this.params.isEarlier && !!textOf(this.params.trackingId),
    isUnknown: false,
  };

  private hasPageEnded = false;
  private isAsking = false;

  componentDidMount() {
    this._onBackKey(() => {});
    if (!this.state.showWebView) this._apiCallGetTransactionStatus();
  }

  _onPageEnded = () => {
    if (this.hasPageEnded) return;
    this.hasPageEnded = true;
    this._apiCallGetTransactionStatus();
  };

  _apiCallGetTransactionStatus = async () => {
    if (this.isAsking) return;
    this.isAsking = true;
    const details = await askForPaymentDetails(this, this.params.trackingId);
    this.isAsking = !!details;
    this.setState({ details, isUnknown: !details, showWebView: false });
    if (details) this._settle(details);
  };

  async _settle(details: PaymentDetails) {
    const { trackingId, itemFromMyTask } = this.params;
    const outcome = outcomeOf(details);
    if (outcome === 'paid' && !isJsonEmpty(itemFromMyTask)) await this._apiCallUpdateServicePaymentStatus(details);
    // The bank may still be at work on a payment whose page was left.
    else if (outcome === 'cancelled' && !this.hasPageEnded) await settleIfOverdue(trackingId);
    else await settlePayment(trackingId);
  }

  /** A report that was not taken leaves the payment unsettled, to be reported when it is next come upon. */
  async _apiCallUpdateServicePaymentStatus(details: PaymentDetails) {
    const { trackingId, itemFromMyTask: task = {}, accountId } = this.params;
    const user = await UserManager.getInstance().getUserModel();
    const form = cardReportForm({ task, userId: user?.userId ?? 0, accountId }, trackingId, details);
    const { kind } = await this.callQuietly('UPDATE_PANEL_DATA', form);
    if (kind === 'ok') await settlePayment(trackingId);
    // Also the answer to a report that the request already has, so it is not tried for ever.
    else if (kind === 'refused') await settleIfOverdue(trackingId);
    else if (kind !== 'expired') this._showErrorDialog(false, Strings.payment_not_reported);
  }

  _onOkClick = () => {
    const { comingFromPayAllGroups, onReturnFromPayment, isEarlier } = this.params;
    const isPaid = !!this.state.details && outcomeOf(this.state.details) === 'paid';
    if (comingFromPayAllGroups) onReturnFromPayment?.();
    if (!comingFromPayAllGroups && (isPaid || isEarlier)) MyNavigation.clearStackAndGoToDashboard(this.caller);
    else MyNavigation.goBack(this.caller);
  };

  get title() {
    if (!this.state.details) return this.params.isEarlier ? Strings.payment : Strings.payment_initiate;
    const outcome = outcomeOf(this.state.details);
    return outcome === 'paid' ? Strings.payment_successful : Strings[outcomeTexts[outcome]];
  }

  render() {
    const { trackingId, itemFromMyTask: task, isEarlier } = this.params;
    const { showWebView, isUnknown, details } = this.state;
    return (
      <ScreenFrame
        screen={this}
        state={this.state}
        title={this.title}
        header={{ firstIcon: undefined, lastIcon: undefined }}
        scrolls={!showWebView}
        isWide
      >
        {showWebView && (
          <PaymentPage trackingId={trackingId} onEnd={this._onPageEnded} onLeave={this._apiCallGetTransactionStatus} />
        )}
        {isUnknown && (
          <UnknownResult trackingId={trackingId}>
            <RippleButton btnText={Strings.payment_check_again} btnClickEvent={this._apiCallGetTransactionStatus} />
            <AppButton isOutlineButton btnText={Strings.payment_check_later} btnClickEvent={this._onOkClick} />
          </UnknownResult>
        )}
        {details && (
          <PaymentResult
            trackingId={trackingId}
            details={details}
            isEarlier={isEarlier}
            requestNumber={task?.ServiceCode === WASTEWATER_NOC ? task.ServiceReferenceNumber : undefined}
          >
            <RippleButton btnText={Strings.ok} btnClickEvent={this._onOkClick} />
          </PaymentResult>
        )}
      </ScreenFrame>
    );
  }
}
