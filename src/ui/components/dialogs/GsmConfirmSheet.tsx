/*
 * Shows a phone number on a card at the bottom of the window. The whole number row is the edit
 * button and calls `onEditGsmNumber`, while the button below it calls `onOkClick`. There is no
 * input field or state here, so a corrected number has to come back through `gsmNumber`.
 */
import { Pressable, View } from 'react-native';

import { COUNTRY_CODE } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { directedBox } from '@/platform/text';
import { Picture } from '@/ui/art/Picture';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import {
  colorCountryCodeBox,
  colorLightestGrey,
  colorMainBlue,
  colorMainWhite,
  colorTextBoxGrey,
  colorTextGrey,
  colorTextHeavy,
} from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { FONTS_EN } from '@/ui/theme/Fonts';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { ModalCard } from './ModalCard';

type Props = {
  isVisible: boolean;
  /**
   * Comes without the country code, which is put in front of it both in the row and in its spoken
   * label.
   */
  gsmNumber: string;
  onEditGsmNumber: () => void;
  onOkClick: () => void;
  onBackdropPress: () => void;
};

/** Lets a guest confirm or correct the number that a one-time password goes to. */
export function GsmConfirmSheet(props: Props) {
  const { gsmNumber, onEditGsmNumber, onOkClick } = props;
  // A row is mirrored in a right-to-left layout, which would set the country code to the right of
  // the number; the `directedBox('ltr')` around it is there to keep the code first. The pressable
  // needs its `aria-label` because the pencil has no words to say that a press edits.
  return (
    <ModalCard
      isVisible={props.isVisible}
      label={Strings.please_confirm_your_gsm_number}
      placement="bottom"
      onBackdropPress={props.onBackdropPress}
    >
      <View style={CommonStyles.greenHeaderPopUp} />
      <View style={styles.column}>
        <Picture name="img_confirm_gsm" width={rem(280)} height={rem(72)} />
        <Text style={[CommonStyles.semiBoldText, styles.title]}>{Strings.please_confirm_your_gsm_number}</Text>
        <Pressable role="button" aria-label={`${Strings.edit} +${COUNTRY_CODE} ${gsmNumber}`} onPress={onEditGsmNumber}>
          <View {...directedBox('ltr')}>
            <View style={styles.row}>
              <View style={styles.code}>
                <Text style={styles.digits}>{`+${COUNTRY_CODE}`}</Text>
              </View>
              <View style={styles.field}>
                <Text style={styles.digits}>{gsmNumber}</Text>
                <View style={styles.pencil}>
                  <Glyph name="pencil" size={rem(20)} color={colorTextGrey} />
                </View>
              </View>
            </View>
          </View>
        </Pressable>
        <RippleButton
          btnText={Strings.confirm}
          btnClickEvent={onOkClick}
          backgroundColor={colorMainBlue}
          marginTop="24rem"
        />
      </View>
    </ModalCard>
  );
}

/**
 * The code box is rounded at its start and the field at its end, so the two meet in a straight
 * edge and look like one box. `field` takes the width that the code leaves, and `maxWidth` lets
 * the row shrink where rem(280) does not fit.
 */
const styles = createStyles(() => ({
  column: { alignItems: 'center', paddingVertical: rem(20), paddingHorizontal: rem(16) },
  title: { marginTop: rem(20), marginBottom: rem(15), textAlign: 'center' },
  row: { flexDirection: 'row', width: rem(280), maxWidth: '100%', minHeight: Math.max(44, rem(44)) },
  code: {
    justifyContent: 'center',
    paddingHorizontal: rem(8),
    borderTopStartRadius: rem(5),
    borderBottomStartRadius: rem(5),
    backgroundColor: colorCountryCodeBox,
  },
  digits: { fontSize: rem(13), color: colorTextHeavy, fontFamily: FONTS_EN.FONT_SEMI_BOLD },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: rem(8),
    borderWidth: rem(1),
    borderColor: colorTextBoxGrey,
    borderTopEndRadius: rem(5),
    borderBottomEndRadius: rem(5),
    backgroundColor: colorLightestGrey,
  },
  pencil: {
    width: rem(32),
    height: rem(32),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colorTextBoxGrey,
    backgroundColor: colorMainWhite,
  },
}));
