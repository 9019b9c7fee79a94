import dayjs from 'dayjs';

import { readDate } from '@/app/helpers/DateFormatter';
import { textOf } from '@/app/helpers/JsonHelpers';
import type { SavedRequest } from '@/app/replies/savedRequest';
import { Strings } from '@/app/texts/Strings';
import type { Detail } from '@/requests/common/blocks/Details';
import { readingDayCheck, readingFields, type Reading } from '@/requests/common/fields/reading';
import { previousReadingDay } from '@/requests/common/meterDetails';
import { premise } from '@/requests/common/premise';
import type { WizardRequest } from '@/requests/common/wizard';
import type { Check } from '@/ui/forms/checks';

export const previousReading: Detail = ['previous_meter_reading', 'latestMeterRead', 'PreviousMeterReading'];

export const meterDetails = [premise.meterNumber, previousReading, previousReadingDay('previous_meter_reading_date')];

export const previousReadingDate = ({ task, customer, saved }: WizardRequest) =>
  readDate(task ? saved.PreviousMeterReadingDate : customer.latestReadDateTime);

export const savedReading = (saved: SavedRequest): Reading => ({
  figure: textOf(saved.CurrentMeterReading),
  saved: textOf(saved.CurrentMeterReading),
  date: readDate(saved.CurrentMeterReadingDate),
});

/** The day may be left open. One that is named lies after the previous reading, and not after today. */
export function dayChecks(reading: Reading, previous?: Date): Check[] {
  if (!reading.date) return [];
  return [
    [
      !!previous && !dayjs(reading.date).isAfter(previous, 'day'),
      Strings.current_meter_reading_date_should_not_be_less_than_previous_reading,
      readingFields.date,
    ],
    readingDayCheck(reading),
  ];
}
