import { Strings } from '../../../app/Strings';
import type { Check } from '../../../ui/checks';
import { Disclaimer } from '../../common/Disclaimer';
import { DocumentsStep } from '../../common/DocumentsStep';
import { keepIn } from '../../common/keepIn';
import { isLeakFollowUp } from './complaint';
import { FollowUpButtons } from './FollowUpButtons';
import { highBill, highBillAttachmentsScreen, type Entries } from './wizard';

export class HighBillComplaintsAttachmentScreen extends DocumentsStep<Entries> {
  readonly wizard = highBill;
  readonly kept = keepIn(highBillAttachmentsScreen, { slots: 'arrayAttachments' });
  readonly fileRules = { isAllowFiveMbDoc: true };
  readonly remarks = 'none';

  /** A question about a leak is answered by its report, never from here. */
  checks(): Check[] {
    return [...super.checks(), [isLeakFollowUp(this.request), Strings.err_msg_upload_leakage]];
  }

  renderDisclaimer() {
    return <Disclaimer row={this.request.lists.Disclimer?.at(-1)} />;
  }

  renderButtons() {
    return isLeakFollowUp(this.request) ? <FollowUpButtons step={this} /> : super.renderButtons();
  }
}
