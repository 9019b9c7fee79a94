/*
 * Closes the wetland survey with a picture, two texts and a single OK button. The page loads and
 * sends nothing itself. Its work lies in that button, which makes two navigation calls in a fixed
 * order, both through the caller that the screen holds.
 */
import { View } from 'react-native';

import { MyNavigation } from '@/app/navigation/MyNavigation';
import { Strings } from '@/app/texts/Strings';
import { Picture } from '@/ui/art/Picture';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { Text } from '@/ui/components/Text';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { colorMainBlue } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/** Thanks for the survey, and leads to a fresh history that shows the rating. */
export class WetlandFeebackSucess extends Screen {
  /**
   * Nothing is added to the shared dialog state, which ScreenFrame receives as a whole.
   */
  state = dialogState;

  /**
   * An arrow field, so that it keeps its this when RippleButton calls it.
   */
  _onOkPressed = () => {
    MyNavigation.gobacktoMaHome(this.caller);
    // Comes after the way home, so that the history is where the customer ends up. openBooking
    // passes isWetland as the fourth argument, so true here asks for wetland visits.
    MyNavigation.goToNewAppointmentBookingHistory(this.caller, '', false, true, true);
  };

  render() {
    return (
      <ScreenFrame screen={this} state={this.state} header={null}>
        <View style={styles.page}>
          <Picture name="ThumbsUp" width={rem(180)} height={rem(150)} />
          <Text role="heading" style={[CommonStyles.boldText, styles.title]}>
            {Strings.thank_you_wetland_booking}
          </Text>
          <Text style={[CommonStyles.normalText, styles.text]}>{Strings.wetland_booking_feedback_submitted}</Text>
          <RippleButton btnText={Strings.ok} btnClickEvent={this._onOkPressed} marginTop="30rem" />
        </View>
      </ScreenFrame>
    );
  }
}

const styles = createStyles(() => ({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: rem(10), padding: rem(20) },
  title: { fontSize: rem(20), color: colorMainBlue, textAlign: 'center' },
  text: { textAlign: 'center' },
}));
