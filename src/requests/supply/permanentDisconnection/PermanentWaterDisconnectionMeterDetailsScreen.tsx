import { keepIn } from '../../common/keepIn';
import { previousReading, previousReadingDay, previousReadingType } from '../../common/meterDetails';
import { premise } from '../../common/premise';
import { ReadingStep } from '../../common/ReadingStep';
import { permanentDisconnection, permanentWaterDisconnectionData, type Entries } from './wizard';

export class PermanentWaterDisconnectionMeterDetailsScreen extends ReadingStep<Entries> {
  readonly wizard = permanentDisconnection;
  readonly details = [
    premise.meterNumber,
    previousReading,
    previousReadingDay('previous_meter_date'),
    previousReadingType,
  ];
  readonly kept = keepIn(permanentWaterDisconnectionData, {
    texts: { currentReading: ['currentMeterRead', 'CurrentReading'] },
  });
}
