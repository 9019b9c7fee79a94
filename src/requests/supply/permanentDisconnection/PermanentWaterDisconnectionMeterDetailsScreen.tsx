import { keepIn } from '@/requests/common/keepIn';
import { previousReading, previousReadingDay, previousReadingType } from '@/requests/common/meterDetails';
import { premise } from '@/requests/common/premise';
import { ReadingStep } from '@/requests/common/steps/ReadingStep';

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
