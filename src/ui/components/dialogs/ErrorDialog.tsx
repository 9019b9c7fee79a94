/*
 * Shows a failure above a single OK button, and leaves hiding to the handler of that button.
 */
import { Strings } from '@/app/texts/Strings';
import { AppButton } from '@/ui/components/buttons/AppButton';
import { colorMainBlue } from '@/ui/theme/Colors';

import { MessageDialog } from './MessageDialog';

type Props = {
  isVisible: boolean;
  /** Tells of the missing connection, whatever `errMsg` says. */
  isNetworkError?: boolean;
  /**
   * When it is missing, MessageDialog leaves the text out and shows the icon and button alone.
   */
  errMsg?: string;
  onOkClick: () => void;
};

export function ErrorDialog({ isVisible, isNetworkError = false, errMsg, onOkClick }: Props) {
  // One flag settles icon, text and weight together: the connection text is semi-bold, `errMsg` is
  // not.
  return (
    <MessageDialog
      isVisible={isVisible}
      icon={isNetworkError ? 'signal-cellular-connected-no-internet-4-bar' : 'error-outline'}
      message={isNetworkError ? Strings.err_msg_connectionError : errMsg}
      isPlain={!isNetworkError}
    >
      <AppButton btnText={Strings.ok} btnClickEvent={onOkClick} backgroundColor={colorMainBlue} marginTop="15rem" />
    </MessageDialog>
  );
}
