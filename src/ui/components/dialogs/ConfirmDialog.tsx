/*
 * Puts a question and a pair of buttons into a MessageDialog. A button calls its handler and no
 * more, so the caller has to hide the dialog after either answer.
 */
import { Strings } from '@/app/texts/Strings';
import { ButtonPair } from '@/ui/components/buttons/ButtonPair';

import { MessageDialog } from './MessageDialog';

type Props = {
  isVisible: boolean;
  /**
   * Null or empty shows no heading.
   */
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
export function ConfirmDialog(props: Props) {
  // The defaults replace only `undefined`; an empty text would reach the button as it is.
  const { isVisible, topTitle, titleMsg, cancelText = Strings.cancel, yesText = Strings.yes } = props;
  return (
    <MessageDialog
      isVisible={isVisible}
      icon="info-outline"
      heading={topTitle}
      message={titleMsg}
      animationOutTime={props.animationOutTime}
    >
      <ButtonPair
        back={{ text: cancelText, onPress: props.onCancelClick }}
        on={{ text: yesText, onPress: props.onYesClick, color: props.okBgColor }}
      />
    </MessageDialog>
  );
}
