import { Keyboard, Pressable, View } from 'react-native';

import { isSame } from '@/app/helpers/JsonHelpers';
import { isEmailValid } from '@/app/helpers/Validators';
import { MyNavigation, type ParamsOf } from '@/app/navigation/MyNavigation';
import { FieldCipher } from '@/app/server/FieldCipher';
import { StatusCodes } from '@/app/server/StatusCodes';
import { Session } from '@/app/session/Session';
import { MODES } from '@/app/tables/modes';
import { Strings } from '@/app/texts/Strings';
import { sentToHolderText, sentToText } from '@/auth/common/contacts';
import { RedNotice } from '@/auth/common/RedNotice';
import type { RegistrationData } from '@/auth/registration/registrationForm';
import { dialogsGone } from '@/platform/DialogWindow';
import { onTextMessage } from '@/platform/textMessages';
import { otpForm } from '@/shared/otp/sendOtp';
import { AppButton } from '@/ui/components/buttons/AppButton';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { IllustratedPage } from '@/ui/components/content/IllustratedPage';
import { SuccessDialog } from '@/ui/components/dialogs/SuccessDialog';
import { Text } from '@/ui/components/Text';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { colorMainBlue, colorTextGreyDark } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { codeIn, createRopSessionId } from './otp';
import { OtpBoxes } from './OtpBoxes';
import { accountOtpForm, otpCheckForm, securityOtpCheckForm, serviceOtpForm } from './otpForms';
import { otpModeOf } from './otpModes';

const BEFORE_FIRST_SEND = 200;
const RESEND_AFTER = 30;
const MOST_SENDS = 3;
const GOOD = 2;

const NO_OTP = ['', '', '', ''];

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

type State = {
  /** The text of each box. */
  otp: string[];
  /** Seconds until another code can be asked for. */
  timer: number;
  resendOtpHits: number;
  /** Told in a dialog, whose OK goes on. */
  success?: { message: string; goOn: () => void };
};

/** The one screen on which people type a one-time password. The table of modes says what differs between its flows. */
export class VerifyOtpScreen extends Screen<ParamsOf<'VerifyOtpScreen'>, State> {
  state: State & typeof dialogState = { ...dialogState, otp: NO_OTP, timer: RESEND_AFTER, resendOtpHits: 0 };

  private sessionId = this.flowData.sessionId ?? '';
  /** Also of sends that seemed to fail: a code may have gone out although the answer got lost. */
  private ownSessions = new Set(this.sessionId ? [this.sessionId] : []);
  private firstSend?: ReturnType<typeof setTimeout>;
  private countdown?: ReturnType<typeof setInterval>;
  private stopReading = () => {};
  /** The code of a message that has come since the latest send or check began, maybe before the answer to it. */
  private received?: string[];
  private hasResult = false;

  get emailOrPhone() {
    return this.params.emailOrPhone ?? '';
  }

  get flowData() {
    return this.params.otherRegData ?? {};
  }

  get mode() {
    return otpModeOf(this.params);
  }

  componentDidMount() {
    this.readMessages();
    // Also where the first code has still to go out: after a failure it can be asked for again.
    this._startCountdown();
    if (this.mode.sendsFirst) this.firstSend = setTimeout(this._apiCallSendOtp, BEFORE_FIRST_SEND);
  }

  componentWillUnmount() {
    super.componentWillUnmount();
    clearTimeout(this.firstSend);
    clearInterval(this.countdown);
    this.stopReading();
  }

  /** The device waits for a message only so long, so this begins anew before each send. */
  private readMessages() {
    this.stopReading();
    this.received = undefined;
    this.stopReading = onTextMessage((text) => {
      const otp = codeIn(text);
      if (!otp) return;
      this.received = otp;
      this.setState({ otp });
      Keyboard.dismiss();
    });
  }

  _startCountdown = () => {
    clearInterval(this.countdown);
    this.countdown = setInterval(() => {
      if (this.state.timer <= 1) clearInterval(this.countdown);
      this.setState(({ timer }) => ({ timer: timer - 1 }));
    }, 1000);
  };

  _apiCallSendOtp = async () => {
    if (this.state.isLoading) return;
    const { by: operation, type } = this.mode.resend;
    const isForAccount = operation === 'SEND_OTP_FOR_DATA_SECURITY';
    const sessionId = createRopSessionId();
    this.ownSessions.add(sessionId);
    this.readMessages();
    this.callServer({
      operation,
      form: this.sendingForm(type, sessionId),
      failures: isForAccount ? 'plain' : 'sessionless',
      offline: isForAccount ? 'silent' : 'dialog',
      repeat: 'after reply',
      onSuccess: () => this._onOtpSent(sessionId),
    });
  };

  private sendingForm(type: string, sessionId: string) {
    const { emailOrPhone, params } = this;
    switch (this.mode.resend.by) {
      case 'SEND_OTP':
        return serviceOtpForm(emailOrPhone, type, Session.user);
      case 'SEND_OTP_FOR_DATA_SECURITY':
        return accountOtpForm(emailOrPhone, type, params.formDataForAddAccount?.CustomerName);
      default:
        if (!params.isROPVerification) return otpForm(emailOrPhone, type);
        return otpForm(emailOrPhone, type).cipher('sessionId', sessionId);
    }
  }

  /** Until another code has gone out, the former one and its session hold. */
  _onOtpSent = (sessionId: string) => {
    this.sessionId = sessionId;
    const resendOtpHits = this.state.resendOtpHits + 1;
    this.setState({ resendOtpHits, timer: RESEND_AFTER, otp: this.received ?? NO_OTP });
    if (resendOtpHits < MOST_SENDS) this._startCountdown();
  };

  _onSubmit = () => {
    if (this.state.isLoading) return;
    const digits = this.state.otp.map((text) => text.trim());
    if (digits.some((digit) => digit.length !== 1))
      return this._showError(sentToText(this.emailOrPhone), this.fields.otp);
    const otp = digits.join('');
    this.received = undefined;
    const { check } = this.mode;
    if (!check) this.followUp(otp);
    else if (check.by === 'VALIDATE_OTP_ENCRYPTION') this._apiCallValidateOtp(otp, check.type);
    else this._apiCallValidateAccountOtp(otp, check.type);
  };

  _apiCallValidateOtp = (otp: string, type: string) =>
    this.callServer({
      operation: 'VALIDATE_OTP_ENCRYPTION',
      form: otpCheckForm(this.emailOrPhone, type, otp),
      failures: 'sessionless',
      onSuccess: ({ Output, Message }) => this.manageCheck(otp, Output, Message),
    });

  _apiCallValidateAccountOtp = (otp: string, type: string) => {
    const { comingFrom, isROPVerification } = this.params;
    const { nationalID, UserId = '' } = this.flowData;
    let form = securityOtpCheckForm(this.emailOrPhone, type, otp);
    if (isROPVerification) {
      form = form.cipher('SessionID', this.sessionId).cipher('Source', 'Mobile').cipher('NationalID', nationalID);
    }
    if (comingFrom !== MODES.MODE_REGISTRATION) form = form.cipher('UserID', UserId);
    return this.callServer({
      operation: 'VERIFY_OTP_FOR_DATA_SECURITY',
      form,
      failures: 'sessionless',
      refused: { [StatusCodes.USER_ALREADY_REGISTERED]: Strings.err_msg_registrationError },
      onSuccess: (data) => {
        const fields = [data.Output, data.Message, data.SessionData, data.SessionID];
        const [output, message, sessionData, sessionId] = fields.map(FieldCipher.decryptField);
        if (!output) return;
        const isEcho = sessionData === `${otp}${GOOD}${nationalID}` && this.ownSessions.has(sessionId);
        // A code that was sent for somebody else leads nowhere.
        if (isSame(output, GOOD) && isROPVerification && !isEcho) return;
        this.manageCheck(otp, output, message);
      },
    });
  };

  private manageCheck(otp: string, output: unknown, message?: string | null) {
    if (isSame(output, GOOD)) this.followUp(otp);
    else this._showWrongOtp(message || Strings.err_msg_incorrect_otp);
  }

  _showWrongOtp = (text: string) => {
    this.setState({ otp: this.received ?? NO_OTP });
    this._showErrorDialog(false, text);
  };

  private followUp(otp: string) {
    const { followUp } = this.mode;
    if (followUp) followUp(this, otp);
    else this.handBack(otp);
  }

  /** The caller's screen is back before its result arrives. A second tap has no second result. */
  private handBack(otp: string) {
    if (this.hasResult) return;
    this.hasResult = true;
    MyNavigation.goBack(this.caller);
    dialogsGone().then(() => this.params.onSelect?.({ otpVerified: true, otp }));
  }

  tellSuccess(message: string, goOn: () => void) {
    this.setState({ success: { message, goOn } });
  }

  private get sentTo() {
    const { PhoneNumber, EmailId } = this.flowData;
    const isHolderKnown = this.params.comingFrom === MODES.ACCOUNT_ADD && (PhoneNumber || isEmailValid(EmailId));
    return isHolderKnown ? sentToHolderText(PhoneNumber, EmailId) : sentToText(this.emailOrPhone);
  }

  render() {
    const { otp, success } = this.state;
    const { title, secondButton } = this.mode;
    return (
      <ScreenFrame
        screen={this}
        state={this.state}
        title={Strings[title]}
        header={{ lastIcon: undefined }}
        dialogs={
          <SuccessDialog
            isVisible={!!success}
            successMsg={success?.message ?? ''}
            onOkClick={() => this.closeThen({ success: undefined }, () => success?.goOn())}
          />
        }
      >
        <IllustratedPage
          heading={Strings.otp_verification}
          picture={isEmailValid(this.emailOrPhone) ? 'img_verify_otp_email' : 'img_verify_otp_phone'}
          text={this.sentTo}
        >
          <OtpBoxes
            field={this.fields.otp}
            otp={otp}
            onChange={(changed) => this.setState({ otp: changed })}
            onEnter={this._onSubmit}
          />
          <View>
            <Text style={[CommonStyles.normalText, styles.text]}>{Strings.this_otp_valid_for_5_minutes}</Text>
            {this.renderResend()}
          </View>
          {this.params.isROPVerification && <RedNotice text={Strings.gsm_not_mine} />}
          <View style={CommonStyles.buttonRow}>
            {secondButton ? (
              <>
                <AppButton
                  isOutlineButton
                  btnText={Strings[secondButton]}
                  btnClickEvent={() => MyNavigation.goBack(this.caller)}
                />
                <AppButton btnText={Strings.submit} btnClickEvent={this._onSubmit} />
              </>
            ) : (
              <RippleButton btnText={Strings.submit} btnClickEvent={this._onSubmit} />
            )}
          </View>
        </IllustratedPage>
      </ScreenFrame>
    );
  }

  private renderResend() {
    const { timer, resendOtpHits } = this.state;
    const hasSendsLeft = resendOtpHits < MOST_SENDS;
    return (
      <View style={styles.resend}>
        <Text style={[CommonStyles.normalText, styles.text]}>{Strings.for_generating_new_otp_please_click}</Text>
        {hasSendsLeft && timer === 0 ? (
          <Pressable role="button" onPress={this._apiCallSendOtp} style={styles.link}>
            <Text style={[CommonStyles.semiBoldText, styles.linkText]}>{Strings.resend_otp}</Text>
          </Pressable>
        ) : (
          <Text style={[CommonStyles.semiBoldText, styles.waiting]}>
            {Strings.resend_otp}
            {hasSendsLeft && ` (00:${String(timer).padStart(2, '0')})`}
          </Text>
        )}
      </View>
    );
  }
}

const styles = createStyles(() => ({
  text: { textAlign: 'center', lineHeight: rem(20) },
  resend: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', columnGap: rem(5) },
  waiting: { color: colorTextGreyDark, lineHeight: rem(44) },
  link: { minHeight: rem(44), justifyContent: 'center' },
  linkText: { color: colorMainBlue, textDecorationLine: 'underline' },
}));
