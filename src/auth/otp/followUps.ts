import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { Form } from '@/app/server/Form';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { goToDashboardIn } from '@/app/session/restartInLanguage';
import { Session } from '@/app/session/Session';
import { Strings } from '@/app/texts/Strings';
import { keepProfile, mobileVerificationForm, withContacts, withOtp } from '@/auth/profile/profileUpdate';
import { sendRegistration } from '@/auth/registration/sendRegistration';
import { consentedAccountRequest, refusalOfAccount } from '@/shared/accounts/addAccountRequest';

import { wrongOtpText } from './otp';
import type { VerifyOtpScreen } from './VerifyOtpScreen';

/** What the screen of the one-time password does with a good one. */
export type FollowUp = (screen: VerifyOtpScreen, otp: string) => void;

export const choosePassword: FollowUp = ({ caller, emailOrPhone }, otp) =>
  MyNavigation.goToSetPasswordScreen(caller, emailOrPhone, false, otp);

export const _apiCallRegistration: FollowUp = (screen, otp) => {
  const { otherUserData } = screen.flowData;
  if (otherUserData) sendRegistration(screen, otherUserData, otp, screen._showWrongOtp);
};

export const _apiCallReportLeakage: FollowUp = (screen) => {
  const { formDataWaterLeakage: form } = screen.params;
  screen.callServer({
    operation: 'REPORT_WATER_LEAKAGE_GUEST_USER',
    form,
    about: form?.valuesOf('Latitude', 'Longitude'),
    expired: 'some error',
    repeat: 'after failure',
    onSuccess: (reportNumber) => MyNavigation.goToThankYouScreen(screen.caller, reportNumber),
  });
};

export const _apiCallSubmitGuestVehicleComplaint: FollowUp = (screen) => {
  const { formDataVehicleComplaint, onSuccessVehicleComplaint } = screen.params;
  screen.callServer({
    operation: 'NC_SINGLE_SUBMISSION',
    form: formDataVehicleComplaint ?? undefined,
    about: { run: AttachmentsTemps.run },
    call: 'form',
    expired: 'some error',
    repeat: 'after failure',
    onSuccess: (complaintNumber) => {
      onSuccessVehicleComplaint?.(complaintNumber);
      MyNavigation.goBack(screen.caller);
    },
  });
};

const _apiCallUpdateProfile = (screen: VerifyOtpScreen, profile: Form, otp: string) =>
  screen.callServer({
    operation: 'UPDATE_PROFILE',
    form: withOtp(profile, otp),
    failures: 'plain',
    onSuccess: (data) => {
      const wrongOtp = wrongOtpText(data);
      if (wrongOtp) return screen._showWrongOtp(wrongOtp);
      const kept = keepProfile(withContacts(data, profile));
      const _onProfileSuccessOkClick = () => kept.then(() => goToDashboardIn(data.PreffredLang, screen.caller));
      screen.tellSuccess(Strings.profile_successfully_updated, _onProfileSuccessOkClick);
    },
  });

export const editProfile: FollowUp = (screen, otp) =>
  _apiCallUpdateProfile(screen, screen.params.formDataEditProfile, otp);

export const verifyMobile: FollowUp = (screen, otp) =>
  _apiCallUpdateProfile(screen, mobileVerificationForm(Session.user.userOtherData, screen.emailOrPhone), otp);

export const _apiCallAddAccountInGroup: FollowUp = (screen) => {
  const account = screen.params.formDataForAddAccount;
  if (account.accountCAID === undefined) return;
  screen.callServer({
    operation: 'ADD_ACCOUNT_IN_GROUP',
    form: consentedAccountRequest(account, Session.user.userId),
    failures: 'plain',
    onSuccess: (saved) => {
      const refusal = refusalOfAccount(saved);
      if (refusal) return screen._showErrorDialog(false, refusal);
      screen.tellSuccess(Strings.success_msg_account_added, () =>
        MyNavigation.goToMyAccountsScreenReplace(screen.caller, account.selectedGroupObj),
      );
    },
  });
};
