import { createRef, type ReactNode } from 'react';
import { View } from 'react-native';

import type { AttachmentSlot } from '@/app/device/attachments';
import { isJsonEmpty, requestNumberOf } from '@/app/helpers/JsonHelpers';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { SavedRequest } from '@/app/replies/savedRequest';
import type { Form } from '@/app/server/Form';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { MODES } from '@/app/tables/modes';
import { Strings } from '@/app/texts/Strings';
import { SendingDialogs, type SendingStage } from '@/requests/common/blocks/SendingDialogs';
import { slotsFor } from '@/requests/common/documents';
import type { PlaceFieldHandle } from '@/requests/common/fields/PlaceField';
import { noSlots, type Kept } from '@/requests/common/keepIn';
import { buildSubmission, otpContact, submissionOf } from '@/requests/common/submission';
import { valueFor, type Values, type Wizard, type WizardRequest } from '@/requests/common/wizard';
import { askForOtp } from '@/shared/otp/askForOtp';
import { AppButton } from '@/ui/components/buttons/AppButton';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import type { Check } from '@/ui/forms/checks';
import type { FileRules } from '@/ui/forms/fileRules';
import { hasFile, slotFields } from '@/ui/forms/slots';
import { ensureAll, type AnyNeeded } from '@/ui/screen/Needed';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { createStyles, rem } from '@/ui/theme/stylesheet';

export const stepState = {
  ...dialogState,
  arrayAttachments: noSlots(),
  sending: undefined as SendingStage | undefined,
  /** The request as it was when its checks had passed. */
  outgoing: undefined as WizardRequest | undefined,
  requestCode: '',
};

export type StepState = typeof stepState;

/** Only `enter` makes one, so that the name of every entry is checked. */
type Entered<Entries> = { entered: Partial<Entries> };

/**
 * What every step of every wizard does: it keeps the request, the documents and what outlives its screen, draws
 * the frame, checks, and opens the next step or sends the request. What is true of the whole wizard stands in its
 * record; a screen overrides methods for what is its own. The getters are there to be read.
 */
export abstract class WizardStep<
  Entries,
  State extends StepState = StepState,
  Params extends object = { request: unknown },
> extends Screen<Params, State> {
  abstract readonly wizard: Wizard<Entries>;

  /** Made by `keepIn`. Without it the step begins anew after Back. */
  readonly kept?: Kept<State>;

  /** Which files are let in. */
  readonly fileRules: FileRules = { isAllowFourMbDoc: true };

  /** Its `PlaceField`, if it draws one. */
  readonly placeField = createRef<PlaceFieldHandle>();

  state = stepState as State;

  private readonly run = AttachmentsTemps.run;

  get request(): WizardRequest<Entries> {
    return (this.params as { request?: unknown }).request as WizardRequest<Entries>;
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
    const picked = this.state.arrayAttachments.filter(hasFile);
    const arrayAttachments = slotsFor(documents, request, kept?.readSlots() ?? picked);
    this.setState((state) => ({ ...state, ...kept?.read(request.saved), arrayAttachments }));
  }

  /** Puts into the state what `kept` doesn't name of a saved request. */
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

  /** In order: the first that fails is told. */
  checks(): Check[] {
    return [];
  }

  /** Those of the kit's own inputs. They follow whatever a wizard makes of `checks`. */
  protected kitChecks(): Check[] {
    return [];
  }

  /** What this step adds to the request: `return this.enter({ caseId })`. */
  entries(): Entered<Entries> {
    return this.enter({});
  }

  enter(entered: Partial<Entries>): Entered<Entries> {
    return { entered };
  }

  /** What the kit's own inputs add, whatever a wizard makes of `entries`. */
  protected kitEntries(): Values {
    return {};
  }

  /** The request with the entries of this step. */
  get completed(): WizardRequest<Entries> {
    return { ...this.request, entries: { ...this.request.entries, ...this.kitEntries(), ...this.entries().entered } };
  }

  /** What nobody goes on without. */
  needs(): AnyNeeded[] {
    return [];
  }

  /** Asks again for what of it has not come. */
  ensureNeeds() {
    return ensureAll(this.needs());
  }

  /** The main button. A second button hands in what it does after the checks. */
  _onSubmit(goOn = () => this.goOn()) {
    this.mayGoOn().then((isAllowed) => isAllowed && goOn());
  }

  private async mayGoOn() {
    if (!(await this.ensureNeeds())) return false;
    await this.placeField.current?.complete().then(() => this.drawn());
    return this.passes([...this.checks(), ...this.kitChecks()]);
  }

  /** What follows when the checks have passed. */
  goOn() {
    if (this.nextStep) this.openNext();
    else this.send();
  }

  /** Its number, or 0 when this step is the last one. */
  private get nextStep() {
    const { request, wizard } = this;
    return wizard.steps.findIndex(({ when }, i) => i >= request.step && (!when || when(this.completed))) + 1;
  }

  openNext() {
    const step = this.nextStep;
    this.wizard.steps[step - 1].open?.(this.caller, { ...this.completed, step });
  }

  /** Opens the payment of the case. */
  pay() {
    const request = this.completed;
    const { caseId = request.saved.CaseID, amount, account, tag, owed } = this.wizard.payment ?? {};
    MyNavigation.goToMyNewPaymentScreen(
      this.caller,
      valueFor(request, caseId),
      request.task,
      valueFor(request, amount),
      valueFor(request, account),
      tag,
      valueFor(request, owed),
    );
  }

  /** Asks the wizard's question, has the one-time password typed, and submits: each where the wizard has it. */
  async send() {
    const question = valueFor(this.completed, this.wizard.question);
    if (question && !(await this.confirm({ text: Strings[question], noText: Strings.no }))) return;
    if (!this.request.task && this.wizard.asksOtp?.(this.completed)) this.showStage('contact');
    else this._apiCallSubmitNewDetails();
  }

  private showStage(sending: SendingStage) {
    this.setState({ sending, outgoing: this.completed });
  }

  private _verifyContact() {
    this.setState({ sending: undefined });
    const contact = otpContact(this.wizard, this.completed);
    const user = { UserId: this.request.profile.UserID ?? '' };
    askForOtp(this.caller, contact.address, MODES.VALIDATE_OTP_WHILE_SERVICE_SUBMIT, user, ({ otpVerified }) => {
      if (otpVerified) this._apiCallSubmitNewDetails();
    });
  }

  /** The request as it is sent. */
  get form(): Form {
    return buildSubmission(this.wizard, this.completed, this.state.arrayAttachments);
  }

  _apiCallSubmitNewDetails(): Promise<unknown> {
    const { operation, policy } = submissionOf(this.wizard, this.completed);
    return this.callServer({
      operation,
      form: this.form,
      about: [this.request.id, this.request.customer.accountId],
      offline: 'silent',
      ...policy,
      repeat: 'after failure',
      onSuccess: (data) => this._onAccepted(data),
    });
  }

  /** The server has taken the request, and mostly answers with its number. */
  _onAccepted(data: unknown) {
    this.setState({ requestCode: requestNumberOf(data) });
    this.showStage('accepted');
  }

  /** The OK of the success dialog. */
  _endWizard() {
    this.closeThen({ sending: undefined }, () => MyNavigation.clearStackAndGoToDashboard(this.caller));
  }

  /** For a title that the record can't tell: one that follows a choice on this step, or that the server words. */
  headerTitle(): string {
    return Strings[valueFor(this.request, this.wizard.title)];
  }

  /** Empty for a request that is a single page. */
  stepHeader(): { stepTitle?: string; step?: number; of?: number } {
    const { wizard, request } = this;
    const { title, progress } = wizard.steps[request.step - 1];
    const [step, of] = progress ? valueFor(this.completed, progress) : [request.step, wizard.steps.length];
    return { stepTitle: Strings[title], step, of };
  }

  submitText(): string {
    return this.nextStep ? Strings.continue : Strings.submit;
  }

  abstract renderContent(): ReactNode;

  renderButtons(): ReactNode {
    const submit = { btnText: this.submitText(), btnClickEvent: () => this._onSubmit() };
    if (this.request.step === 1) return <RippleButton {...submit} />;
    return (
      <>
        <AppButton isOutlineButton btnText={Strings.previous} btnClickEvent={() => MyNavigation.goBack(this.caller)} />
        <AppButton {...submit} />
      </>
    );
  }

  /** The step's own dialogs. */
  renderDialogs(): ReactNode {
    return null;
  }

  /** Lies over the step, beside its own dialogs. */
  protected renderPanel(): ReactNode {
    return null;
  }

  private renderSummary() {
    const { wizard, request } = this;
    return wizard.summary && this.hasSaved && <wizard.summary request={request} />;
  }

  /** What stands above the progress header. */
  protected renderLead(): ReactNode {
    return !this.wizard.summaryFollows && this.renderSummary();
  }

  render() {
    const { wizard, state } = this;
    return (
      <ScreenFrame
        screen={this}
        state={state}
        title={this.headerTitle()}
        {...this.stepHeader()}
        aboveStep={this.renderLead()}
        dialogs={
          <>
            {this.renderPanel()}
            {this.renderDialogs()}
            {state.outgoing && (
              <SendingDialogs
                stage={state.sending}
                wizard={wizard}
                request={state.outgoing as WizardRequest<Entries>}
                requestNo={state.requestCode}
                onCancel={() => this.setState({ sending: undefined })}
                onContactConfirmed={() => this._verifyContact()}
                onDone={() => this._endWizard()}
              />
            )}
          </>
        }
      >
        {wizard.summaryFollows && this.renderSummary()}
        {this.renderContent()}
        <View style={styles.buttons}>{this.renderButtons()}</View>
      </ScreenFrame>
    );
  }
}

const styles = createStyles(() => ({
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: rem(15), paddingVertical: rem(15) },
}));
