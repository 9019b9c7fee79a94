import { Strings } from '@/app/texts/Strings';
import { SuccessDialog } from '@/ui/components/dialogs/SuccessDialog';

type Props = {
  isVisible: boolean;
  successMsg: string;
  requestNoTitle: string;
  requestNo: string;
  onOkClick: () => void;
};

/** Thanks the customer, with the number under which the server took what was sent. */
export const RequestTakenDialog = (props: Props) => (
  <SuccessDialog {...props} topTitle={Strings.thank_you.toUpperCase()} showRequestNoBox />
);
