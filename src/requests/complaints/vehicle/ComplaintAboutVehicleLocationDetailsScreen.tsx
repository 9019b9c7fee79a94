import { withCountryCode } from '@/app/helpers/withCountryCode';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { Lists } from '@/app/replies/lists';
import { MODES } from '@/app/tables/modes';
import { Strings } from '@/app/texts/Strings';
import { Disclaimer } from '@/requests/common/blocks/Disclaimer';
import { ListField } from '@/requests/common/fields/ListField';
import { PlaceField } from '@/requests/common/fields/PlaceField';
import { unset } from '@/requests/common/keepIn';
import { listsCall } from '@/requests/common/listRows';
import { stepState, WizardStep } from '@/requests/common/steps/WizardStep';
import { isGuest } from '@/requests/common/wizard';
import { FieldPair } from '@/requests/complaints/FieldPair';
import { OnlyOnward } from '@/requests/complaints/OnlyOnward';
import { MAX_PHOTOS } from '@/requests/complaints/photos';
import { otpForm, sendOtp } from '@/shared/otp/sendOtp';
import { Section } from '@/ui/components/content/Section';
import { PhotoStrip } from '@/ui/components/documents/PhotoStrip';
import { DateField } from '@/ui/components/fields/DateField';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { Needed } from '@/ui/screen/Needed';

import { incidentChecks, noIncident } from './incident';
import { vehicleComplaint, type Entries } from './wizard';

const start = { ...stepState, ...noIncident, lists: unset<Lists>() };

/** Where and when which vehicle did what. */
export class ComplaintAboutVehicleLocationDetailsScreen extends WizardStep<Entries, typeof start> {
  state = start;

  readonly wizard = vehicleComplaint;

  private readonly lists = new Needed(this, () => ({
    ...listsCall(this.wizard, (lists) => this.setState({ lists })),
    loading: 'none',
    offline: 'dialog',
    failures: 'plain',
    failed: 'silent',
  }));

  componentDidMount() {
    super.componentDidMount();
    this.lists.load();
  }

  needs() {
    return [this.lists];
  }

  _onDateSelected = (incidentDateTime: Date) => {
    if (incidentDateTime > new Date()) this._showError(Strings.err_msg_ahead_date_time_selected);
    else this.setState({ incidentDateTime });
  };

  checks() {
    return incidentChecks(this.state);
  }

  entries() {
    return this.enter({ incident: this.state });
  }

  /** The screen of the one-time password sends a guest's complaint, and comes back with its number. */
  async send() {
    if (!isGuest(this.request)) return super.send();
    const { caller, form } = this;
    const number = withCountryCode(this.request.entries.reporter?.gsmNumber ?? '');
    const ofOtherFlows = [undefined, undefined, undefined, undefined] as const;
    const mode = MODES.MODE_GUEST_VEHICLE_COMPLAINT;
    sendOtp(this, otpForm(number, 'Vehcle'), () =>
      MyNavigation.goToVerifyOtpScreen(caller, number, mode, ...ofOtherFlows, form, (data) => this._onAccepted(data)),
    );
  }

  submitText() {
    return Strings.continue;
  }

  private _renderIncident() {
    const { place, lists, violation, incidentDateTime } = this.state;
    return (
      <Section>
        <PlaceField
          screen={this}
          label={Strings.location}
          hint={Strings.please_tap_map_select_place}
          value={place}
          onChange={(chosen) => this.setState({ place: chosen })}
          startsAtDevice
        />
        <FieldPair>
          <LabeledTextInput {...this.input('carModel')} placeholder={Strings.car_model} isMandatory maxLength={50} />
          <LabeledTextInput
            {...this.input('carPlateNumber')}
            placeholder={Strings.car_plate_number}
            isMandatory
            maxLength={10}
            keyboardType="numeric"
          />
        </FieldPair>
        <LabeledTextInput {...this.input('carCode')} placeholder={Strings.car_code} isMandatory maxLength={5} />
        <ListField
          field={this.fields.violation}
          label={Strings.type_of_violation}
          isMandatory
          rows={lists?.TypeOfViolation}
          code={violation?.Code}
          mayOpen={() => this.lists.ensure()}
          onChange={(_, row) => this.setState({ violation: row })}
        />
        <DateField
          field={this.fields.incidentDateTime}
          label={Strings.incident_date_time}
          isMandatory
          withTime
          maximumDate={new Date()}
          value={incidentDateTime}
          onSelect={this._onDateSelected}
        />
      </Section>
    );
  }

  renderContent() {
    return (
      <>
        {this._renderIncident()}
        <Section title={Strings.vehicle_photo_with_plate_number_and_code.toUpperCase()}>
          <PhotoStrip
            screen={this}
            maxImageCount={MAX_PHOTOS}
            value={this.state.arrayImages}
            onChange={(arrayImages) => this.setState({ arrayImages })}
          />
        </Section>
        <Section title={Strings.case_details.toUpperCase()} isMandatory>
          <LabeledTextInput
            {...this.input('caseDetails')}
            placeholder={Strings.case_details}
            hidePlaceholder
            isMandatory
            isMultiline
            lines={4}
            maxLength={200}
          />
        </Section>
        <Disclaimer row={this.state.lists?.Disclimer?.[0]} />
      </>
    );
  }

  renderButtons() {
    return <OnlyOnward step={this} />;
  }
}
