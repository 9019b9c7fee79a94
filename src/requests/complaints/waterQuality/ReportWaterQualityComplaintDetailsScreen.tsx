/*
 * Takes the complaint type, free-text answers, two yes/no questions and optional attachments of a
 * water quality complaint. The answers sit in one `answers` object in state: the fields read from
 * it and write back through `answer`, and `entries` hands the whole object over. `kept` ties the
 * answers and the attachment slots to the `reportWaterQuality` section.
 */
import { Strings } from '@/app/texts/Strings';
import { keepIn } from '@/requests/common/keepIn';
import { DocumentsStep, documentsStepState } from '@/requests/common/steps/DocumentsStep';
import { complaintTypeCheck, ComplaintTypeField } from '@/requests/complaints/ComplaintTypeField';
import { Section } from '@/ui/components/content/Section';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import type { FileRules } from '@/ui/forms/fileRules';

import { ToggleQuestion } from './ToggleQuestion';
import { noAnswers, reportWaterQuality, waterQuality, type Answers, type Entries } from './wizard';

/**
 * Picks the names whose answer is a string, so `text('isTankChecked')` does not compile. The
 * toggles go through `answer` directly.
 */
type TextAnswer = { [Name in keyof Answers]: Answers[Name] extends string ? Name : never }[keyof Answers];

const longText = { isMultiline: true, lines: 3, maxLength: 200 };

const start = { ...documentsStepState, answers: noAnswers };

/** What is wrong with the water, and what the laboratory needs to know besides. */
export class ReportWaterQualityComplaintDetailsScreen extends DocumentsStep<Entries, typeof start> {
  state = start;

  readonly wizard = waterQuality;
  readonly remarks = 'none';
  readonly fileRules: FileRules = { isComingFromGC: true };
  readonly kept = keepIn(reportWaterQuality, { values: ['answers'], slots: 'arrayOfAttachments' });

  /**
   * React merges state at the top level only, so the old answers are spread in first; setting `{
   * answers: change }` would drop the rest. The updater form lets two changes made before the next
   * render both survive.
   */
  private answer(change: Partial<Answers>) {
    this.setState(({ answers }) => ({ answers: { ...answers, ...change } }));
  }

  /**
   * Gives an input its value and its change handler from one name: `text('sampleSources')` reads
   * that answer and writes `{ sampleSources: text }`.
   */
  private text(name: TextAnswer) {
    return { value: this.state.answers[name], onTextChange: (text: string) => this.answer({ [name]: text }) };
  }

  /**
   * The complaint type is the one answer put up for a check. The texts may stay empty, and the
   * toggles start at false, which counts as No.
   */
  checks() {
    return [complaintTypeCheck(this.state.answers.complaintType)];
  }

  entries() {
    return this.enter({ answers: this.state.answers });
  }

  /**
   * The toggle and its comment are separate answers. The comment is offered for Yes and No alike,
   * and switching the toggle leaves its text as it was.
   */
  private _renderQuestion(
    question: string,
    name: 'isTankChecked' | 'isUsedContinuously',
    comment: TextAnswer,
    hint: string,
  ) {
    return (
      <Section>
        <ToggleQuestion
          question={question}
          value={this.state.answers[name]}
          onChange={(isYes) => this.answer({ [name]: isYes })}
        />
        <LabeledTextInput
          {...this.text(comment)}
          {...longText}
          placeholder={Strings.comments}
          differentHintPlaceholder={hint}
          accessibilityLabel={`${Strings.comments}: ${question}`}
        />
      </Section>
    );
  }

  renderContent() {
    return (
      <>
        <Section>
          <ComplaintTypeField
            request={this.request}
            value={this.state.answers.complaintType}
            onChange={(complaintType) => this.answer({ complaintType })}
          />
          <LabeledTextInput {...this.text('sampleSources')} placeholder={Strings.sample_sources} maxLength={60} />
          <LabeledTextInput {...this.text('durationOfIssue')} placeholder={Strings.duration_of_issue} maxLength={60} />
          <LabeledTextInput {...this.text('otherDetails')} {...longText} placeholder={Strings.other_details} />
        </Section>
        {this._renderQuestion(
          Strings.is_home_tank_hygiene,
          'isTankChecked',
          'checkedTankIsHygine',
          Strings.enter_comment_if_checked_tank_hygine,
        )}
        {this._renderQuestion(
          Strings.is_water_used_continuously_or_stopped,
          'isUsedContinuously',
          'commentIfWaterUsedCont',
          Strings.enter_comment_if_water_used_continuesly_or_stopped,
        )}
        <Section>
          <LabeledTextInput
            {...this.text('materialName')}
            {...longText}
            placeholder={Strings.what_are_the_material_for_internal_connection}
            differentHintPlaceholder={Strings.enter_material_name}
          />
        </Section>
        <Section>{this.renderDocuments()}</Section>
      </>
    );
  }
}
