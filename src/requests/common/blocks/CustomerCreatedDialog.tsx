import { Strings } from '@/app/texts/Strings';
import { SuccessDialog } from '@/ui/components/dialogs/SuccessDialog';

type Props = { isVisible: boolean; topTitle?: string; registrationId: string; onOkClick: () => void };

/** Tells a new customer of the ERP their number. */
export const CustomerCreatedDialog = ({ registrationId, ...dialog }: Props) => (
  <SuccessDialog
    topTitle={Strings.thank_you.toUpperCase()}
    {...dialog}
    successMsg={Strings.user_registered_success_alert}
    showRequestNoBox
    requestNoTitle={Strings.your_registration_number_is}
    requestNo={registrationId}
  />
);
