import { MyNavigation, type ParamsOf } from '@/app/navigation/MyNavigation';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import { fillIn, Strings } from '@/app/texts/Strings';
import { findOut, learn, reportFee } from '@/shared/paying/followUp';
import { awaitsReport, outcomeOf, type PaymentNote } from '@/shared/paying/outcome';
import { AppButton } from '@/ui/components/buttons/AppButton';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';

import { PaymentPage } from './PaymentPage';
import { PaymentResult, UnknownResult } from './PaymentResult';

const titles = {
  paid: 'payment_successful',
  failed: 'payment_failed_exclamation',
  cancelled: 'payment_cancelled_exclamation',
  unknown: 'payment_status',
} as const;

type State = {
  showWebView: boolean;
  /** The note as it stood after the latest query. */
  result?: PaymentNote;
};

/** Where every payment ends: the utility's page, and then what became of the payment. */
export class PaymentStatusScreen extends Screen<ParamsOf<'PaymentStatusScreen'>, State> {
  state: State & typeof dialogState = { ...dialogState, showWebView: !this.params.earlier };

  /** Stands in for the stored one, should the device not have kept that. */
  private readonly note: PaymentNote = this.params.earlier ?? {
    trackingId: this.params.trackingId,
    userId: 0,
    covers: [],
    begunAt: Date.now(),
    task: this.params.itemFromMyTask,
    accountId: this.params.accountId,
  };

  private isAsking = false;

  /** Another tab may have ended it. Whoever is paying still learns the result, which needs no token. */
  protected isSessionOver() {
    return !this.isOnTop && super.isSessionOver();
  }

  componentDidMount() {
    this._onBackKey(() => {});
    if (!this.state.showWebView) this._apiCallGetTransactionStatus();
  }

  /** Only the first way off the page counts: an end that comes later says nothing of a reply that is under way. */
  _onPageOver(hasPageEnded: boolean) {
    if (!this.state.result) this._apiCallGetTransactionStatus({ hasPageEnded });
  }

  async _apiCallGetTransactionStatus(news: Partial<PaymentNote> = {}) {
    if (this.isAsking) return;
    this.isAsking = true;
    this._showLoading();
    const { note, isOffline } = await findOut(this, await learn(this.state.result ?? this.note, news));
    const outcome = outcomeOf(note);
    // A screen that has gone has told nobody.
    this.setState({ result: note, showWebView: false, isLoading: false }, () => {
      this.isAsking = false;
      learn(note, { told: outcome });
    });
    if (!note.details || (isOffline && outcome === 'unknown')) this._showErrorDialog(isOffline);
    if (awaitsReport(note) && !super.isSessionOver()) this._apiCallUpdateServicePaymentStatus(note);
  }

  async _apiCallUpdateServicePaymentStatus(note: PaymentNote) {
    const isReported = await reportFee(this, note);
    if (!isReported) this._showErrorDialog(false, fillIn(Strings.payment_not_reported, { id: note.trackingId }));
  }

  /** What is not reported by then is reported from the dashboard. */
  _onOkClick = () => {
    if (super.isSessionOver()) return MyNavigation.clearStackAndGoToLogin(this.caller);
    const { comingFromPayAllGroups, onReturnFromPayment, earlier } = this.params;
    const { result } = this.state;
    const isPaid = !!result && outcomeOf(result) === 'paid';
    onReturnFromPayment?.();
    if (!comingFromPayAllGroups && (isPaid || earlier)) MyNavigation.clearStackAndGoToDashboard(this.caller);
    else MyNavigation.goBack(this.caller);
  };

  _renderResult(note: PaymentNote) {
    const { trackingId, details, task } = note;
    const outcome = outcomeOf(note);
    if (outcome === 'unknown' || !details) {
      return (
        <UnknownResult trackingId={trackingId}>
          <RippleButton
            btnText={Strings.payment_check_again}
            btnClickEvent={() => this._apiCallGetTransactionStatus()}
          />
          <AppButton isOutlineButton btnText={Strings.payment_check_later} btnClickEvent={this._onOkClick} />
        </UnknownResult>
      );
    }
    return (
      <PaymentResult
        {...{ trackingId, outcome, details }}
        isEarlier={!!this.params.earlier}
        // The fee of this service is paid as the request is sent.
        requestNumber={task?.ServiceCode === SERVICE_CODES.wastewaterNoc ? task.ServiceReferenceNumber : undefined}
      >
        <RippleButton btnText={Strings.ok} btnClickEvent={this._onOkClick} />
      </PaymentResult>
    );
  }

  render() {
    const { showWebView, result } = this.state;
    return (
      <ScreenFrame
        screen={this}
        state={this.state}
        title={showWebView ? Strings.payment_initiate : Strings[titles[result ? outcomeOf(result) : 'unknown']]}
        header={{ firstIcon: undefined, lastIcon: undefined }}
        scrolls={!showWebView}
        isWide
      >
        {showWebView && (
          <PaymentPage
            trackingId={this.params.trackingId}
            onEnd={() => this._onPageOver(true)}
            onLeave={() => this._onPageOver(false)}
          />
        )}
        {result && this._renderResult(result)}
      </ScreenFrame>
    );
  }
}
