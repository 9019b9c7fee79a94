import {
  DISPLAY_DATE_FORMAT,
  convertDateFromSpecificFormat,
  formatTimeByOffset,
  getTodayDate,
  SERVER_DATE_FORMAT,
} from '../../app/DateFormatter';
import { Strings } from '../../app/Strings';
import { LabeledTextInput } from '../../ui/components/fields/LabeledTextInput';
import { dialogState } from '../../ui/Screen';
import { detailValue, type Detail } from './Details';
import { DetailsStep } from './DetailsStep';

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

/** Asks for the current reading of the meter. */
export abstract class ReadingStep extends DetailsStep {
  state = { ...dialogState, currentReading: '' };

  /** Of the current reading: today, or the day that a saved request names. */
  get readingDate(): string {
    const { task, saved } = this.request;
    return task ? formatTimeByOffset(saved.CurrentReadingDate, SERVER_DATE_FORMAT) : getTodayDate(SERVER_DATE_FORMAT);
  }

  fault() {
    const { currentReading } = this.state;
    if (!currentReading.trim()) return Strings.err_msg_enter_current_reading;
    if (currentReading === '0' || currentReading.includes('-'))
      return Strings.err_msg_enter_Valid_current_meter_reading;
    if (Number(currentReading) <= Number(detailValue(this.request, previousReading)))
      return Strings.current_meter_reading_should_not_be_less_than_previous;
  }

  entries() {
    return { CurrentReading: this.state.currentReading, CurrentReadingDate: this.readingDate };
  }

  renderInputs() {
    return (
      <>
        <LabeledTextInput
          placeholder={Strings.current_meter_reading}
          isMandatory
          value={this.state.currentReading}
          keyboardType="numeric"
          maxLength={10}
          onTextChange={(currentReading) => this.setState({ currentReading })}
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
