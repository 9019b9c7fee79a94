import { keepIn } from '@/requests/common/keepIn';
import { DocumentsStep } from '@/requests/common/steps/DocumentsStep';

import { centralLab, type Entries } from './entries';
import { stateOf } from './states';
import { acceptedNumber } from './submissions';
import { laboratory } from './wizard';

/** Takes the evidence of a payment, or shows a company its purchase orders and sends its chain of custody. */
export class CentralLabProofOfPaymentScreen extends DocumentsStep<Entries> {
  readonly wizard = laboratory;
  readonly disclaimer = 'none';
  readonly kept = keepIn(centralLab, { slots: 'arrayAttachments' });
  readonly fileRules = { isAllowFourMbDoc: true, isComingFromGC: true };
  readonly remarks = 'none';

  isReadOnly() {
    return stateOf(this.request).form === 'custody';
  }

  _onAccepted(reply: unknown) {
    super._onAccepted(acceptedNumber(this.request, reply));
  }
}
