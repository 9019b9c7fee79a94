import { MyNavigation } from '@/app/navigation/MyNavigation';
import { StatusCodes } from '@/app/server/StatusCodes';
import { MODES } from '@/app/tables/modes';
import { Strings } from '@/app/texts/Strings';
import { wrongOtpText } from '@/auth/otp/otp';
import type { Screen } from '@/ui/screen/Screen';

import { registrationForm, type RegistrationData } from './registrationForm';

/** Registers a new customer. It ends on the page that says so, in place of the screen. */
export const sendRegistration = (
  screen: Screen,
  otherUserData: RegistrationData,
  otp: string,
  onWrongOtp = (text: string) => screen._showErrorDialog(false, text),
) =>
  screen.callServer({
    operation: 'REGISTRATION_ENCRYPTION',
    form: registrationForm(otherUserData, otp),
    failures: 'sessionless',
    refused: { [StatusCodes.USER_ALREADY_REGISTERED]: Strings.err_msg_registrationError },
    onSuccess: (data) => {
      const wrongOtp = wrongOtpText(data);
      if (wrongOtp) return onWrongOtp(wrongOtp);
      const otherRegData = { mainUserDetails: data, otherUserData };
      MyNavigation.goToRegistrationCompleteScreen(screen.caller, MODES.MODE_REGISTRATION, otherRegData);
    },
  });
