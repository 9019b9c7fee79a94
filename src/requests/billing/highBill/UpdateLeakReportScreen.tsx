/*
 * Builds the one-step report that answers a question about a leak. The status of the request
 * decides which fields appear, which checks apply and which documents are due, and at an
 * inspection the answer about the leak decides further. Answers live in the state, pass through
 * entries() into the request, and are turned into the server's fields by leakReport. What is
 * hidden stays in the state, so rendering, checking and sending each have to leave it out by the
 * same rules.
 */
import type { AttachmentSlot } from '@/app/device/attachments';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import { Strings } from '@/app/texts/Strings';
import { figureChecks, readingFields } from '@/requests/common/fields/reading';
import { stepState, WizardStep } from '@/requests/common/steps/WizardStep';
import { hasStatus } from '@/requests/common/wizard';
import { AppButton } from '@/ui/components/buttons/AppButton';
import { Section } from '@/ui/components/content/Section';
import { DocumentSlots } from '@/ui/components/documents/DocumentSlots';
import { DateField } from '@/ui/components/fields/DateField';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { RadioQuestion } from '@/ui/components/fields/RadioQuestion';
import { Text } from '@/ui/components/Text';
import type { Check } from '@/ui/forms/checks';
import { sizeNote } from '@/ui/forms/fileRules';
import { CommonStyles } from '@/ui/theme/CommonStyles';

import { FIX, INSPECTION, READING } from './complaint';
import { dueSlots, LEAK_FOUND, leakReport, NO_LEAK, tellsOfFix, type Report } from './leakReport';

/**
 * One object serves as the first state of each instance, so it must be replaced through setState
 * and never changed in place. The attachments' own array comes in with stepState.
 */
const start = {
  ...stepState,
  dateOfInspection: undefined as Date | undefined,
  dateOfFix: undefined as Date | undefined,
  dateOfReading: undefined as Date | undefined,
  leakFound: '',
  figure: '',
};

const dateLabels = {
  dateOfInspection: 'date_of_inspection',
  dateOfFix: 'date_of_fix',
  dateOfReading: 'date_of_reading',
} as const;

/** What the utility asks after a complaint: what an inspection found, what the meter shows, or how the leak was fixed. */
export class UpdateLeakReportScreen extends WizardStep<Report, typeof start> {
  state = start;
  readonly wizard = leakReport;

  private get reading() {
    return { figure: this.state.figure, date: this.state.dateOfReading };
  }

  /**
   * The display and the checks both take their slots from here, so a document that is not on
   * screen cannot hold up the report. At an inspection without a found leak this leaves just the
   * leak report.
   */
  private get dueSlots() {
    return dueSlots(this.state.arrayAttachments, this.completed);
  }

  /** The picker knows only the slots that are shown. */
  _onDocumentPicked(shown: AttachmentSlot[]) {
    // Merges by id instead of storing the shown list as it is. If one slot of four is shown,
    // storing that list would drop the other three together with their files; here the shown slot
    // replaces its namesake and the rest stay as they were.
    this.setState(({ arrayAttachments }) => ({
      arrayAttachments: arrayAttachments.map((slot) => shown.find(({ id }) => id === slot.id) ?? slot),
    }));
  }

  /**
   * A removal also hands over the shown slots in their new form, so the same merge puts the
   * emptied one in place.
   */
  _onDocumentRemoved(shown: AttachmentSlot[]) {
    this._onDocumentPicked(shown);
  }

  /**
   * The checks follow the status. At an inspection the date and the yes or no answer are needed,
   * but a missing date of the fix raises nothing, which matches its optional field on screen. The
   * status has to be one of the three keys, since spreading a missing entry would throw.
   */
  checks(): Check[] {
    const { state, fields } = this;
    const byStatus: Record<string, Check[]> = {
      [INSPECTION]: [
        [!state.dateOfInspection, Strings.please_select_date_of_inspection, fields.dateOfInspection],
        [!state.leakFound, Strings.please_select_if_leakage_found_or_not, fields.leakFound],
      ],
      [FIX]: [[!state.dateOfFix, Strings.err_msg_select_date_of_fix, fields.dateOfFix]],
      [READING]: [
        [!state.dateOfReading, Strings.err_msg_select_reading_date, fields.dateOfReading],
        ...figureChecks(this.reading),
      ],
    };
    return [...byStatus[String(this.request.task?.InternalStatusID)], ...this.documentChecks(undefined, this.dueSlots)];
  }

  /**
   * Hands over the answers whether or not their fields are shown; processData in leakReport picks
   * those that suit the status.
   */
  entries() {
    const { dateOfInspection, leakFound, dateOfFix } = this.state;
    return this.enter({ dateOfInspection, leakFound, dateOfFix, reading: this.reading });
  }

  stepHeader() {
    return {};
  }

  /**
   * The name serves as the key of the field, the label and the state alike, so a new date needs an
   * entry in both start and dateLabels. Today is the latest day offered, as these dates tell of
   * things already done. Spreading the whole state keeps the update typed, which a computed key
   * alone would not.
   */
  _renderDate(name: keyof typeof dateLabels, isMandatory = true) {
    return (
      <DateField
        field={this.fields[name]}
        label={Strings[dateLabels[name]]}
        isMandatory={isMandatory}
        lists="on iOS"
        maximumDate={new Date()}
        value={this.state[name]}
        onSelect={(date) => this.setState((state) => ({ ...state, [name]: date }))}
      />
    );
  }

  /**
   * The date of the fix appears at a fix, where it is mandatory, and at an inspection once the
   * answer is yes, where it is optional. At a reading neither applies, and the meter's date and
   * figure are asked for instead.
   */
  renderContent() {
    const isInspection = hasStatus(this.request, INSPECTION);
    return (
      <Section title={isInspection ? Strings.update_leak_report : undefined}>
        {isInspection && this._renderDate('dateOfInspection')}
        {tellsOfFix(this.completed) && this._renderDate('dateOfFix', !isInspection)}
        {isInspection && (
          <RadioQuestion
            field={this.fields.leakFound}
            label={Strings.leakage_fount}
            isMandatory
            answers={[
              [LEAK_FOUND, Strings.yes],
              [NO_LEAK, Strings.no],
            ]}
            value={this.state.leakFound}
            onChange={(leakFound) => this.setState({ leakFound })}
          />
        )}
        {hasStatus(this.request, READING) && (
          <>
            {this._renderDate('dateOfReading')}
            <LabeledTextInput
              {...this.input('figure')}
              field={readingFields.figure}
              placeholder={Strings.current_meter_reading}
              isMandatory
              keyboardType="numeric"
              maxLength={60}
            />
          </>
        )}
        <Text style={CommonStyles.normalText}>{sizeNote(this.fileRules)}</Text>
        <DocumentSlots {...this.slots} arrayAttachments={this.dueSlots} />
      </Section>
    );
  }

  renderButtons() {
    return (
      <>
        <AppButton isOutlineButton btnText={Strings.previous} btnClickEvent={() => MyNavigation.goBack(this.caller)} />
        <AppButton btnText={Strings.submit} btnClickEvent={() => this._onSubmit()} />
      </>
    );
  }
}
