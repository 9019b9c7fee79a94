import type { AttachmentSlot } from '../../app/attachments';
import { AttachmentsTemps } from '../../app/AttachmentsTemps';
import { isJsonEmpty } from '../../app/JsonHelpers';
import { Strings } from '../../app/Strings';
import type { FileRules } from '../../ui/attachments/fileRules';
import { hasFile, slotFields } from '../../ui/attachments/slots';
import type { Check } from '../../ui/checks';
import { dialogState, Screen } from '../../ui/Screen';
import { slotsFor } from './documents';
import { noSlots, type Kept } from './keepIn';
import type { SendingStage } from './SendingDialogs';
import type { Row, Wizard, WizardRequest } from './wizard';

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
  _setAlreadySavedValuesForEditMode(_saved: Row) {}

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
