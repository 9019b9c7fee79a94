import { textOf } from '@/app/helpers/JsonHelpers';
import { isGsmNumberValid } from '@/app/helpers/Validators';
import type { UserOtherData } from '@/app/replies/users';
import { UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { FirstStep, firstStepState } from '@/requests/common/steps/FirstStep';
import { isGuest } from '@/requests/common/wizard';
import { noReporter, reporterChecks } from '@/requests/complaints/reporter';
import { ReporterFields } from '@/requests/complaints/ReporterFields';
import { Section } from '@/ui/components/content/Section';
import { GsmConfirmSheet } from '@/ui/components/dialogs/GsmConfirmSheet';

import { vehicleComplaint, type Entries } from './wizard';

const start = {
  ...firstStepState,
  reporter: noReporter,
  /** What the profile has settled. */
  locked: { name: false, gsmNumber: false },
  isMobilePopUpVisible: false,
};

/** Who complains. A guest confirms the number to which the next step sends a one-time password. */
export class ComplaintAboutVehicleMainDetailsScreen extends FirstStep<Entries, typeof start> {
  state = start;

  readonly wizard = vehicleComplaint;

  _setProfileValues({ UserName, MobileNumber, EmailID }: UserOtherData) {
    const name = textOf(UserName).trim();
    const gsmNumber = UserManager.getMobileNumberWithoutCountryCode(textOf(MobileNumber)).trim();
    this.setState({
      reporter: { name, gsmNumber, email: textOf(EmailID).trim() },
      locked: { name: !!name, gsmNumber: isGsmNumberValid(gsmNumber) },
    });
  }

  checks() {
    return reporterChecks(this.state.reporter, 'err_msg_enter_name');
  }

  entries() {
    return this.enter({ reporter: this.state.reporter });
  }

  goOn() {
    if (isGuest(this.request)) this.setState({ isMobilePopUpVisible: true });
    else this.openNext();
  }

  _hideSheet = () => this.setState({ isMobilePopUpVisible: false });

  _onConfirmMobile = () => {
    this._hideSheet();
    this.openNext();
  };

  renderContent() {
    return (
      <Section>
        <ReporterFields
          nameLabel={Strings.customer_name}
          value={this.state.reporter}
          locked={this.state.locked}
          onChange={(reporter) => this.setState({ reporter })}
        />
      </Section>
    );
  }

  renderDialogs() {
    return (
      <GsmConfirmSheet
        isVisible={this.state.isMobilePopUpVisible}
        gsmNumber={this.state.reporter.gsmNumber}
        onOkClick={this._onConfirmMobile}
        onEditGsmNumber={this._hideSheet}
        onBackdropPress={this._hideSheet}
      />
    );
  }
}
