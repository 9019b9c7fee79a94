import { keepIn } from '../../common/keepIn';
import { meterDetails, ReadingStep } from '../../common/ReadingStep';
import { permanentDisconnection, permanentWaterDisconnectionData, type Entries } from './wizard';

export class PermanentWaterDisconnectionMeterDetailsScreen extends ReadingStep<Entries> {
  readonly wizard = permanentDisconnection;
  readonly details = meterDetails;
  readonly kept = keepIn(permanentWaterDisconnectionData, {
    texts: { currentReading: ['currentMeterRead', 'CurrentReading'] },
  });
}
