/*
 * Turns a typed meter figure and a fixed date into two entries of the request. The getter
 * `reading` joins the typed figure, the saved one and the date. Checks, entries and input fields
 * all take their values from it, so what is shown, checked and sent is the same.
 */
import formatDate, { readDate, SERVER_DATE_FORMAT } from '@/app/helpers/DateFormatter';
import { textOf } from '@/app/helpers/JsonHelpers';
import { Strings } from '@/app/texts/Strings';
import { detailValue } from '@/requests/common/blocks/Details';
import { abovePreviousCheck, figureChecks, type Reading } from '@/requests/common/fields/reading';
import { ReadingFields } from '@/requests/common/fields/ReadingFields';
import { previousReading } from '@/requests/common/meterDetails';
import type { Values } from '@/requests/common/wizard';
import type { Check } from '@/ui/forms/checks';

import { DetailsStep } from './DetailsStep';
import { stepState } from './WizardStep';

const start = { ...stepState, currentReading: '' };

export type ReadingEntries = { CurrentReading: string; CurrentReadingDate: string };

/**
 * Asks what the meter shows. The day can't be chosen: it is the one on which this step was opened, or that of a saved
 * request.
 */
export abstract class ReadingStep<Entries extends ReadingEntries> extends DetailsStep<Entries, typeof start> {
  state = start;

  /**
   * Set once for each instance: a step left open past midnight still sends the day on which it was
   * opened.
   */
  private readonly openedOn = new Date();

  /**
   * The task decides the date, so a corrected figure in a request that was sent back keeps its
   * saved date.
   */
  get reading(): Reading {
    const { task, saved } = this.request;
    return {
      figure: this.state.currentReading,
      saved: textOf(saved.CurrentReading),
      date: task ? readDate(saved.CurrentReadingDate) : this.openedOn,
    };
  }

  /**
   * A missing figure is told before the comparison with the previous reading.
   */
  checks(): Check[] {
    return [
      ...figureChecks(this.reading, { missing: 'err_msg_enter_current_reading' }),
      abovePreviousCheck(this.reading, detailValue(this.request, previousReading)),
    ];
  }

  protected kitEntries(): Values {
    const { figure, date } = this.reading;
    return { CurrentReading: figure, CurrentReadingDate: formatDate(date, SERVER_DATE_FORMAT) };
  }

  /** What `ReadingFields` needs. */
  get readingInput() {
    // Only the figure is taken back; a date in the changed reading is ignored.
    return { value: this.reading, onChange: ({ figure }: Reading) => this.setState({ currentReading: figure }) };
  }

  renderInputs() {
    return <ReadingFields {...this.readingInput} dateLabel={Strings.current_reading_date} />;
  }
}
