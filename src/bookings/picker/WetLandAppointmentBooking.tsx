import { isSame, isSet } from '@/app/helpers/JsonHelpers';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { AppointmentHistoryRow, WetlandMasterData, WetlandTimeSlot } from '@/app/replies/bookings';
import { Form } from '@/app/server/Form';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { Strings } from '@/app/texts/Strings';
import { Place, Rule, VisitFacts, When } from '@/bookings/common/BookingFacts';
import { dayOf } from '@/bookings/common/dates';
import { wetland } from '@/bookings/common/kinds';
import { Note } from '@/ui/components/content/Note';
import { isFilled, Needed } from '@/ui/screen/Needed';
import type { DialogState } from '@/ui/screen/Screen';
import { onlyRefusals } from '@/ui/screen/serverCall';

import { openDaysOf, type OpenDays } from './calendar';
import { CalendarSheet } from './CalendarSheet';
import { DateCards } from './DateCards';
import { pickerState, SlotPicker, type PickerState } from './SlotPicker';
import { SlotRows } from './Slots';

type State = { lists?: WetlandMasterData; openDays: OpenDays; isDatePickerVisible: boolean };

/** Time for the server to free the places that the details screen held. */
const BEFORE_SLOTS = 500;

/** Finds a day and a slot at the wetland. It holds nothing: the details screen does. */
export class WetLandAppointmentBooking extends SlotPicker<WetlandTimeSlot, State> {
  readonly kind = wetland;

  state: State & PickerState<WetlandTimeSlot> & DialogState = {
    ...pickerState,
    openDays: { closed: [] },
    isDatePickerVisible: false,
  };

  private slotTimer?: ReturnType<typeof setTimeout>;

  private readonly lists = new Needed(this, () => ({
    ...onlyRefusals,
    operation: 'WET_LAND_GET_MASTER_DATA',
    isWhole: ({ Branch }) => isFilled(Branch),
    onSuccess: (lists) => this.setState({ lists }),
  }));

  private readonly dates = new Needed(this, () => ({
    ...onlyRefusals,
    operation: 'GET_WET_LAND_APPT_DATES',
    form: new Form().text('BranchId', this.branchId),
    onSuccess: (cards) => {
      this.setState({ arrayOfAllDates: [...cards] });
      this.firstDay = cards[0]?.Dates;
      if (this.firstDay) this.calendar.load();
    },
  }));

  /** Whatever day has taken the place of the server's cards. */
  private firstDay = '';

  /** Without its days it opens all the same, and nothing bounds it. */
  private readonly calendar = new Needed(this, () => ({
    ...onlyRefusals,
    operation: 'GET_WET_LAND_APPT_CALENDAR_DATES',
    form: new Form()
      .text('branchID', this.branchId)
      .text('fromDate', dayOf(this.firstDay))
      .text('type', 'GetWetlandDisplayDatesCalender'),
    isHelpful: true,
    onNothing: () => this._showErrorDialog(false),
    onSuccess: ({ Table }) => {
      if (!isFilled(Table)) return this._showErrorDialog(false);
      const old = this.oldBooking;
      this.setState({ openDays: openDaysOf(Table) });
      if (old && !this.state.selectedDateObj) this._showOnly(old.AppointmentDate, () => this._apiCallGetTimeSlot());
    },
  }));

  get hint() {
    return Strings.select_date_appt;
  }

  get branchId() {
    return this.state.lists?.Branch[0].BranchID;
  }

  get canGoOn() {
    return !!this.state.selectedTimeSlot;
  }

  componentDidMount() {
    AttachmentsTemps.resetAllData();
    this._onFocus(this.handleFocus);
    super.componentDidMount();
  }

  componentWillUnmount() {
    super.componentWillUnmount();
    clearTimeout(this.slotTimer);
  }

  handleFocus = () => {
    this.setState({ arrayOfTimeSlot: 'loading' });
    clearTimeout(this.slotTimer);
    this.slotTimer = setTimeout(this._getSlots, BEFORE_SLOTS);
  };

  /** The chosen slot stays chosen while the server offers it. */
  _getSlots = () => {
    const isChosen = (slot: WetlandTimeSlot) =>
      isSet(slot.IsActive) && isSame(slot.BranchWiseSlotID, this.state.selectedTimeSlot?.BranchWiseSlotID);
    clearTimeout(this.slotTimer);
    this._apiCallGetTimeSlot(isChosen);
  };

  async _loadChoices() {
    if (!(await this.lists.loadIfMissing())) return false;
    await this.drawn();
    return this.dates.loadIfMissing();
  }

  _onCalendarPressed = async () => {
    if ((await this.choices.ensure()) && (await this.calendar.ensure())) this.setState({ isDatePickerVisible: true });
  };

  _fetchSlots(form: Form, onSuccess: (slots: WetlandTimeSlot[]) => void) {
    return this.callServer({ ...onlyRefusals, operation: 'GET_WET_LANDTIME_SLOT', form, latest: 'slots', onSuccess });
  }

  /** This day takes the place of the server's cards. */
  _showOnly(Dates: string, then: () => void) {
    const card = { Dates, IsActive: 1 };
    this.setState({ arrayOfAllDates: [card], isDatePickerVisible: false });
    this._chooseDate(card, then);
  }

  _checkValidationsAndRedirect() {
    const { lists, selectedDateObj: card, selectedTimeSlot: slot } = this.state;
    if (!lists || !card || !slot) return;
    const old = this.oldBooking;
    const isUnchanged =
      !!old &&
      dayOf(card.Dates) === dayOf(old.AppointmentDate) &&
      slot.TimeSlotStart === old.StartTime &&
      slot.EndTime === old.EndTime;
    if (!this.passes([[isUnchanged, Strings.booking_same_slot]])) return;
    clearTimeout(this.slotTimer);
    MyNavigation.goToWetLandAppointmentBookingDetails(this.caller, {
      selectedTimeSlot: slot,
      oldScheduleData: old,
      selectedBranch: lists.Branch[0],
      arrayOfVisitReasons: lists['Visit Type'] ?? [],
      arrayOfNotificaitonType: lists['Notification Type'] ?? [],
      arrayOfStudentAge: lists['Student Age'] ?? [],
    });
  }

  _renderCurrentBooking(booking: AppointmentHistoryRow) {
    return (
      <>
        <Place place={booking} />
        <Rule />
        <When kind={wetland} of={booking} />
        <Rule />
        <VisitFacts row={booking} />
      </>
    );
  }

  _renderChoices() {
    const { arrayOfAllDates, selectedDateObj, openDays, isDatePickerVisible } = this.state;
    return (
      <>
        <DateCards
          cards={arrayOfAllDates}
          selected={selectedDateObj}
          onSelect={this._onDatePressed}
          onCalendar={this._onCalendarPressed}
        />
        <CalendarSheet
          isVisible={isDatePickerVisible}
          days={openDays}
          onCancel={() => this.setState({ isDatePickerVisible: false })}
          onContinue={(day) => this._showOnly(day, this._getSlots)}
        />
      </>
    );
  }

  _renderSlots(slots: WetlandTimeSlot[]) {
    return (
      <>
        <SlotRows slots={slots} selected={this.state.selectedTimeSlot} onSelect={this._onSlotPressed} />
        <Note text={Strings.max_25} />
      </>
    );
  }
}
