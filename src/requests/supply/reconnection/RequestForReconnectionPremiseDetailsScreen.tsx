import { formatTimeByOffset } from '../../../app/DateFormatter';
import type { Detail } from '../../common/Details';
import { DetailsStep } from '../../common/DetailsStep';
import { previousReadingType } from '../../common/meterDetails';
import { premise } from '../../common/premise';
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
