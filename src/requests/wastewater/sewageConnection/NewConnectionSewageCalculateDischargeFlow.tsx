/*
 * Collects three numbers about a property, has the server calculate the expected discharge from
 * them, and takes the documents before the request is paid for or sent. A flow is stored with the
 * numbers it was calculated for and counts only while the fields still hold those numbers. Leaving
 * a field starts the calculation; submitting waits for it if the flow is still missing, and both
 * share a call that is under way. What the request's status allows decides which fields are open
 * and which way `goOn` takes.
 */
import { textOf } from '@/app/helpers/JsonHelpers';
import type { SavedRequest } from '@/app/replies/savedRequest';
import { Form } from '@/app/server/Form';
import { Strings } from '@/app/texts/Strings';
import { savedTicks, tickedRows, TickList } from '@/requests/common/fields/TickList';
import { keepIn, noSlots } from '@/requests/common/keepIn';
import { DocumentsStep, documentsStepState } from '@/requests/common/steps/DocumentsStep';
import { Section } from '@/ui/components/content/Section';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { firstFault, isBlank, isMistyped, type Check } from '@/ui/forms/checks';
import type { CallResult } from '@/ui/screen/serverCall';

import { DISCONNECTION, newConnectionSewageCalculate, type Entries } from './entries';
import { PendingApplicantSubmissionDialog, workCompletionSlot } from './PendingApplicantSubmissionDialog';
import { allows } from './statuses';
import { sewageConnection } from './wizard';

/**
 * One object for all instances, so the class replaces the completion slots with an array built
 * anew for each screen.
 */
const start = {
  ...documentsStepState,
  totalNoOfBuildings: '',
  totalResidents: '',
  totalFlats: '',
  expectedDischargeFlow: '',
  /** The numbers that the flow was calculated for. */
  flowFor: '',
  waterSources: [] as string[],
  isCompletionDialogVisible: false,
  pendingAppComment: '',
  pendingAppArrayOfAttachments: noSlots(),
};

/**
 * Each row holds the state field, the label, the message for a missing number and the name in the
 * saved request. The order of the rows matters: `figures` and the saved `flowFor` are both joined
 * in it and then compared. `as const` keeps the names literal, so that they can index the state,
 * Strings and the saved request.
 */
const numbers = [
  ['totalNoOfBuildings', 'total_number_of_building', 'err_msg_enter_num_of_building', 'TotalNumberofBuildings'],
  ['totalResidents', 'total_number_of_residents', 'err_msg_enter_total_num_of_residents', 'TotalNumberofResidents'],
  ['totalFlats', 'total_number_of_flats', 'err_msg_enter_num_of_flats', 'TotalNumberofFlats'],
] as const;

/** How much the property will discharge, and its documents. */
export class NewConnectionSewageCalculateDischargeFlow extends DocumentsStep<Entries, typeof start> {
  state = { ...start, pendingAppArrayOfAttachments: [workCompletionSlot()] };

  readonly wizard = sewageConnection;
  readonly fileRules = { isComingFromGC: true };
  readonly remarks = 'none';
  /**
   * `flowFor` and `expectedDischargeFlow` have to be kept together. Without the first, a good flow
   * would no longer be shown; without the second, an empty flow would pass for calculated and not
   * be asked for again.
   */
  readonly kept = keepIn(newConnectionSewageCalculate, {
    texts: {
      totalNoOfBuildings: ['totalNumberOfBuilding', 'TotalNumberofBuildings'],
      totalResidents: ['totalNumberOfResidents', 'TotalNumberofResidents'],
      totalFlats: ['totalNumberOfFlats', 'TotalNumberofFlats'],
      pendingAppComment: ['prendingAppComments'],
    },
    values: ['flowFor', 'expectedDischargeFlow', 'waterSources', 'pendingAppArrayOfAttachments'],
    slots: 'arrayOfAttachments',
  });

  /**
   * Fields are initialised in the order they are declared, so this one must stay above `sources`,
   * which reads it. A disconnection gets no water sources, and other types get the first three
   * rows at most.
   */
  private readonly discharges = this.request.entries.serviceTypeCode !== DISCONNECTION;
  private readonly sources = this.discharges ? (this.request.lists['Water Source'] ?? []).slice(0, 3) : [];

  /**
   * Set while a calculation is under way, with the numbers it is for.
   */
  private calculation?: { figures: string; result: Promise<CallResult> };
  private isSubmitting = false;

  /**
   * Joins the saved numbers just as `figures` joins the fields, so an untouched edit shows its
   * saved flow without a new call.
   */
  _setAlreadySavedValuesForEditMode(saved: SavedRequest) {
    this.setState({
      flowFor: numbers.map(([, , , inSaved]) => textOf(saved[inSaved])).join(' '),
      expectedDischargeFlow: textOf(saved.AssumedTotalWastewaterDisposed),
      waterSources: savedTicks(saved.WaterSource),
    });
  }

  /**
   * The space keeps the numbers apart: 1, 12, 3 gives "1 12 3" and 11, 2, 3 gives "11 2 3", where
   * plain joining would give 1123 for both.
   */
  private get figures() {
    return numbers.map(([name]) => this.state[name]).join(' ');
  }

  private numberChecks() {
    const { state, fields, request } = this;
    return numbers.map(([name, , missing, inSaved]): Check => {
      const figure = state[name];
      return [isBlank(figure) || isMistyped(figure, request.saved[inSaved]), Strings[missing], fields[name]];
    });
  }

  /**
   * True only when the numbers pass their checks and the flow belongs to others. With 2, 10 and 4
   * in the fields and "2 10 3" in `flowFor` it is missing; with a field left blank it is not,
   * since nothing can be calculated yet.
   */
  private get isFlowMissing() {
    return !firstFault(this.numberChecks()) && this.figures !== this.state.flowFor;
  }

  /** That of other numbers is none. */
  private get flow() {
    // Changing a number hides the flow at once, and typing the old number back shows it again
    // without a call.
    return this.figures === this.state.flowFor ? this.state.expectedDischargeFlow : '';
  }

  _onCheckRsidentsAndFlatsFilled = async () => {
    // A field also loses the focus to the dialog that tells of a failed calculation.
    if (!this.isFlowMissing || this.state.isErrorDialogVisible) return;
    const result = await this.calculateFlow();
    // `isSubmitting` is read after the wait, because the button may have been pressed meanwhile.
    // The request then goes out despite the failure, and a dialog would only get in its way.
    const hasFailed = result === 'refused' || result === 'failed' || result === 'expired';
    if (hasFailed && !this.isSubmitting) this._showErrorDialog(false);
  };

  /** Joins the calculation of the same numbers that is under way. */
  private async calculateFlow() {
    const { figures } = this;
    // Numbers that differ from those under way start a call of their own and take over the field.
    if (this.calculation?.figures !== figures) this.calculation = { figures, result: this._apiCallCalculate(figures) };
    const { calculation } = this;
    const result = await calculation.result;
    // Clears only its own calculation, since one for newer numbers may have taken the place during
    // the wait. Clearing also lets a failed calculation of the same numbers be tried again.
    if (this.calculation === calculation) this.calculation = undefined;
    return result;
  }

  /**
   * Runs in the same turn as the reading of `figures`, so the numbers sent are those that
   * `flowFor` names. Failures are kept quiet here because the callers decide whether to tell of
   * them.
   */
  private _apiCallCalculate(flowFor: string) {
    const { totalNoOfBuildings, totalResidents, totalFlats } = this.state;
    return this.callServer({
      operation: 'CALCULATE_EXPECTED_DISCHARGE_FLOW',
      form: new Form()
        .text('NumberOfResidents', totalResidents)
        .text('NumberOfFlats', totalFlats)
        .text('NumberOfBuildings', totalNoOfBuildings),
      latest: 'flow',
      offline: 'silent',
      failures: 'quiet',
      expired: 'silent',
      // Stores the numbers from the start of the call, not those in the fields now, so a late
      // answer is never shown for numbers typed since.
      onSuccess: (data) => this.setState({ flowFor, expectedDischargeFlow: textOf(data?.ExpectedDischargeFlow) }),
    });
  }

  isReadOnly() {
    return !allows(this.request, 'documents');
  }

  /**
   * A disconnection, or a status that keeps the discharge closed, is checked for its documents
   * alone. Otherwise the faults are listed in the order of the screen: numbers, water source,
   * documents.
   */
  checks(): Check[] {
    const { state, fields, sources } = this;
    if (!this.discharges || !allows(this.request, 'discharge')) return super.checks();
    const lacksSource = sources.length > 0 && !tickedRows(sources, state.waterSources).length;
    return [
      ...this.numberChecks(),
      [lacksSource, Strings.err_msg_select_water_source, fields.waterSources],
      ...super.checks(),
    ];
  }

  /**
   * Takes the flow from `this.flow` rather than from the state, so one calculated for other
   * numbers goes out empty.
   */
  entries() {
    const { totalNoOfBuildings, totalResidents, totalFlats, waterSources, pendingAppComment } = this.state;
    return this.enter({
      totalNoOfBuildings,
      totalResidents,
      totalFlats,
      expectedDischargeFlow: this.flow,
      // Saved ones outlast their list.
      waterSources: this.sources.length
        ? tickedRows(this.sources, waterSources)
        : waterSources.map((Code) => ({ Code })),
      pendingAppComment,
      pendingArrayAttachments: this.state.pendingAppArrayOfAttachments,
    });
  }

  /**
   * The order decides: payment comes before work completion, and only then is a missing flow
   * calculated. For work completion nothing is sent here; that waits for the dialog's yes.
   */
  goOn() {
    if (allows(this.request, 'payment')) this.pay();
    else if (allows(this.request, 'workCompletion')) this.setState({ isCompletionDialogVisible: true });
    else if (this.discharges && this.isFlowMissing) this.calculateAndSend();
    else this.send();
  }

  /** On a phone, a tap on the button takes the focus from no field. A flow that can't be calculated goes out empty. */
  private async calculateAndSend() {
    this.isSubmitting = true;
    const result = await this.calculateFlow();
    // The answer reaches the state through `setState`, which may not have taken effect yet.
    // Sending right away could still read the old flow.
    await this.drawn();
    this.isSubmitting = false;
    // When another calculation has replaced this one, nothing is sent, as the result belongs to
    // numbers that no longer hold.
    if (result !== 'replaced') this.send();
  }

  submitText() {
    return allows(this.request, 'payment') ? Strings.pay_now : Strings.submit;
  }

  renderContent() {
    return (
      <>
        {this.discharges && this.renderDischarge()}
        <Section title={Strings.upload_documents}>{this.renderDocuments()}</Section>
      </>
    );
  }

  private renderDischarge() {
    const isOpen = allows(this.request, 'discharge');
    return (
      <>
        <Section>
          {numbers.map(([name, label]) => (
            <LabeledTextInput
              key={name}
              placeholder={Strings[label]}
              isMandatory
              keyboardType="numeric"
              maxLength={60}
              editable={isOpen}
              onUnFocus={this._onCheckRsidentsAndFlatsFilled}
              {...this.input(name)}
            />
          ))}
          <LabeledTextInput
            placeholder={Strings.assumed_total_wastewater_disposed}
            editable={false}
            value={this.flow}
          />
        </Section>
        {this.sources.length > 0 && (
          <Section title={Strings.for_request_wastewater_connection}>
            <TickList
              field={this.fields.waterSources}
              label={Strings.water_source}
              rows={this.sources}
              locked={!isOpen}
              value={this.state.waterSources}
              onChange={(waterSources) => this.setState({ waterSources })}
            />
          </Section>
        )}
      </>
    );
  }

  renderDialogs() {
    if (!allows(this.request, 'workCompletion')) return null;
    const close = () => this.setState({ isCompletionDialogVisible: false });
    return (
      <PendingApplicantSubmissionDialog
        screen={this}
        isVisible={this.state.isCompletionDialogVisible}
        arrayAttachments={this.state.pendingAppArrayOfAttachments}
        onAttachmentsChange={(pendingAppArrayOfAttachments) => this.setState({ pendingAppArrayOfAttachments })}
        comments={this.state.pendingAppComment}
        onCommentsChange={(pendingAppComment) => this.setState({ pendingAppComment })}
        onCancelClick={close}
        onYesClick={() => {
          // Closing changes the flag alone. The comment and attachments stay in the state, where
          // they are again if the dialog has to be opened once more.
          close();
          this._apiCallSubmitNewDetails();
        }}
      />
    );
  }
}
