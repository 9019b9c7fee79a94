/*
 * Collects the documents that close a high bill complaint and ties them to the wizard's stored
 * attachments. When the request waits at a leak status, it swaps the usual buttons for the
 * follow-up ones and adds a check that fails for as long as that status lasts.
 */
import { Strings } from '@/app/texts/Strings';
import { keepIn } from '@/requests/common/keepIn';
import { DocumentsStep } from '@/requests/common/steps/DocumentsStep';
import type { Check } from '@/ui/forms/checks';

import { isLeakFollowUp } from './complaint';
import { FollowUpButtons } from './FollowUpButtons';
import { highBill, highBillAttachmentsScreen, type Entries } from './wizard';

export class HighBillComplaintsAttachmentScreen extends DocumentsStep<Entries> {
  readonly wizard = highBill;
  readonly disclaimer = 'last';
  readonly kept = keepIn(highBillAttachmentsScreen, { slots: 'arrayAttachments' });
  readonly fileRules = { isAllowFiveMbDoc: true };
  readonly remarks = 'none';

  /** A question about a leak is answered by its report, never from here. */
  checks(): Check[] {
    // A check is a condition that is true when something is wrong, followed by its message, so a
    // leak status alone is enough to fail here, even with each document in place.
    return [...super.checks(), [isLeakFollowUp(this.request), Strings.err_msg_upload_leakage]];
  }

  renderButtons() {
    return isLeakFollowUp(this.request) ? <FollowUpButtons step={this} /> : super.renderButtons();
  }
}
