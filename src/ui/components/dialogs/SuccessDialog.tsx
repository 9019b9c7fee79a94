import { View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { AppButton } from '@/ui/components/buttons/AppButton';
import { Text } from '@/ui/components/Text';
import { colorMainApp, colorMainBlue, colorTextGrey, colorTextGreyDark, successGreenColor } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { FONTS_EN } from '@/ui/theme/Fonts';
import { FontSizes } from '@/ui/theme/FontSizes';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { MessageDialog } from './MessageDialog';

type Props = {
  isVisible: boolean;
  topTitle?: string;
  successMsg: string;
  /** Shows the number under which the server registered a request, if it has told one. */
  showRequestNoBox?: boolean;
  requestNoTitle?: string;
  requestNo?: string;
  onOkClick: () => void;
} & (
  { isForDirectPayment?: false; makePayment?: () => void } | { isForDirectPayment: boolean; makePayment: () => void }
);

export function SuccessDialog(props: Props) {
  const { topTitle, showRequestNoBox, requestNoTitle = Strings.your_request_number.toUpperCase(), requestNo } = props;
  return (
    <MessageDialog
      isVisible={props.isVisible}
      icon="check"
      iconSize={rem(topTitle ? 64 : 28)}
      iconColor={successGreenColor}
      heading={topTitle}
      room={topTitle ? 15 : 0}
      message={props.successMsg}
      animation={showRequestNoBox ? 'slide' : 'zoom'}
    >
      {showRequestNoBox && !!requestNo && (
        <View style={styles.box}>
          <Text style={[CommonStyles.normalText, FontSizes.fontSize12, styles.boxTitle]}>{requestNoTitle}</Text>
          <Text selectable style={[CommonStyles.semiBoldText, FontSizes.fontSize12, styles.requestNo]}>
            {requestNo}
          </Text>
        </View>
      )}
      <AppButton
        btnText={props.isForDirectPayment ? Strings.make_payment : Strings.ok}
        btnClickEvent={props.isForDirectPayment ? props.makePayment : props.onOkClick}
        backgroundColor={topTitle ? colorMainBlue : colorMainApp}
        customStyle={styles.button}
        marginTop="15rem"
      />
    </MessageDialog>
  );
}

const styles = createStyles(() => ({
  box: {
    alignSelf: 'center',
    width: rem(200),
    marginTop: rem(25),
    padding: rem(10),
    alignItems: 'center',
    gap: rem(4),
    borderWidth: rem(1.3),
    borderStyle: 'dotted',
    borderColor: colorTextGrey,
    borderRadius: rem(4),
  },
  boxTitle: { color: colorTextGreyDark, textAlign: 'center' },
  requestNo: { color: colorMainApp, fontFamily: FONTS_EN.FONT_SEMI_BOLD, textAlign: 'center' },
  button: { height: rem(30), borderRadius: rem(5), alignSelf: 'stretch', marginHorizontal: rem(35) },
}));
