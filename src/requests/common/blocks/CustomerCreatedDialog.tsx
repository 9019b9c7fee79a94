import { Strings } from '@/app/texts/Strings';
import { RequestTakenDialog } from '@/ui/components/dialogs/RequestTakenDialog';

type Props = { isVisible: boolean; topTitle?: string; registrationId: string; onOkClick: () => void };

/** Tells a new customer of the ERP their number. */
export const CustomerCreatedDialog = ({ registrationId, ...dialog }: Props) => (
  <RequestTakenDialog
    {...dialog}
    successMsg={Strings.user_registered_success_alert}
    requestNoTitle={Strings.your_registration_number_is}
    requestNo={registrationId}
  />
);
