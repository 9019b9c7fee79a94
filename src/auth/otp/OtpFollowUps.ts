import { MyNavigation, type ParamsOf } from '@/app/navigation/MyNavigation';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { UserManager } from '@/app/session/UserManager';
import { MODES } from '@/app/tables/modes';
import { keepProfile, mobileVerificationForm, withOtp } from '@/auth/profile/profileUpdate';
import type { RegistrationData } from '@/auth/registration/registrationForm';
import { sendRegistration } from '@/auth/registration/sendRegistration';
import { dialogsGone } from '@/platform/DialogWindow';
import { consentedAccountRequest, refusalOfAccount } from '@/shared/accounts/addAccountRequest';
import { Screen } from '@/ui/screen/Screen';

import { wrongOtpText } from './otp';

/** What the flow knows besides. Each mode reads its own part. */
export type OtpFlowData = {
  mainUserDetails?: object;
  otherUserData?: RegistrationData;
  sessionId?: string;
  nationalID?: string;
  UserId?: string | number;
  PhoneNumber?: string;
  EmailId?: string;
};

export const NO_OTP = ['', '', '', ''];

export const otpState = {
  /** The text of each box. */
  otp: NO_OTP,
  /** Seconds until another code can be asked for. */
  timer: 30,
  resendOtpHits: 0,
  isProfileUpdatedSuccessVisible: false,
  accountAddedSuccessShow: false,
};

/** What the screen of the one-time password does with a good one. */
export abstract class OtpFollowUps extends Screen<ParamsOf<'VerifyOtpScreen'>, typeof otpState> {
  private hasResult = false;
  private keptProfile = Promise.resolve();
  /** The code of a message that has come since the latest send or check began, maybe before the answer to it. */
  protected received?: string[];

  get emailOrPhone() {
    return this.params.emailOrPhone ?? '';
  }

  get flowData() {
    return this.params.otherRegData ?? {};
  }

  _showWrongOtp = (text: string) => {
    this.setState({ otp: this.received ?? NO_OTP });
    this._showErrorDialog(false, text);
  };

  /** The caller's screen is back before its result arrives. A second tap has no second result. */
  _handBack = (otp: string) => {
    if (this.hasResult) return;
    this.hasResult = true;
    MyNavigation.goBack(this.caller);
    dialogsGone().then(() => this.params.onSelect?.({ otpVerified: true, otp }));
  };

  _choosePassword = (otp: string) => MyNavigation.goToSetPasswordScreen(this.caller, this.emailOrPhone, false, otp);

  _apiCallRegistration = (otp: string) => {
    const { otherUserData } = this.flowData;
    if (otherUserData) sendRegistration(this, otherUserData, otp, this._showWrongOtp);
  };

  _apiCallReportLeakage = () =>
    this.callServer({
      operation: 'REPORT_WATER_LEAKAGE_GUEST_USER',
      form: this.params.formDataWaterLeakage,
      about: this.params.formDataWaterLeakage?.valuesOf('Latitude', 'Longitude'),
      expired: 'some error',
      repeat: 'after failure',
      onSuccess: (reportNumber) => MyNavigation.goToThankYouScreen(this.caller, reportNumber),
    });

  _apiCallSubmitGuestVehicleComplaint = () =>
    this.callServer({
      operation: 'NC_SINGLE_SUBMISSION',
      form: this.params.formDataVehicleComplaint ?? undefined,
      about: { run: AttachmentsTemps.run },
      call: 'form',
      expired: 'some error',
      repeat: 'after failure',
      onSuccess: (complaintNumber) => {
        this.params.onSuccessVehicleComplaint?.(complaintNumber);
        MyNavigation.goBack(this.caller);
      },
    });

  _apiCallUpdateProfile = async (otp: string) => {
    const { comingFrom, formDataEditProfile } = this.params;
    const user = await UserManager.getInstance().getUserModel();
    const profile =
      comingFrom === MODES.MODE_EDIT_PROFILE
        ? formDataEditProfile
        : mobileVerificationForm(user?.userOtherData ?? {}, this.emailOrPhone);
    this.callServer({
      operation: 'UPDATE_PROFILE',
      form: withOtp(profile, otp),
      failures: 'plain',
      onSuccess: (data) => {
        const wrongOtp = wrongOtpText(data);
        if (wrongOtp) return this._showWrongOtp(wrongOtp);
        this.keptProfile = keepProfile(data ?? {});
        this.setState({ isProfileUpdatedSuccessVisible: true });
      },
    });
  };

  _onProfileSuccessOkClick = async () => {
    this.setState({ isProfileUpdatedSuccessVisible: false });
    await this.keptProfile;
    await dialogsGone();
    MyNavigation.clearStackAndGoToDashboard(this.caller);
  };

  _apiCallAddAccountInGroup = async () => {
    const account = this.params.formDataForAddAccount;
    if (account.accountCAID === undefined) return;
    const user = await UserManager.getInstance().getUserModel();
    this.callServer({
      operation: 'ADD_ACCOUNT_IN_GROUP',
      form: consentedAccountRequest(account, user?.userId),
      failures: 'plain',
      onSuccess: (saved) => {
        const refusal = refusalOfAccount(saved);
        if (refusal) this._showErrorDialog(false, refusal);
        else this.setState({ accountAddedSuccessShow: true });
      },
    });
  };

  _onAccountAddedOkClick = () => {
    this.setState({ accountAddedSuccessShow: false });
    const { selectedGroupObj } = this.params.formDataForAddAccount ?? {};
    dialogsGone().then(() => MyNavigation.goToMyAccountsScreenReplace(this.caller, selectedGroupObj));
  };
}
