import { formatTimeByOffset } from '@/app/helpers/DateFormatter';
import type { TextKey } from '@/app/texts/Strings';

import type { Detail } from './blocks/Details';

export const previousReading: Detail = ['previous_meter_reading', 'latestMeterRead', 'LastMeterReading'];

export const previousReadingDay = (label: TextKey): Detail => [
  label,
  ({ latestReadDateTime }) => formatTimeByOffset(latestReadDateTime),
  ({ PreviousMeterReadingDate }) => formatTimeByOffset(PreviousMeterReadingDate),
];

export const previousReadingType: Detail = ['previous_meter_reading_type', 'readType', 'LastReadingType'];
