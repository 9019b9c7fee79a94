import { textOf } from '@/app/helpers/JsonHelpers';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { Strings } from '@/app/texts/Strings';
import { Block, Subheading } from '@/bookings/common/Block';
import { Place, Rule, When } from '@/bookings/common/BookingFacts';
import { CommentBox } from '@/bookings/common/CommentBox';
import type { WetlandBookingItem } from '@/bookings/common/items';
import { wetland } from '@/bookings/common/kinds';
import { NamedSelect } from '@/bookings/common/NamedSelect';
import { hoursOf, localGsmOf, nameOf } from '@/bookings/common/records';
import { Section } from '@/ui/components/content/Section';
import { GsmNumberInput } from '@/ui/components/fields/GsmNumberInput';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { RadioQuestion } from '@/ui/components/fields/RadioQuestion';
import { dialogState, type DialogState } from '@/ui/screen/Screen';

import { BookingDetailsScreen, visitorNameOf } from './BookingDetailsScreen';
import { Channels } from './Channels';
import { MapLink } from './MapLink';
import { VisitorCount } from './VisitorCount';
import { VisitorHold, type HoldFigures } from './VisitorHold';
import {
  contactOf,
  entriesOf,
  isResident,
  isSchoolVisit,
  keepVisitor,
  residence,
  wetlandBooking,
  wetlandCheckForm,
  wetlandChecks,
  wetlandCreateForm,
  type Visitor,
  type WetlandEntries,
} from './wetlandEntries';

type State = WetlandEntries & { figures: HoldFigures; isNameLocked: boolean };

/** Holds the visitors' places on a slot at the wetland, takes their details and books the visit. */
export class WetLandDetailsScreen extends BookingDetailsScreen<WetlandBookingItem, State> {
  readonly kind = wetland;

  private readonly run = AttachmentsTemps.run;
  private readonly hold: VisitorHold = new VisitorHold(this, this.item, (figures) => this.setState({ figures }));

  state: State & DialogState = {
    ...dialogState,
    ...wetlandBooking,
    numberOfVisitors: '',
    ...(this.item.oldScheduleData && entriesOf(this.item.oldScheduleData, this.item)),
    figures: this.hold.figures,
    isNameLocked: false,
  };

  componentDidMount() {
    this._onBackKey(() => {});
    return super.componentDidMount();
  }

  componentWillUnmount() {
    super.componentWillUnmount();
    if (this.run === AttachmentsTemps.run) keepVisitor(this.state);
    this.hold.close();
  }

  /** The picker counts the places again before this screen has slid away. */
  _goBack() {
    this.hold.close();
    super._goBack();
  }

  _manageUserModelData() {
    const { user, state } = this;
    const old = this.item.oldScheduleData;
    const knownName = user ? visitorNameOf(user) : textOf(old?.FullName);
    this.setState({ individualName: knownName || state.individualName, isNameLocked: !!knownName });
    if (old && state.numberOfVisitors) this.hold.update(state.numberOfVisitors);
    // Somebody else's visit is confirmed by its own contact, never by the user's.
    if (user && (!old || old.isOwn))
      this.setState({
        gsmNumber: state.gsmNumber || localGsmOf(user.userOtherData),
        emailId: state.emailId || textOf(user.userOtherData.EmailID),
      });
  }

  get checks() {
    return wetlandChecks(this.state, this.hold.held?.count, this.item.oldScheduleData);
  }

  get contact() {
    return contactOf(this.state);
  }

  get checkForm() {
    return wetlandCheckForm(this.item, this.state);
  }

  createForm(otp?: string) {
    return wetlandCreateForm(this.item, this.state, this.hold.held?.id ?? '', otp);
  }

  get receipt() {
    const { TimeSlotStart, EndTime } = this.item.selectedTimeSlot;
    const { selectedVisit, numberOfVisitors, individualName } = this.state;
    return {
      VisitReason: nameOf(selectedVisit, 'VisitType'),
      NoOfVisitors: numberOfVisitors,
      OrgName: individualName,
      time: hoursOf(TimeSlotStart, EndTime),
    };
  }

  _onUpdatePressed = () => {
    const count = this.state.numberOfVisitors;
    if (
      this.passes([[!this.hold.hasRoomFor(count), Strings.booking_err_too_many_visitors, this.fields.numberOfVisitors]])
    )
      this.hold.update(count);
  };

  _renderBooking() {
    const { selectedBranch, selectedTimeSlot: slot, oldScheduleData: old } = this.item;
    return (
      <>
        <Block title={old && Strings.current_Booking_details}>
          <Place label={Strings.wetland_details} place={selectedBranch} />
          <MapLink place={selectedBranch} />
          {old && <Rule />}
          {old && <When kind={wetland} of={old} />}
        </Block>
        <Block title={old ? Strings.new_schedule_details : Strings.booking_selected_date_time}>
          {old && <Subheading text={Strings.booking_select_new_date_time} />}
          <When isFramed kind={wetland} of={{ ...slot, StartTime: slot.TimeSlotStart }} />
        </Block>
      </>
    );
  }

  _renderVisit(isNew: boolean) {
    const { state, item, fields } = this;
    return (
      <Section>
        <NamedSelect
          field={fields.selectedVisit}
          label={Strings.visit_type}
          name="VisitType"
          rows={item.arrayOfVisitReasons}
          chosen={state.selectedVisit}
          disabled={!isNew}
          onSelect={(selectedVisit) => this.setState({ selectedVisit })}
        />
        {isSchoolVisit(state) && (
          <NamedSelect
            field={fields.selectedStudentAge}
            label={Strings.student_age}
            name="AgeGroup"
            rows={item.arrayOfStudentAge}
            chosen={state.selectedStudentAge}
            disabled={!isNew}
            onSelect={(selectedStudentAge) => this.setState({ selectedStudentAge })}
          />
        )}
        <VisitorCount {...this.input('numberOfVisitors')} {...state.figures} onUpdate={this._onUpdatePressed} />
      </Section>
    );
  }

  _renderVisitor(isNew: boolean) {
    const { state, fields } = this;
    const nameInput = { isMandatory: true, keyboardType: 'default' } as const;
    const switchOf = (channel: Visitor['channel'], isOffered: boolean) => ({
      isOn: state.channel === channel,
      onChange: isNew && isOffered ? (isOn: boolean) => this.setState({ channel: isOn ? channel : '' }) : undefined,
    });
    return (
      <Section>
        <LabeledTextInput
          {...this.input('individualName')}
          {...nameInput}
          placeholder={Strings.booking_visitor_name}
          editable={!state.isNameLocked}
        />
        <RadioQuestion
          field={fields.isResidentOfOman}
          label={Strings.are_you_oman_resident}
          isMandatory
          answers={[
            ['Y', Strings.yes],
            ['N', Strings.no],
          ]}
          value={state.isResidentOfOman}
          onChange={isNew ? (answer) => this.setState(residence(answer)) : undefined}
        />
        <LabeledTextInput
          {...this.input('contactName')}
          {...nameInput}
          placeholder={Strings.contact_name}
          maxLength={200}
          editable={isNew}
        />
        {state.isResidentOfOman === 'N' ? (
          <LabeledTextInput
            {...this.input('emailId')}
            placeholder={Strings.email_id}
            isMandatory
            isEmail
            editable={isNew}
          />
        ) : (
          <GsmNumberInput
            {...this.input('gsmNumber')}
            placeholder={Strings.gsm_number}
            isMandatory={isResident(state)}
            editable={isNew}
          />
        )}
        <CommentBox {...this.input('remark')} placeholder={Strings.remarks} maxLength={80} />
        <Channels
          field={fields.channel}
          channels={[
            { name: 'sms', ...switchOf('SMS', isResident(state)) },
            { name: 'email', ...switchOf('Email', !isResident(state)) },
          ]}
        />
      </Section>
    );
  }

  _renderDetails() {
    const isNew = !this.item.oldScheduleData;
    return (
      <>
        {this._renderBooking()}
        {this._renderVisit(isNew)}
        {this._renderVisitor(isNew)}
      </>
    );
  }
}
