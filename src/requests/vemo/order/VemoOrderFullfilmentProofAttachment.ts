import { keepIn } from '@/requests/common/keepIn';
import { DocumentsStep } from '@/requests/common/steps/DocumentsStep';

import type { Entries } from './entries';
import { order, VemoProofOfPaymentAttachment } from './wizard';

/** The receipts of an order that was paid outside the app. */
export class VemoOrderFullfilmentProofAttachment extends DocumentsStep<Entries> {
  readonly wizard = order;
  readonly disclaimer = 'none';
  readonly kept = keepIn(VemoProofOfPaymentAttachment, { slots: 'arrayAttachments' });
  readonly fileRules = { isComingFromGC: true };
  readonly remarks = 'none';

  /** The success names no number. */
  _onAccepted() {
    super._onAccepted(undefined);
  }
}
