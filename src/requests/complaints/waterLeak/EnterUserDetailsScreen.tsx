/*
 * Asks a guest for a name, a mobile number and an email before a leak report is sent. Submitting
 * checks these and opens a sheet on which the number is confirmed; confirming requests a one-time
 * password and moves on to the screen that verifies it. The report itself comes in as a parameter,
 * already filled with the facts of the leak, and leaves with the reporter added. Nothing is sent
 * as a report from here.
 */
import { withCountryCode } from '@/app/helpers/withCountryCode';
import { MyNavigation, type ParamsOf } from '@/app/navigation/MyNavigation';
import { MODES } from '@/app/tables/modes';
import { Strings } from '@/app/texts/Strings';
import { noReporter, reporterChecks } from '@/requests/complaints/reporter';
import { ReporterFields } from '@/requests/complaints/ReporterFields';
import { otpForm, sendOtp } from '@/shared/otp/sendOtp';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { IllustratedPage } from '@/ui/components/content/IllustratedPage';
import { GsmConfirmSheet } from '@/ui/components/dialogs/GsmConfirmSheet';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';

import { fromGuest } from './leakReport';

const start = { ...dialogState, reporter: noReporter, isMobilePopUpVisible: false };

/** A guest says who reports the leak. The screen of the one-time password then sends the report. */
export class EnterUserDetailsScreen extends Screen<ParamsOf<'EnterUserDetailsScreen'>, typeof start> {
  state = start;

  /**
   * The sheet opens only when the checks pass, so _onConfirmMobile can count on a reporter that
   * has been checked.
   */
  _onSubmit = () => {
    if (this.passes(reporterChecks(this.state.reporter, 'err_msg_enter_name')))
      this.setState({ isMobilePopUpVisible: true });
  };

  _hideSheet = () => this.setState({ isMobilePopUpVisible: false });

  _onConfirmMobile = () => {
    // The sheet is closed before the request starts, so that it isn't in the way of whatever comes
    // next. Editing the number and tapping the backdrop close it as well, but go no further.
    this._hideSheet();
    const { waterLeakageData, type } = this.params;
    const { reporter } = this.state;
    // The number with its country code serves the one-time password and the next screen. The form
    // gets the number as it stands in the state.
    const number = withCountryCode(reporter.gsmNumber);
    const form = fromGuest(waterLeakageData, reporter);
    // The move to the next screen sits in a callback, so it waits for sendOtp to call it. The
    // finished form travels along as the last argument.
    sendOtp(this, otpForm(number, type), () =>
      MyNavigation.goToVerifyOtpScreen(this.caller, number, MODES.MODE_REPORT_WATER_LEAKAGE, {}, form),
    );
  };

  render() {
    const { reporter, isMobilePopUpVisible } = this.state;
    return (
      <ScreenFrame
        screen={this}
        state={this.state}
        title={Strings.report_a_water_leak}
        dialogs={
          <GsmConfirmSheet
            isVisible={isMobilePopUpVisible}
            gsmNumber={reporter.gsmNumber}
            onOkClick={this._onConfirmMobile}
            onEditGsmNumber={this._hideSheet}
            onBackdropPress={this._hideSheet}
          />
        }
      >
        <IllustratedPage picture="img_confirm_gsm" heading={Strings.contact_details.toUpperCase()}>
          <ReporterFields
            nameLabel={Strings.person_name}
            value={reporter}
            onChange={(typed) => this.setState({ reporter: typed })}
          />
          <RippleButton btnText={Strings.continue} btnClickEvent={this._onSubmit} />
        </IllustratedPage>
      </ScreenFrame>
    );
  }
}
