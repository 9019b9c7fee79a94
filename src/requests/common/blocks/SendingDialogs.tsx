import { UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { otpContact, submissionOf } from '@/requests/common/submission';
import type { Wizard, WizardRequest } from '@/requests/common/wizard';
import { ContactConfirmDialog } from '@/ui/components/dialogs/ContactConfirmDialog';
import { RequestTakenDialog } from '@/ui/components/dialogs/RequestTakenDialog';

export type SendingStage = 'contact' | 'accepted';

type Props<Entries> = {
  stage?: SendingStage;
  wizard: Wizard<Entries>;
  request: WizardRequest<Entries>;
  requestNo: string;
  onCancel: () => void;
  onContactConfirmed: () => void;
  onDone: () => void;
};

/** What a request meets on its way out. */
export function SendingDialogs<Entries>({ stage, wizard, request, requestNo, ...events }: Props<Entries>) {
  const { address, isEmail } = otpContact(wizard, request);
  return (
    <>
      <ContactConfirmDialog
        isVisible={stage === 'contact'}
        isEmailInput={isEmail}
        titleMsg={isEmail ? Strings.pls_confirm_email : Strings.please_confirm_your_gsm_number}
        numberOrEmail={isEmail ? address : UserManager.getMobileNumberWithoutCountryCode(address)}
        onCancelClick={events.onCancel}
        onYesClick={events.onContactConfirmed}
      />
      <RequestTakenDialog
        isVisible={stage === 'accepted'}
        successMsg={Strings[submissionOf(wizard, request).successMsg]}
        requestNoTitle={wizard.requestNoTitle && Strings[wizard.requestNoTitle]}
        requestNo={requestNo}
        onOkClick={events.onDone}
      />
    </>
  );
}
