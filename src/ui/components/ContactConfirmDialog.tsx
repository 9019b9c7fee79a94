import { Text, View } from 'react-native';

import { Strings } from '../../app/Strings';
import { Picture } from '../art/Picture';
import { colorMainBlue } from '../theme/Colors';
import { CommonStyles } from '../theme/CommonStyles';
import { FontSizes } from '../theme/FontSizes';
import { createStyles, rem } from '../theme/stylesheet';
import { AppButton } from './AppButton';
import { ModalCard } from './ModalCard';

type Props = {
  isVisible: boolean;
  isEmailInput?: boolean;
  titleMsg: string;
  numberOrEmail: string;
  cancelText?: string;
  yesText?: string;
  animationOutTime?: number;
  onCancelClick: () => void;
  onYesClick: () => void;
};

/** Confirms where a one-time password will be sent. */
export function ContactConfirmDialog(props: Props) {
  const { isEmailInput, titleMsg, cancelText = Strings.no, yesText = Strings.yes } = props;
  return (
    <ModalCard isVisible={props.isVisible} label={titleMsg} animationOutTime={props.animationOutTime}>
      <View style={styles.column}>
        <Picture
          name={isEmailInput ? 'img_verify_otp_email' : 'img_verify_otp_phone'}
          width={rem(100)}
          height={rem(100)}
        />
        <Text style={[CommonStyles.semiBoldText, styles.text]}>{titleMsg}</Text>
        <Text style={[CommonStyles.normalText, styles.text]}>{props.numberOrEmail}</Text>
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
            backgroundColor={colorMainBlue}
            customFontStyle={FontSizes.fontSize11}
          />
        </View>
      </View>
    </ModalCard>
  );
}

const styles = createStyles(() => ({
  column: { alignItems: 'center', padding: rem(15), paddingBottom: rem(20) },
  text: { marginTop: rem(8), textAlign: 'center' },
  answers: { flexDirection: 'row', justifyContent: 'center', gap: rem(5) },
}));
