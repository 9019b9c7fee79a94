import { formatTimeByOffset } from '@/app/helpers/DateFormatter';
import type { Detail } from '@/requests/common/blocks/Details';
import { previousReadingType } from '@/requests/common/meterDetails';
import { premise } from '@/requests/common/premise';
import { DetailsStep } from '@/requests/common/steps/DetailsStep';

import { reconnection, type Entries } from './wizard';

const readingDay = (record: { PreviousMeterReadingDate?: string }) =>
  formatTimeByOffset(record.PreviousMeterReadingDate);

export class RequestForReconnectionPremiseDetailsScreen extends DetailsStep<Entries> {
  readonly wizard = reconnection;

  readonly details: Detail[] = [
    premise.governorate,
    premise.wilayat,
    premise.area,
    premise.savedPlotNumber,
    premise.wayNumber,
    premise.savedPlotArea,
    ['previous_meter_reading', 'latestMeterRead', 'PreviousMeterReading'],
    ['previous_meter_reading_date', readingDay, readingDay],
    previousReadingType,
    premise.meterNumber,
  ];
}
