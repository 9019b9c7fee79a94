import type { ReactNode } from 'react';

import type { ParamsOf } from '@/app/navigation/MyNavigation';
import type { AppointmentDateCard, AppointmentHistoryRow, BranchTimeSlot } from '@/app/replies/bookings';
import type { Numeric } from '@/app/replies/Replies';
import { Form } from '@/app/server/Form';
import { Strings } from '@/app/texts/Strings';
import { Block } from '@/bookings/common/Block';
import { dayOf, wholeDay } from '@/bookings/common/dates';
import type { BookingKind } from '@/bookings/common/kinds';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { Note } from '@/ui/components/content/Note';
import { NotLoaded } from '@/ui/components/content/NotLoaded';
import { Section } from '@/ui/components/content/Section';
import { Text } from '@/ui/components/Text';
import { Needed } from '@/ui/screen/Needed';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import type { CallResult } from '@/ui/screen/serverCall';
import { colorTextGreyDark, redThemeColor } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';

export type PickerState<Slot> = {
  arrayOfAllDates: AppointmentDateCard[];
  selectedDateObj?: AppointmentDateCard;
  arrayOfTimeSlot: Slot[] | 'loading' | 'failed';
  selectedTimeSlot?: Slot;
  /** Missing until the first attempt has ended. */
  hasLoadFailed?: boolean;
};

export const pickerState = { ...dialogState, arrayOfAllDates: [], arrayOfTimeSlot: [] };

/** The first screen of a booking: a day, then one of its slots. */
export abstract class SlotPicker<Slot extends BranchTimeSlot, State extends object> extends Screen<
  ParamsOf<'NewAppointmentBooking'>,
  State & PickerState<Slot>
> {
  abstract readonly kind: BookingKind;
  /** Stands in place of the slots until a day is chosen. */
  abstract get hint(): string;
  abstract get branchId(): Numeric | undefined;

  /** Asks for what is missing of all without which no day can be chosen, and says whether it has come. */
  abstract _loadChoices(): Promise<boolean>;
  /** A `latest` call named 'slots'. */
  abstract _fetchSlots(form: Form, onSlots: (slots: Slot[]) => void): Promise<CallResult>;
  abstract _checkValidationsAndRedirect(): void;
  abstract _renderCurrentBooking(booking: AppointmentHistoryRow): ReactNode;
  /** Everything down to the date cards. */
  abstract _renderChoices(): ReactNode;
  abstract _renderSlots(slots: Slot[]): ReactNode;

  readonly choices = new Needed(this, async () => {
    const haveCome = await this._loadChoices();
    this.change({ hasLoadFailed: !haveCome });
    return haveCome;
  });

  componentDidMount() {
    this.choices.load();
  }

  /** The booking that is being moved. */
  get oldBooking() {
    const { item, isEditMode } = this.params;
    return isEditMode ? item : undefined;
  }

  get canGoOn() {
    return true;
  }

  private change(change: Partial<PickerState<Slot>>, then?: () => void) {
    this.setState((state) => ({ ...state, ...change }), then);
  }

  /** The slots of the day before can't be chosen any more, nor those that are still on their way. */
  _chooseDate(selectedDateObj: AppointmentDateCard | undefined, then?: () => void) {
    this.replaceEarlier('slots');
    this.change({ selectedDateObj, selectedTimeSlot: undefined, arrayOfTimeSlot: 'loading' }, then);
  }

  _onDatePressed = (card: AppointmentDateCard) => this._chooseDate(card, () => this._apiCallGetTimeSlot());

  _onSlotPressed = (selectedTimeSlot: Slot) => this.change({ selectedTimeSlot });

  async _apiCallGetTimeSlot(isChosen: (slot: Slot) => boolean = () => false) {
    const { selectedDateObj } = this.state;
    if (!selectedDateObj) return;
    let slots: Slot[] | undefined;
    const form = new Form().text('branchID', this.branchId).text('selectedDate', dayOf(selectedDateObj.Dates));
    const result = await this._fetchSlots(form, (rows) => (slots = Array.isArray(rows) ? rows : undefined));
    if (result !== 'replaced')
      this.change({ arrayOfTimeSlot: slots ?? 'failed', selectedTimeSlot: slots?.find(isChosen) });
  }

  _onBookPressed = async () => {
    if (!(await this.choices.ensure())) return;
    if (this.state.arrayOfTimeSlot !== 'failed') return this._checkValidationsAndRedirect();
    await this._apiCallGetTimeSlot();
    await this.drawn();
    this.passes([[this.state.arrayOfTimeSlot === 'failed', Strings.booking_slots_not_loaded]]);
  };

  _renderAvailableSlots() {
    const { arrayOfAllDates, selectedDateObj, arrayOfTimeSlot: slots, hasLoadFailed }: PickerState<Slot> = this.state;
    if (!selectedDateObj) {
      const hasNoDays = hasLoadFailed === false && arrayOfAllDates.length === 0;
      return (
        <Section>
          {hasLoadFailed && <NotLoaded onRetry={() => this.choices.ensure()} />}
          {hasNoDays && <Note text={Strings.booking_no_days} color={redThemeColor} />}
          {!hasLoadFailed && !hasNoDays && <Note text={this.hint} />}
        </Section>
      );
    }
    if (slots === 'loading') return null;
    if (slots !== 'failed' && slots.length > 0)
      return (
        <Section title={Strings.book_your_slot_now}>
          <Text style={CommonStyles.normalText}>{wholeDay(selectedDateObj.Dates)}</Text>
          {this._renderSlots(slots)}
        </Section>
      );
    const complaint = slots === 'failed' ? Strings.booking_slots_not_loaded : Strings.slots_not_available;
    return (
      <Section>
        <Note text={complaint} color={redThemeColor} />
      </Section>
    );
  }

  render() {
    const { oldBooking, canGoOn } = this;
    return (
      <ScreenFrame
        screen={this}
        state={this.state}
        title={oldBooking ? Strings.appointment_rescedule : Strings[this.kind.title]}
      >
        {oldBooking && <Block title={Strings.current_Booking_details}>{this._renderCurrentBooking(oldBooking)}</Block>}
        <Section>{this._renderChoices()}</Section>
        {this._renderAvailableSlots()}
        <RippleButton
          btnText={oldBooking ? Strings.reschedule : Strings.book_now}
          btnClickEvent={this._onBookPressed}
          isClickDisabled={!canGoOn}
          backgroundColor={canGoOn ? undefined : colorTextGreyDark}
          marginTop="20rem"
        />
      </ScreenFrame>
    );
  }
}
