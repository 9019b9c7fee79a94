import { keepIn } from '@/requests/common/keepIn';
import { DocumentsStep } from '@/requests/common/steps/DocumentsStep';

import { complaintAboutDisconnection, disconnectionComplaint, type Entries } from './wizard';

export class ComplaintAboutDisconnectionAttachmentScreen extends DocumentsStep<Entries> {
  readonly wizard = disconnectionComplaint;
  readonly kept = keepIn(complaintAboutDisconnection, {
    texts: { remarks: ['remarks', 'Remarks'] },
    savedFirst: true,
    slots: 'arrayOfAttachments',
  });
}
