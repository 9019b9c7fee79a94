import { Strings } from '@/app/texts/Strings';
import { keepIn } from '@/requests/common/keepIn';
import { DocumentsStep } from '@/requests/common/steps/DocumentsStep';

import { additionalConnection, isChildFeeDue, newAdditionalWaterConnectionsAttachment, type Entries } from './wizard';

export class NewAdditionalWaterConnectionAttachmentsScreen extends DocumentsStep<Entries> {
  readonly wizard = additionalConnection;
  readonly disclaimer = 'none';
  readonly kept = keepIn(newAdditionalWaterConnectionsAttachment, { slots: 'arrayAttachments' });
  readonly remarks = 'none';

  isReadOnly() {
    return isChildFeeDue(this.request);
  }

  goOn() {
    if (this.isReadOnly()) this.pay();
    else this.send();
  }

  submitText() {
    if (this.isReadOnly()) return Strings.pay_now;
    return this.request.task ? Strings.update : Strings.submit;
  }
}
