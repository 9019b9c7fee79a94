import { AttachmentsTemps } from '../../../app/AttachmentsTemps';
import { DocumentsStep } from '../../common/DocumentsStep';
import { permanentDisconnection } from './wizard';

export class PermanentWaterDisconnectionAttachmentsScreen extends DocumentsStep {
  readonly wizard = permanentDisconnection;
  readonly step = 4;
  readonly section = AttachmentsTemps.meterReplacementAttachmentScreen;
}
