import { keepIn } from '@/requests/common/keepIn';
import { DocumentsStep, type DocumentsStepState } from '@/requests/common/steps/DocumentsStep';

import type { Entries } from './entries';
import { NewConnectionDataStore } from './NewConnectionDataStore';
import { connectionWizard, type StepParams } from './wizard';

export class NewConnectionsAttachmentScreen extends DocumentsStep<Entries, DocumentsStepState, StepParams> {
  readonly wizard = connectionWizard(this.params);
  readonly kept = keepIn(NewConnectionDataStore.newConnectionAttachmentsScreen, { slots: 'arrayAttachmentsss' });
  readonly remarks = 'none';
}
