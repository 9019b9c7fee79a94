import { Strings } from '@/app/texts/Strings';
import { Answers } from '@/ui/components/buttons/Answers';

import { MessageDialog } from './MessageDialog';

type Props = {
  isVisible: boolean;
  topTitle?: string | null;
  titleMsg: string;
  cancelText?: string;
  yesText?: string;
  okBgColor?: string;
  animationOutTime?: number;
  onCancelClick: () => void;
  onYesClick: () => void;
};

/** A question with two answers. */
export function ConfirmDialog({ isVisible, topTitle, titleMsg, animationOutTime, ...answers }: Props) {
  const { cancelText = Strings.cancel, yesText = Strings.yes } = answers;
  return (
    <MessageDialog
      isVisible={isVisible}
      icon="info-outline"
      heading={topTitle}
      message={titleMsg}
      animationOutTime={animationOutTime}
    >
      <Answers {...answers} cancelText={cancelText} yesText={yesText} />
    </MessageDialog>
  );
}
