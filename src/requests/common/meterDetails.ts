import { formatTimeByOffset, readDate } from '../../app/DateFormatter';
import type { Detail } from './Details';
import type { WizardRequest } from './wizard';

export const previousReading: Detail = ['previous_meter_reading', 'latestMeterRead', 'LastMeterReading'];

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

/** Of a reading whose day can't be chosen: today, or the one that a saved request names. */
export const fixedReadingDay = ({ task, saved }: WizardRequest) =>
  task ? readDate(saved.CurrentReadingDate) : new Date();
