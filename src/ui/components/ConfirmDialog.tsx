import { View } from 'react-native';

import { colorMainBlue } from '../theme/Colors';
import { FontSizes } from '../theme/FontSizes';
import { createStyles, rem } from '../theme/stylesheet';
import { AppButton } from './AppButton';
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
export function ConfirmDialog(props: Props) {
  const { cancelText = 'Cancel', yesText = 'Yes', okBgColor = colorMainBlue } = props;
  return (
    <MessageDialog
      isVisible={props.isVisible}
      icon="info-outline"
      heading={props.topTitle}
      message={props.titleMsg}
      animationOutTime={props.animationOutTime}
    >
      <View style={styles.answers}>
        <AppButton
          isOutlineButton
          btnText={cancelText}
          btnClickEvent={props.onCancelClick}
          customFontStyle={FontSizes.fontSize11}
        />
        <AppButton
          btnText={yesText}
          btnClickEvent={props.onYesClick}
          backgroundColor={okBgColor}
          customFontStyle={FontSizes.fontSize11}
        />
      </View>
    </MessageDialog>
  );
}

const styles = createStyles(() => ({
  answers: { flexDirection: 'row', justifyContent: 'center', gap: rem(5) },
}));
