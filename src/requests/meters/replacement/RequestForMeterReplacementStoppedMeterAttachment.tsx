import { isAmount, isInvalidStatusOutstandingAmount } from '@/app/helpers/CommonUtils';
import type { Numeric } from '@/app/replies/Replies';
import { Form } from '@/app/server/Form';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { Strings } from '@/app/texts/Strings';
import { keepIn } from '@/requests/common/keepIn';
import { DocumentsStep, documentsStepState } from '@/requests/common/steps/DocumentsStep';
import { DocumentSlots } from '@/ui/components/documents/DocumentSlots';
import { Needed } from '@/ui/screen/Needed';

import { dependsOnMinimum, endingOf, qualifiesForInstalments } from './ending';
import { isPaymentMode, type Entries } from './entries';
import { meterReplacement, meterReplacementAttachmentScreen } from './wizard';

const start = { ...documentsStepState, totalOutstandingAmt: null as Numeric | null };

/** The documents. What the account owes decides whether the request is sent, paid, or goes on to its instalments. */
export class RequestForMeterReplacementStoppedMeterAttachment extends DocumentsStep<Entries, typeof start> {
  state = start;

  readonly wizard = meterReplacement;
  readonly disclaimer = 'last';
  readonly kept = keepIn(meterReplacementAttachmentScreen, {
    texts: { remarks: ['remarks', 'Remarks'] },
    slots: 'arrayAttachments',
  });

  /** The settings, when they did not come at the start of the app. A correction could go out unpaid without them. */
  private readonly settings = new Needed(
    this,
    () =>
      isAmount(AttachmentsTemps.minimumOmrForInstalment) || {
        operation: 'GET_COMMON_DATA',
        failures: 'quiet',
        expired: 'silent',
        isHelpful: !this.request.task || isPaymentMode(this.request),
        onNothing: () => {},
        onSuccess: ([settings]) => {
          AttachmentsTemps.takeSettings(settings);
          this.forceUpdate();
        },
      },
  );

  componentDidMount() {
    super.componentDidMount();
    for (const needed of this.needs()) needed.load();
    if (!this.request.task && qualifiesForInstalments(this.request)) this._apiCallCheckOutstanding();
  }

  /** When it fails, the request can still be sent, without instalments. */
  _apiCallCheckOutstanding() {
    this.callServer({
      operation: 'GET_OUTSTANDING_AMOUNT',
      form: new Form().cipher('accountNum', this.request.customer.accountId),
      failures: 'plain',
      onSuccess: ({ totalBalance, status }) => {
        if (!isAmount(totalBalance) || isInvalidStatusOutstandingAmount(status)) return this._showErrorDialog(false);
        this.setState({ totalOutstandingAmt: totalBalance });
      },
    });
  }

  needs() {
    return dependsOnMinimum(this.request) ? [this.settings] : [];
  }

  /** They decide what the button does, and it does what it said when it was tapped. */
  async ensureNeeds() {
    const said = this.submitText();
    return (await super.ensureNeeds()) && this.submitText() === said;
  }

  get leadsToPayment() {
    return endingOf(this.request) === 'payment';
  }

  documentChecks() {
    return isPaymentMode(this.request) ? [] : super.documentChecks();
  }

  _onSubmit() {
    if (this.leadsToPayment) this.pay();
    else super._onSubmit();
  }

  submitText() {
    return this.leadsToPayment ? Strings.pay_now : super.submitText();
  }

  entries() {
    const { arrayAttachments, totalOutstandingAmt } = this.state;
    return this.enter({ arrayAttachments, totalOutstandingAmt });
  }

  renderDocuments() {
    if (!isPaymentMode(this.request)) return super.renderDocuments();
    return <DocumentSlots {...this.slots} showCamera={false} showDeleteBtn={false} />;
  }
}
