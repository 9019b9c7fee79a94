import type { AttachmentSlot } from '@/app/device/attachments';
import { isJsonEmpty } from '@/app/helpers/JsonHelpers';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { Strings } from '@/app/texts/Strings';
import type { SendingStage } from '@/requests/common/blocks/SendingDialogs';
import { slotsFor } from '@/requests/common/documents';
import { noSlots, type Kept } from '@/requests/common/keepIn';
import type { SavedRequest } from '@/requests/common/savedRequest';
import type { Row, Wizard, WizardRequest } from '@/requests/common/wizard';
import type { Check } from '@/ui/forms/checks';
import type { FileRules } from '@/ui/forms/fileRules';
import { hasFile, slotFields } from '@/ui/forms/slots';
import { dialogState, Screen } from '@/ui/screen/Screen';

export const stepState = {
  ...dialogState,
  arrayAttachments: noSlots(),
  sending: undefined as SendingStage | undefined,
  /** The request as it was when its checks had passed. */
  outgoing: undefined as WizardRequest | undefined,
  requestCode: '',
};

export type StepState = typeof stepState;

/** The half of `WizardStep` that holds things: the request, the documents, and the entries that outlive the screen. */
export abstract class KeepingStep<Entries, State extends StepState> extends Screen<Row, State> {
  abstract readonly wizard: Wizard<Entries>;

  /** Made by `keepIn`. Without it the step begins anew after Back. */
  readonly kept?: Kept<State>;

  /** Which files are let in. */
  readonly fileRules: FileRules = { isAllowFourMbDoc: true };

  state = stepState as State;

  private readonly run = AttachmentsTemps.run;

  get request(): WizardRequest<Entries> {
    return this.params.request;
  }

  /** Whether the request was sent back, and has arrived. */
  get hasSaved() {
    return !isJsonEmpty(this.request.saved);
  }

  componentDidMount() {
    this.fill();
  }

  /** What the customer left here in this run goes before what the saved request says. */
  protected fill() {
    const { request, wizard, kept } = this;
    if (this.hasSaved) this._setAlreadySavedValuesForEditMode(request.saved);
    const documents = wizard.steps[request.step - 1].documents ?? [];
    const arrayAttachments = slotsFor(documents, request, kept?.readSlots() ?? []);
    this.setState((state) => ({ ...state, ...kept?.read(request.saved), arrayAttachments }));
  }

  /** Puts into the state what of a saved request is no plain text. */
  _setAlreadySavedValuesForEditMode(_saved: SavedRequest) {}

  componentDidUpdate() {
    if (this.run === AttachmentsTemps.run) this.kept?.write(this.state, this.state.arrayAttachments);
  }

  _onDocumentPicked(arrayAttachments: AttachmentSlot[]) {
    this.setState({ arrayAttachments });
  }

  /** A stored document has a token, which the server is told. */
  _onDocumentRemoved(arrayAttachments: AttachmentSlot[], token?: string) {
    if (token) this.request.removedTokens.add(token);
    this.setState({ arrayAttachments });
  }

  /** No mandatory slot is empty. */
  documentChecks(message = Strings.err_msg_upload_documents, slots = this.state.arrayAttachments): Check[] {
    return slots.map((slot) => [!!slot.isMandatory && !hasFile(slot), message, slotFields(slot).files]);
  }

  /** What `DocumentSlots` needs to show the slots of the step's `documents`. */
  get slots() {
    return {
      ...this.fileRules,
      screen: this,
      arrayAttachments: this.state.arrayAttachments,
      onDocumentPickedSuccess: (slots: AttachmentSlot[]) => this._onDocumentPicked(slots),
      onChildItemDeleted: (slots: AttachmentSlot[], token?: string) => this._onDocumentRemoved(slots, token),
    };
  }
}
