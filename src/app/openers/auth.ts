import type { UserOtherData } from '@/app/replies/users';
import { Form } from '@/app/server/Form';
import type { SignInState } from '@/app/session/UserManager';
import { MODES } from '@/app/tables/modes';
import type { OtpFlowData } from '@/auth/otp/VerifyOtpScreen';
import type { OtherRegData } from '@/auth/registration/registrationForm';
import type { NewAccount } from '@/shared/accounts/addAccountRequest';
import type { OtpResult } from '@/shared/otp/askForOtp';

import { opens, replacesWith, resetsTo, type OrEmpty } from './opener';

/** The reply of a sign-in that demands a new password. */
type LoginReply = { Data?: UserOtherData };

/** Each mode reads its own part of these. */
const otpParams = (
  emailOrPhone: string,
  comingFrom: number = MODES.MODE_REGISTRATION,
  otherRegData: OtpFlowData | null = {},
  formDataWaterLeakage: Form = new Form(),
  formDataEditProfile: Form = new Form(),
  onProfileSuccess: (() => void) | null = null,
  formDataVehicleComplaint: Form | null = null,
  onSuccessVehicleComplaint?: (complaintNumber: unknown) => void,
  type?: string,
  formDataForAddAccount: OrEmpty<NewAccount> = {},
  onSelect: ((result: OtpResult) => void) | null = null,
  isEditAppointmentEdit = false,
  isROPVerification = false,
) => ({
  emailOrPhone,
  comingFrom,
  otherRegData,
  formDataWaterLeakage,
  formDataEditProfile,
  onProfileSuccess,
  formDataVehicleComplaint,
  onSuccessVehicleComplaint,
  type,
  formDataForAddAccount,
  onSelect,
  isEditAppointmentEdit,
  isROPVerification,
});

const passwordParams = (
  /** The contact of a reset, the login id of a change. */
  emailOrPhone = '',
  isChangePassword = false,
  otp = '',
  /** After a sign-in that demands a new password: its reply, its entries and its password. */
  loginJson: LoginReply = {},
  stateJson: OrEmpty<SignInState> = {},
  loginPassword = '',
) => ({ emailOrPhone, isChangePassword, otp: isChangePassword ? '' : otp, loginJson, stateJson, loginPassword });

const changePassword = opens('SetPasswordScreen', passwordParams);
const resetPassword = replacesWith('SetPasswordScreen', passwordParams);

const goToSetPasswordScreen: typeof changePassword = (caller, emailOrPhone, isChangePassword, ...more) =>
  (isChangePassword ? changePassword : resetPassword)(caller, emailOrPhone, isChangePassword, ...more);

export const auth = {
  clearStackAndGoToLogin: resetsTo('LoginScreen'),
  goToLogin: replacesWith('LoginScreen'),
  goToRegistrationScreen: opens('RegistrationScreen'),
  goToVerifyOtpScreen: opens('VerifyOtpScreen', otpParams),
  goToVerifyOtpScreenReplace: opens('VerifyOtpScreen', otpParams),
  goToRegistrationCompleteScreen: replacesWith(
    'RegistrationCompleteScreen',
    (
      comingFrom: number = MODES.MODE_REGISTRATION,
      otherRegData: OrEmpty<OtherRegData> = {},
      loginJson: LoginReply = {},
      stateJson: OrEmpty<SignInState> = {},
      changedPassword = '',
    ) => ({ comingFrom, otherRegData, loginJson, stateJson, changedPassword }),
  ),
  goToForgotPassword: opens('ForgotPasswordScreen', (isMobileVerification = false, mobileNumberNotVerified = '') => ({
    isMobileVerification,
    mobileNumberNotVerified,
  })),
  goToSetPasswordScreen,
  goToEditProfileScreen: opens('EditProfileScreen'),
  goToSelectLanguageScreen: replacesWith('SelectLanguageScreen'),
};
