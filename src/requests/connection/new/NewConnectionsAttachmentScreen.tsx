import { DocumentsStep } from '../../common/DocumentsStep';
import { keepIn } from '../../common/keepIn';
import type { Entries } from './entries';
import { NewConnectionDataStore } from './NewConnectionDataStore';
import { connectionWizard } from './wizard';

export class NewConnectionsAttachmentScreen extends DocumentsStep<Entries> {
  readonly wizard = connectionWizard(this.params);
  readonly kept = keepIn(NewConnectionDataStore.newConnectionAttachmentsScreen, { slots: 'arrayAttachmentsss' });
  readonly remarks = 'none';
}
