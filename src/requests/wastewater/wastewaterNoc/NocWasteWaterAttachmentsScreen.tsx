import { requestNumberOf } from '@/app/helpers/JsonHelpers';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import { Strings } from '@/app/texts/Strings';
import { Disclaimer } from '@/requests/common/blocks/Disclaimer';
import { keepIn } from '@/requests/common/keepIn';
import { DocumentsStep, documentsStepState } from '@/requests/common/steps/DocumentsStep';
import { submissionOf } from '@/requests/common/submission';
import { Note } from '@/ui/components/content/Note';
import { RequestTakenDialog } from '@/ui/components/dialogs/RequestTakenDialog';
import { AttachmentUrlField } from '@/ui/components/documents/AttachmentUrlField';
import type { Check } from '@/ui/forms/checks';
import { colorErrorRed } from '@/ui/theme/Colors';

import { findFee } from './findFee';
import { allows } from './statuses';
import { nocWasteWater, wastewaterNoc, type Entries } from './wizard';

/** What the server may need to make the task of a new request. */
const TIME_FOR_TASK = 50_000;

const start = { ...documentsStepState, attachmentUrlInput: '', isAccepted: false, isSuccessDialogVisible: false };

/** The documents, as files or as a link. A new request that is no special case leads on to its payment. */
export class NocWasteWaterAttachmentsScreen extends DocumentsStep<Entries, typeof start> {
  state = start;

  readonly wizard = wastewaterNoc;
  readonly remarks = 'none';
  readonly kept = keepIn(nocWasteWater, {
    texts: { attachmentUrlInput: ['attachmentUrlInput', 'AttachmentURL'] },
    slots: 'arrayOfAttachments',
  });

  private wait?: ReturnType<typeof setTimeout>;

  componentDidMount() {
    super.componentDidMount();
    // Who comes back from the payment is offered it again.
    this._onFocus(() => this.setState(({ isAccepted }) => ({ isSuccessDialogVisible: isAccepted })));
  }

  componentWillUnmount() {
    super.componentWillUnmount();
    clearTimeout(this.wait);
  }

  isReadOnly() {
    return !allows(this.request, 'documents');
  }

  checks(): Check[] {
    if (this.isReadOnly() || this.state.attachmentUrlInput) return [];
    return this.documentChecks(Strings.err_upload_either_attachment_or_url);
  }

  entries() {
    return this.enter({ attachmentUrlInput: this.state.attachmentUrlInput });
  }

  goOn() {
    if (allows(this.request, 'payment')) this.pay();
    else this.send();
  }

  _onAccepted(data: unknown) {
    this.setState({ requestCode: requestNumberOf(data), isAccepted: true, isSuccessDialogVisible: true });
  }

  _endWizard() {
    this.setState({ isSuccessDialogVisible: false });
    super._endWizard();
  }

  _onMakePayment() {
    this.setState({ isSuccessDialogVisible: false, isLoading: true });
    clearTimeout(this.wait);
    this.wait = setTimeout(() => this._apiCallMakePayment(), TIME_FOR_TASK);
  }

  private async _apiCallMakePayment() {
    const { requestCode } = this.state;
    const due = await findFee(this, this.request.profile.UserGuid, requestCode);
    if (due)
      return MyNavigation.goToMyNewPaymentScreen(this.caller, '', due.task, due.fee, '', 'NOC_WASTE_WATER_DIRECT');
    this._showErrorDialog(false, `${Strings.taking_more_time}\n\n${Strings.your_request_number_is}\n${requestCode}`);
  }

  /** Nothing is left to do here for a request that has its number. */
  _onErrorDialogClosed() {
    if (this.state.isAccepted) MyNavigation.clearStackAndGoToDashboard(this.caller);
  }

  submitText() {
    return allows(this.request, 'payment') ? Strings.pay_now : Strings.submit;
  }

  renderDocuments() {
    return (
      <>
        <Note text={Strings.provide_autocad_krooki_file} color={colorErrorRed} />
        {super.renderDocuments()}
        <AttachmentUrlField isMandatory editable={!this.isReadOnly()} {...this.input('attachmentUrlInput')} />
      </>
    );
  }

  renderDisclaimer() {
    const row = this.request.lists.Disclimer?.[0];
    return row && <Disclaimer row={{ DisclimerEng: row.DisplayName, DisclimerArb: row.DisplayNameAr }} />;
  }

  renderDialogs() {
    const { request, state } = this;
    const { isRequestForMosq } = request.entries;
    return (
      <RequestTakenDialog
        isVisible={state.isSuccessDialogVisible}
        successMsg={Strings[submissionOf(this.wizard, request).successMsg]}
        showRequestNoBox={isRequestForMosq}
        requestNoTitle={Strings.your_request_number_is}
        requestNo={state.requestCode}
        isForDirectPayment={!request.task && !isRequestForMosq}
        makePayment={() => this._onMakePayment()}
        onOkClick={() => this._endWizard()}
      />
    );
  }
}
