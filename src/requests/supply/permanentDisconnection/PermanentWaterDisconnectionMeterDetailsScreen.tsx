import { AttachmentsTemps } from '../../../app/AttachmentsTemps';
import { meterDetails, ReadingStep } from '../../common/ReadingStep';
import type { Texts } from '../../common/WizardStep';
import { permanentDisconnection } from './wizard';

export class PermanentWaterDisconnectionMeterDetailsScreen extends ReadingStep {
  readonly wizard = permanentDisconnection;
  readonly step = 3;
  readonly details = meterDetails;
  readonly section = AttachmentsTemps.permanentWaterDisconnectionData;
  readonly texts: Texts = { currentReading: ['currentMeterRead', 'CurrentReading'] };
}
