/*
 * Thanks the user after a report or reading has been sent, with texts chosen by isSMRResult. The
 * header icon and the OK button share one handler that clears the stack and opens the dashboard. A
 * leak report also shows its number, if there is one.
 */
import { View } from 'react-native';

import { requestNumberOf } from '@/app/helpers/JsonHelpers';
import { MyNavigation, type ParamsOf } from '@/app/navigation/MyNavigation';
import { Strings } from '@/app/texts/Strings';
import { Picture } from '@/ui/art/Picture';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { Text } from '@/ui/components/Text';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { colorMainBlue, colorTextNormal } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { FONTS_EN } from '@/ui/theme/Fonts';
import { FontSizes } from '@/ui/theme/FontSizes';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/** Confirms a leak report or a self meter reading. The only way on is the dashboard. */
export class ThankYouScreen extends Screen<ParamsOf<'ThankYouScreen'>> {
  /**
   * The screen adds no state of its own; what it shows comes from its parameters, and ScreenFrame
   * still needs the dialogs' state.
   */
  state = dialogState;

  componentDidMount() {
    // The handler is empty on purpose: a press on the back key should not lead back to the form
    // that was just sent.
    this._onBackKey(() => {});
  }

  /**
   * An arrow function in a field, so it can be handed to the header and the button without losing
   * this.
   */
  _goToDashboard = () => MyNavigation.clearStackAndGoToDashboard(this.caller);

  render() {
    const { isSMRResult } = this.params;
    // The number's box needs both a leak report and a number that is not empty. The double
    // negation in the condition matters: an empty string left as the result would be a bare text
    // inside a View, which React Native does not allow outside Text. A meter reading never shows
    // the box, even when a number was passed.
    const resultNo = requestNumberOf(this.params.resultNo);
    return (
      <ScreenFrame
        screen={this}
        state={this.state}
        title={isSMRResult ? Strings.self_meter_read : Strings.report_a_water_leak}
        header={{ onFirstIconClick: this._goToDashboard }}
      >
        <View style={styles.page}>
          <Picture name="img_thank_you" width={rem(280)} height={rem(90)} />
          <Text role="heading" style={[CommonStyles.semiBoldText, FontSizes.fontSize24, styles.thanks]}>
            {Strings.thank_you}
          </Text>
          <Text style={[CommonStyles.normalText, FontSizes.fontSize12, styles.text]}>
            {isSMRResult ? Strings.success_msg_smr_1 : Strings.your_complaint_successfully_registered}
          </Text>
          {!isSMRResult && !!resultNo && (
            <View style={styles.box}>
              <Text style={[CommonStyles.normalText, styles.text]}>{Strings.your_complaint_number_is}</Text>
              <Text selectable style={[FontSizes.fontSize15, styles.number]}>
                {resultNo}
              </Text>
            </View>
          )}
          <RippleButton
            btnText={Strings.ok}
            btnClickEvent={this._goToDashboard}
            backgroundColor={colorMainBlue}
            marginTop="80rem"
          />
        </View>
      </ScreenFrame>
    );
  }
}

/**
 * The number uses a font from FONTS_EN directly instead of one of the shared text styles that the
 * lines around it use.
 */
const styles = createStyles(() => ({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: rem(20) },
  thanks: { marginTop: rem(10), color: colorMainBlue, textAlign: 'center' },
  text: { marginTop: rem(5), textAlign: 'center' },
  box: {
    marginTop: rem(20),
    paddingHorizontal: rem(20),
    paddingVertical: rem(10),
    alignItems: 'center',
    borderWidth: rem(1),
    borderStyle: 'dotted',
    borderColor: colorTextNormal,
  },
  number: { marginTop: rem(5), color: colorMainBlue, fontFamily: FONTS_EN.FONT_SEMI_BOLD },
}));
