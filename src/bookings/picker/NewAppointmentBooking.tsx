/*
 * Lets the customer choose a governorate, a wilayat, a branch, a day and a time slot, then asks
 * the server to block that slot. The accounts are loaded first, then the place lists and the
 * dates; when a booking is being moved, its own place, day and slot are looked up in them and
 * chosen in advance. Each place narrows the list below it, and changing one clears whatever
 * depended on it. Once the checks pass and the server has blocked the slot, the choices go on to
 * the details screen.
 */
import { isSame } from '@/app/helpers/JsonHelpers';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { AccountRow } from '@/app/replies/accounts';
import type {
  AppointmentHistoryRow,
  AppointmentMasterData,
  BranchRow,
  BranchTimeSlot,
  GovernorateRow,
  WilayatRow,
} from '@/app/replies/bookings';
import { Form } from '@/app/server/Form';
import { UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { FactRow, Place, When } from '@/bookings/common/BookingFacts';
import { whenFree } from '@/bookings/common/calls';
import { dayOf } from '@/bookings/common/dates';
import { branch } from '@/bookings/common/kinds';
import { NamedSelect } from '@/bookings/common/NamedSelect';
import { nameOf } from '@/bookings/common/records';
import { neededAccounts } from '@/shared/accounts/accountCalls';
import type { Check } from '@/ui/forms/checks';
import { isFilled, Needed } from '@/ui/screen/Needed';
import type { DialogState } from '@/ui/screen/Screen';
import { onlyRefusals, toldAtTap } from '@/ui/screen/serverCall';

import { DateCards } from './DateCards';
import { pickerState, SlotPicker, type PickerState } from './SlotPicker';
import { SlotGrid } from './Slots';

/**
 * Filled from the top down: a wilayat goes with a chosen governorate, and a branch with a chosen
 * wilayat.
 */
type Places = { selectedGovern?: GovernorateRow; selectedWilayath?: WilayatRow; selectedBranch?: BranchRow };

type State = Places & { lists: AppointmentMasterData; arrayAccounts: AccountRow[] };

/** Finds a branch and a free slot there, and has the server hold it. */
export class NewAppointmentBooking extends SlotPicker<BranchTimeSlot, State> {
  readonly kind = branch;

  /**
   * The lists start empty rather than undefined, so the selects can filter them before the reply
   * is there.
   */
  state: State & PickerState<BranchTimeSlot> & DialogState = {
    ...pickerState,
    lists: { Governorate: [], Wilayat: [], Branch: [], 'Visit Type': [] },
    arrayAccounts: [],
  };

  /**
   * Not shown on this screen. The details screen receives them after the slot is blocked.
   */
  private readonly accounts = neededAccounts(this, (arrayAccounts) => this.setState({ arrayAccounts }));

  private readonly lists = new Needed(this, () => ({
    ...onlyRefusals,
    operation: 'GET_MASTER_DATA_APPOINTMENT',
    isWhole: isFilled,
    // Merged over the present lists, so a list that the reply leaves out stays an array.
    onSuccess: (lists) => this.setState((state) => ({ lists: { ...state.lists, ...lists } })),
  }));

  private readonly dates = new Needed(this, () => ({
    ...onlyRefusals,
    operation: 'GET_DATES_APPOINTMENT',
    onSuccess: (cards) => this.setState({ arrayOfAllDates: [...cards] }),
  }));

  get hint() {
    return Strings.msg_select_govt_wilayat_for_booking_slot;
  }

  get branchId() {
    return this.state.selectedBranch?.BranchID;
  }

  /**
   * Returns false as soon as a step fails, and the later steps are then not started. The old
   * booking comes last because it can be matched only against loaded lists and dates.
   */
  async _loadChoices() {
    if (!(await this.accounts.loadIfMissing())) return false;
    // The two calls run side by side and both are waited for, so one that fails does not keep the
    // other from storing its result.
    if ((await Promise.all([this.lists.loadIfMissing(), this.dates.loadIfMissing()])).includes(false)) return false;
    const { oldBooking } = this;
    // The slot is looked up in the callback because _chooseBookedSlot reads the branch from the
    // state, which setState may not have updated yet when it returns.
    if (oldBooking)
      this.setState(
        ({ lists }) => placesOf(oldBooking, lists),
        () => this._chooseBookedSlot(oldBooking),
      );
    return true;
  }

  /**
   * The day is searched only if the branch was found again, as slots belong to a branch. Otherwise
   * _chooseDate gets undefined, just as when a new place clears the day. Dates and times are
   * compared as they stand, so the booking and the lists have to write them alike.
   */
  _chooseBookedSlot({ AppointmentDate, StartTime }: AppointmentHistoryRow) {
    const { selectedBranch, arrayOfAllDates } = this.state;
    const card = selectedBranch && arrayOfAllDates.find(({ Dates }) => Dates === AppointmentDate);
    this._chooseDate(card, () => this._apiCallGetTimeSlot(({ TimeSlotStart }) => TimeSlotStart === StartTime));
  }

  _fetchSlots(form: Form, onSuccess: (slots: BranchTimeSlot[]) => void) {
    return this.callServer({
      ...onlyRefusals,
      operation: 'GET_TIME_SLOT_FOR_APPOINTMENT',
      form,
      latest: 'slots',
      onSuccess,
    });
  }

  /** Empties the levels that are left out, the day and the slot. */
  _choosePlaces(selectedGovern?: GovernorateRow, selectedWilayath?: WilayatRow, selectedBranch?: BranchRow) {
    // Arguments left out arrive as undefined and overwrite the old values. Choosing another
    // governorate passes one argument, so the wilayat and the branch go. The day goes too, since
    // its slots were those of the former branch.
    this.setState({ selectedGovern, selectedWilayath, selectedBranch });
    this._chooseDate(undefined);
  }

  /**
   * The order matters: mayChoosePlace takes checks from the start of this array, so the index of
   * each check has to equal the level of its place.
   */
  get placeChecks(): Check[] {
    const { state, fields } = this;
    return [
      [!state.selectedGovern, Strings.err_msg_select_governorate, fields.selectedGovern],
      [!state.selectedWilayath, Strings.err_msg_select_wilayath, fields.selectedWilayath],
      [!state.selectedBranch, Strings.err_select_branch_type, fields.selectedBranch],
    ];
  }

  /** The levels above it must be chosen. */
  private async mayChoosePlace(level: number) {
    // The level is the number of places that must already be chosen. Level 0 takes no checks, so
    // the governorate can open as soon as the choices are loaded; level 2, the branch, takes the
    // first two, governorate and wilayat.
    return (await this.choices.ensure()) && this.passes(this.placeChecks.slice(0, level));
  }

  _checkValidationsAndRedirect() {
    const { selectedDateObj: card, selectedTimeSlot: slot } = this.state;
    const old = this.oldBooking;
    // Applies only to a booking that is being moved, and holds when its old day and start time are
    // both still chosen. For a new booking it is false.
    const isUnchanged = !!old && card?.Dates === old.AppointmentDate && slot?.TimeSlotStart === old.StartTime;
    // The slot is checked after the places, because without a branch there are no slots to choose
    // from.
    if (this.passes([[isUnchanged, Strings.select_slot], ...this.placeChecks, [!slot, Strings.err_madnatory_field]]))
      this._apiCallBookAppointmentSlot();
  }

  _apiCallBookAppointmentSlot() {
    const { selectedGovern, selectedWilayath, selectedBranch, selectedDateObj, selectedTimeSlot } = this.state;
    // Narrows the types for the form and for the callback below. It also covers the day, which has
    // no check of its own, and returns without a call if a value is absent.
    if (!selectedGovern || !selectedWilayath || !selectedBranch || !selectedDateObj || !selectedTimeSlot) return;
    // The details screen gets the places and the slot as they were at the tap, even if the state
    // has changed since. The accounts and the visit types are read only when the callback runs.
    this.callServer({
      ...toldAtTap,
      operation: 'BLOCK_APPOINTMENT_SLOT',
      form: new Form()
        .text('BranchID', selectedBranch.BranchID)
        .text('AppointmentDate', dayOf(selectedDateObj.Dates))
        .text('BranchwiseTimeslotID', selectedTimeSlot.BranchWiseSlotID)
        .text('PreferredLang', UserManager.languageCode),
      repeat: 'after reply',
      onSuccess: whenFree(this, () =>
        MyNavigation.goToNewAppointmentDetailsScreen(this.caller, {
          selectedGovern,
          selectedWilayath,
          selectedBranch,
          selectedTimeSlot,
          arrayAccounts: this.state.arrayAccounts,
          arrayOfVisits: this.state.lists['Visit Type'],
          oldScheduleData: this.oldBooking,
        }),
      ),
    });
  }

  _renderCurrentBooking(booking: AppointmentHistoryRow) {
    return (
      <>
        <Place place={booking} />
        <FactRow facts={[[Strings.type_Visit, nameOf(booking, 'VisitType')]]} />
        <When kind={branch} of={booking} />
      </>
    );
  }

  /**
   * Wilayats are matched to the governorate by GovernarateCode, branches to the wilayat by its
   * WillayathID. Each onSelect passes on the levels above its own and leaves out those below,
   * which _choosePlaces then empties. The days stay disabled until a branch is chosen.
   */
  _renderChoices() {
    const { lists, selectedGovern, selectedWilayath, selectedBranch, arrayOfAllDates, selectedDateObj } = this.state;
    return (
      <>
        <NamedSelect
          field={this.fields.selectedGovern}
          label={Strings.governorate}
          title={Strings.select_governorate}
          hint={Strings.select_governorate}
          name="Governorate"
          rows={lists.Governorate}
          chosen={selectedGovern}
          mayOpen={() => this.mayChoosePlace(0)}
          onSelect={(row) => this._choosePlaces(row)}
        />
        <NamedSelect
          field={this.fields.selectedWilayath}
          label={Strings.wilayath}
          title={Strings.select_wilayat}
          hint={Strings.select_wilayat}
          name="Villayat"
          rows={lists.Wilayat.filter((row) => isSame(row.GovernarateCode, selectedGovern?.GovernarateCode))}
          chosen={selectedWilayath}
          mayOpen={() => this.mayChoosePlace(1)}
          onSelect={(row) => this._choosePlaces(selectedGovern, row)}
        />
        <NamedSelect
          field={this.fields.selectedBranch}
          label={Strings.branch}
          title={Strings.select_branch}
          hint={Strings.select_branch}
          name="BranchName"
          rows={lists.Branch.filter((row) => isSame(row.WilayatID, selectedWilayath?.WillayathID))}
          chosen={selectedBranch}
          mayOpen={() => this.mayChoosePlace(2)}
          onSelect={(row) => this._choosePlaces(selectedGovern, selectedWilayath, row)}
        />
        <DateCards
          cards={arrayOfAllDates}
          selected={selectedDateObj}
          isDisabled={!selectedBranch}
          onSelect={this._onDatePressed}
        />
      </>
    );
  }

  _renderSlots(slots: BranchTimeSlot[]) {
    return <SlotGrid slots={slots} selected={this.state.selectedTimeSlot} onSelect={this._onSlotPressed} />;
  }
}

/** From a place that the lists no longer hold, the customer chooses anew. */
function placesOf(booking: AppointmentHistoryRow, lists: AppointmentMasterData): Places {
  // Each search runs only if the level above was found. If just the branch has left the lists, the
  // governorate and the wilayat are still filled in and the branch stays undefined.
  const selectedGovern = lists.Governorate.find((row) => isSame(row.GovernarateID, booking.GovernorateID));
  const selectedWilayath = selectedGovern && lists.Wilayat.find((row) => isSame(row.WillayathID, booking.VillayatID));
  const selectedBranch = selectedWilayath && lists.Branch.find((row) => isSame(row.BranchID, booking.BranchID));
  return { selectedGovern, selectedWilayath, selectedBranch };
}
