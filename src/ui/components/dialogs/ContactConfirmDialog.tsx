/*
 * Shows a phone number or email address back to the user, with a picture and two answers. It
 * builds on ModalCard directly, because MessageDialog has room for a glyph and one message, but
 * not for a picture and two texts of different weight.
 */
import { View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { Picture } from '@/ui/art/Picture';
import { ButtonPair } from '@/ui/components/buttons/ButtonPair';
import { Text } from '@/ui/components/Text';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { ModalCard } from './ModalCard';

type Props = {
  isVisible: boolean;
  /**
   * Chooses the picture only, and left out it means a phone. It does not look at `numberOrEmail`,
   * so the caller has to keep the two in step.
   */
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
  // `titleMsg` is both the label of the card and its visible title.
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
        <ButtonPair
          back={{ text: cancelText, onPress: props.onCancelClick }}
          on={{ text: yesText, onPress: props.onYesClick }}
        />
      </View>
    </ModalCard>
  );
}

const styles = createStyles(() => ({
  column: { alignItems: 'center', padding: rem(15), paddingBottom: rem(20) },
  text: { marginTop: rem(8), textAlign: 'center' },
}));
