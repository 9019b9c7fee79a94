import { keepIn } from '@/requests/common/keepIn';
import { DocumentsStep, type DocumentsStepState } from '@/requests/common/steps/DocumentsStep';

import type { Entries } from './entries';
import { NewConnectionDataStore } from './NewConnectionDataStore';
import { connectionWizard } from './wizard';

export class NewConnectionsAttachmentScreen extends DocumentsStep<Entries, DocumentsStepState, { mode: number }> {
  readonly wizard = connectionWizard(this.params);
  readonly kept = keepIn(NewConnectionDataStore.newConnectionAttachmentsScreen, { slots: 'arrayAttachmentsss' });
  readonly remarks = 'none';
}
