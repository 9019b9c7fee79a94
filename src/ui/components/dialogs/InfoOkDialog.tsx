/*
 * Shows a message above one outlined button. Unlike in ErrorDialog, the caller words the button,
 * and the message is semi-bold because `isPlain` is not passed.
 */
import { AppButton } from '@/ui/components/buttons/AppButton';
import { FontSizes } from '@/ui/theme/FontSizes';

import { MessageDialog } from './MessageDialog';

type Props = {
  isVisible: boolean;
  titleMsg: string;
  okText: string;
  animationOutTime?: number;
  onOkClick: () => void;
};

export function InfoOkDialog({ isVisible, titleMsg, okText, animationOutTime, onOkClick }: Props) {
  return (
    <MessageDialog isVisible={isVisible} icon="info-outline" message={titleMsg} animationOutTime={animationOutTime}>
      <AppButton isOutlineButton btnText={okText} btnClickEvent={onOkClick} customFontStyle={FontSizes.fontSize11} />
    </MessageDialog>
  );
}
