import formatDate, { formatTimeByOffset, readDate, SERVER_DATE_FORMAT } from '../../app/DateFormatter';
import { Strings } from '../../app/Strings';
import type { Check } from '../../ui/checks';
import { detailValue, type Detail } from './Details';
import { DetailsStep } from './DetailsStep';
import { abovePreviousCheck, figureChecks, type Reading } from './fields/reading';
import { ReadingFields } from './fields/ReadingFields';
import type { Row } from './wizard';
import { stepState } from './WizardStep';

const previousReading: Detail = ['previous_meter_reading', 'latestMeterRead', 'LastMeterReading'];

/** The meter with its last reading, as these steps show them. */
export const meterDetails: Detail[] = [
  ['meter_number', 'meterNumber', 'MeterNumber'],
  previousReading,
  [
    'previous_meter_date',
    ({ latestReadDateTime }) => formatTimeByOffset(latestReadDateTime),
    ({ PreviousMeterReadingDate }) => formatTimeByOffset(PreviousMeterReadingDate),
  ],
  ['previous_meter_reading_type', 'readType', 'LastReadingType'],
];

const readingStepState = { ...stepState, currentReading: '' };

export type ReadingEntries = { CurrentReading: string; CurrentReadingDate: string };

/** Asks for the current reading of the meter. */
export abstract class ReadingStep<Entries extends ReadingEntries> extends DetailsStep<
  Entries,
  typeof readingStepState
> {
  state = readingStepState;

  /** Its day is today, or the one that a saved request names. */
  get reading(): Reading {
    const { task, saved } = this.request;
    return { figure: this.state.currentReading, date: task ? readDate(saved.CurrentReadingDate) : new Date() };
  }

  checks(): Check[] {
    const { reading, request } = this;
    return [
      ...figureChecks(reading, { missing: 'err_msg_enter_current_reading' }),
      abovePreviousCheck(reading, detailValue(request, previousReading)),
    ];
  }

  protected kitEntries(): Row {
    const { figure, date } = this.reading;
    return { CurrentReading: figure, CurrentReadingDate: formatDate(date, SERVER_DATE_FORMAT) };
  }

  renderInputs() {
    return (
      <ReadingFields
        value={this.reading}
        dateLabel={Strings.current_reading_date}
        onChange={({ figure }) => this.setState({ currentReading: figure })}
      />
    );
  }
}
