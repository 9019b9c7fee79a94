import {
  DISPLAY_DATE_FORMAT,
  convertDateFromSpecificFormat,
  formatTimeByOffset,
  getTodayDate,
  SERVER_DATE_FORMAT,
} from '../../app/DateFormatter';
import { Strings } from '../../app/Strings';
import { isBlank, type Check } from '../../ui/checks';
import { LabeledTextInput } from '../../ui/components/fields/LabeledTextInput';
import { detailValue, type Detail } from './Details';
import { DetailsStep } from './DetailsStep';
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

  /** Of the current reading: today, or the day that a saved request names. */
  get readingDate(): string {
    const { task, saved } = this.request;
    return task ? formatTimeByOffset(saved.CurrentReadingDate, SERVER_DATE_FORMAT) : getTodayDate(SERVER_DATE_FORMAT);
  }

  checks(): Check[] {
    const { currentReading } = this.state;
    const field = this.fields.currentReading;
    const isTooLow = Number(currentReading) <= Number(detailValue(this.request, previousReading));
    return [
      [isBlank(currentReading), Strings.err_msg_enter_current_reading, field],
      [
        currentReading === '0' || currentReading.includes('-'),
        Strings.err_msg_enter_Valid_current_meter_reading,
        field,
      ],
      [isTooLow, Strings.current_meter_reading_should_not_be_less_than_previous, field],
    ];
  }

  protected kitEntries(): Row {
    return { CurrentReading: this.state.currentReading, CurrentReadingDate: this.readingDate };
  }

  renderInputs() {
    return (
      <>
        <LabeledTextInput
          placeholder={Strings.current_meter_reading}
          isMandatory
          {...this.input('currentReading')}
          keyboardType="numeric"
          maxLength={10}
        />
        <LabeledTextInput
          placeholder={Strings.current_reading_date}
          value={convertDateFromSpecificFormat(this.readingDate, SERVER_DATE_FORMAT, DISPLAY_DATE_FORMAT)}
          editable={false}
        />
      </>
    );
  }
}
