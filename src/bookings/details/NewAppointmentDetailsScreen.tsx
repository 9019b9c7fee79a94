import { hasFields, isSet, textOf } from '@/app/helpers/JsonHelpers';
import { withCountryCode } from '@/app/helpers/withCountryCode';
import { Form } from '@/app/server/Form';
import { Strings } from '@/app/texts/Strings';
import { Block, Subheading } from '@/bookings/common/Block';
import { FactRow, Place, When } from '@/bookings/common/BookingFacts';
import type { BranchBookingItem } from '@/bookings/common/items';
import { branch } from '@/bookings/common/kinds';
import { NamedSelect } from '@/bookings/common/NamedSelect';
import { localGsmOf, nameOf } from '@/bookings/common/records';
import { AccountNumberField } from '@/shared/accounts/AccountNumberField';
import { Section } from '@/ui/components/content/Section';
import { GsmNumberInput } from '@/ui/components/fields/GsmNumberInput';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { dialogState, type DialogState } from '@/ui/screen/Screen';
import { toldAtTap } from '@/ui/screen/serverCall';

import { BookingDetailsScreen, visitorNameOf } from './BookingDetailsScreen';
import { branchCheckForm, branchChecks, branchCreateForm, isStranger, type BranchEntries } from './branchEntries';
import { Channels } from './Channels';
import { MapLink } from './MapLink';

/** Takes the visitor's details for a held slot at a branch, and books it. */
export class NewAppointmentDetailsScreen extends BookingDetailsScreen<BranchBookingItem, BranchEntries> {
  readonly kind = branch;

  state: BranchEntries & DialogState = { ...dialogState, accountId: '', fullName: '', gsmNumber: '', emailId: '' };

  _manageUserModelData() {
    const { user } = this;
    const old = this.item.oldScheduleData;
    if (!user) return;
    this.setState({
      fullName: old ? textOf(old.FullName) : visitorNameOf(user),
      gsmNumber: localGsmOf(old ?? user.userOtherData),
      emailId: textOf(old ? old.EmailId : user.userOtherData.EmailID),
    });
  }

  get checks() {
    return branchChecks(this.state, this.item.oldScheduleData, this.user);
  }

  get contact() {
    return withCountryCode(this.state.gsmNumber);
  }

  get checkForm() {
    return branchCheckForm(this.item, this.state);
  }

  createForm(otp?: string) {
    return branchCreateForm(this.item, this.state, otp);
  }

  get receipt() {
    const { selectedGovern, selectedWilayath, selectedBranch, selectedTimeSlot } = this.item;
    return {
      accountNumber: this.state.accountId,
      typeOfVisit: nameOf(this.state.selectedVisit, 'VisitType'),
      governorate: nameOf(selectedGovern, 'Governorate'),
      wilayat: nameOf(selectedWilayath, 'Villayat'),
      branchName: nameOf(selectedBranch, 'BranchName'),
      time: selectedTimeSlot.TimeSlotStart,
    };
  }

  _onSlotFree() {
    if (this.user && !isStranger(this.item.oldScheduleData, this.user)) this._apiCallCheckOtpValidationRequired();
    else this._apiCallSendOtp();
  }

  _apiCallCheckOtpValidationRequired() {
    this.callServer({
      ...toldAtTap,
      operation: 'CHECK_OTP_VALIDATION_REQUIRED',
      form: new Form().cipherUri('MobileNumber', this.contact),
      repeat: 'after reply',
      onSuccess: (reply) => {
        if (!hasFields(reply)) this._showErrorDialog(false);
        else if (isSet(reply.isOTPValidationReq)) this._apiCallSendOtp();
        else this._apiCallCreateAppointment();
      },
    });
  }

  _renderBooking() {
    const { selectedBranch, selectedTimeSlot: slot, oldScheduleData: old } = this.item;
    const { governorate, wilayat } = this.receipt;
    return (
      <>
        <Block>
          <FactRow
            facts={[
              [Strings.governorate, governorate],
              [Strings.wilayath, wilayat],
            ]}
          />
        </Block>
        {old && (
          <Block title={Strings.old_Booking_details}>
            <Place label={Strings.branch_details} place={old} />
            <When kind={branch} of={old} />
          </Block>
        )}
        <Block title={old && Strings.new_schedule_details}>
          <Place label={Strings.branch_details} place={selectedBranch} />
          <Subheading text={Strings.selected_date_time} />
          <When isFramed kind={branch} of={{ ...slot, StartTime: slot.TimeSlotStart }} />
          <MapLink place={selectedBranch} />
        </Block>
      </>
    );
  }

  _renderDetails() {
    const { arrayAccounts, arrayOfVisits } = this.item;
    return (
      <>
        {this._renderBooking()}
        <Section>
          {arrayAccounts.length > 0 ? (
            <AccountNumberField {...this.input('accountId')} label={Strings.account_number} accounts={arrayAccounts} />
          ) : (
            <LabeledTextInput
              {...this.input('accountId')}
              placeholder={Strings.account_number}
              keyboardType="ascii-capable"
              maxLength={50}
            />
          )}
          <NamedSelect
            field={this.fields.selectedVisit}
            label={Strings.type_of_visit}
            title={Strings.type_Visit}
            name="VisitType"
            rows={arrayOfVisits}
            chosen={this.state.selectedVisit}
            onSelect={(selectedVisit) => this.setState({ selectedVisit })}
          />
          <LabeledTextInput
            {...this.input('fullName')}
            placeholder={Strings.full_name}
            isMandatory
            keyboardType="default"
            maxLength={200}
          />
          <GsmNumberInput {...this.input('gsmNumber')} placeholder={Strings.gsm_number} isMandatory />
          <LabeledTextInput {...this.input('emailId')} placeholder={Strings.email_id} isEmail />
          <Channels
            channels={[
              { name: 'sms', isOn: true },
              { name: 'whatsapp', isOn: false },
            ]}
          />
        </Section>
      </>
    );
  }
}
