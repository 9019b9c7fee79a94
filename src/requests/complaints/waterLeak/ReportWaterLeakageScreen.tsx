/*
 * Takes a report of a water leak: the place, an optional account, way and building numbers, photos
 * and details. It first waits for the device's location, then completes the place, checks the
 * report and builds the form. A signed-in user's report is sent at once and ends on the thank-you
 * screen. A guest's form is passed on to the screen that asks who reports, and isn't sent from
 * here.
 */
import { MyNavigation } from '@/app/navigation/MyNavigation';
import { isNetConnected } from '@/app/server/ApiClient';
import { Session } from '@/app/session/Session';
import { Strings } from '@/app/texts/Strings';
import { PlaceField } from '@/requests/common/fields/PlaceField';
import { completePlace } from '@/requests/common/fields/placeLookUp';
import { FieldPair } from '@/requests/complaints/FieldPair';
import { MAX_PHOTOS } from '@/requests/complaints/photos';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { Section } from '@/ui/components/content/Section';
import { PhotoStrip } from '@/ui/components/documents/PhotoStrip';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { colorMainBlue, colorTextGreyDark } from '@/ui/theme/Colors';

import { emptyReport, fromCustomer, leakChecks, leakForm } from './leakReport';

/**
 * The report's fields lie flat beside the dialog's, so the whole state can be handed to leakChecks
 * and leakForm as a report.
 */
const start = {
  ...dialogState,
  ...emptyReport,
  /** While the device is asked where it is. */
  isContinueDisabled: true,
};

/** Anybody reports a leak here. A guest's report goes on to the question of who reports. */
export class ReportWaterLeakageScreen extends Screen<object, typeof start> {
  state = start;

  /**
   * Guards both the submit button and the opening of the map. The button merely turns grey while
   * the location is awaited and can still be pressed, so without this check a press would go
   * through; instead it explains the wait. The flag falls when PlaceField calls onLocated.
   */
  private hasLocated = () => {
    if (this.state.isContinueDisabled) this._showErrorDialog(false, Strings.err_msg_wait_till_location_received);
    return !this.state.isContinueDisabled;
  };

  _onSubmit = async () => {
    if (!this.hasLocated()) return;
    // Completing the place may take a while, so it is awaited before anything is checked.
    const place = await completePlace(this, this.state.place);
    // The checks run in the callback of setState because this.state holds the completed place only
    // by then. Run right after the call, they could still see the old one. The report goes on only
    // if they all pass.
    this.setState({ place }, () => this.passes(leakChecks(this.state)) && this._apiCallReportLeakage());
  };

  private async _apiCallReportLeakage() {
    // The form holds the leak but not the reporter. A customer's details are added just below, a
    // guest's on the next screen.
    const form = leakForm(this.state);
    const user = Session.signedInUser;
    // A guest's branch makes no report call that could fail, so the connection is tested before
    // moving on. Offline, the guest stays here with the report intact and sees the error dialog.
    if (user) {
      this.callServer({
        operation: 'REPORT_WATER_LEAKAGE',
        form: fromCustomer(form, user),
        about: form.valuesOf('Latitude', 'Longitude'),
        repeat: 'after failure',
        // The server's answer is passed on as the number that the thank-you screen receives.
        onSuccess: (number) => MyNavigation.goToThankYouScreen(this.caller, number),
      });
    } else if (await isNetConnected()) MyNavigation.goToEnterUserDetails(this.caller, form, 'WaterL');
    else this._showErrorDialog(true);
  }

  render() {
    // The flag also picks the hint of the place field: it asks for patience until the location is
    // known, then invites a tap on the map.
    const { place, arrayImages, isContinueDisabled } = this.state;
    return (
      <ScreenFrame screen={this} state={this.state} title={Strings.report_a_water_leak}>
        <Section title={Strings.premise_details}>
          <PlaceField
            screen={this}
            label={Strings.leakage_location}
            hint={
              isContinueDisabled ? Strings.err_msg_wait_till_location_received : Strings.please_tap_map_select_location
            }
            value={place}
            onChange={(chosen) => this.setState({ place: chosen })}
            startsAtDevice
            keepsZoom
            mayOpen={this.hasLocated}
            onLocated={() => this.setState({ isContinueDisabled: false })}
          />
          <LabeledTextInput
            {...this.input('accountId')}
            placeholder={Strings.account_id_account_no}
            keyboardType="ascii-capable"
            maxLength={60}
          />
          <FieldPair>
            <LabeledTextInput
              {...this.input('wayNumber')}
              placeholder={Strings.way_number}
              differentHintPlaceholder=""
              maxLength={12}
            />
            <LabeledTextInput
              {...this.input('buildingNumber')}
              placeholder={Strings.building_number}
              differentHintPlaceholder=""
              maxLength={8}
            />
          </FieldPair>
        </Section>
        <Section title={Strings.capture_leakage_photo.toUpperCase()}>
          <PhotoStrip
            screen={this}
            maxImageCount={MAX_PHOTOS}
            value={arrayImages}
            onChange={(photos) => this.setState({ arrayImages: photos })}
          />
        </Section>
        <Section title={Strings.leakage_details.toUpperCase()}>
          <LabeledTextInput
            {...this.input('leakageDetails')}
            placeholder={Strings.leakage_details}
            hidePlaceholder
            isMultiline
            lines={4}
            maxLength={200}
          />
        </Section>
        <RippleButton
          btnText={Strings.continue}
          btnClickEvent={this._onSubmit}
          backgroundColor={isContinueDisabled ? colorTextGreyDark : colorMainBlue}
          marginTop="15rem"
        />
      </ScreenFrame>
    );
  }
}
