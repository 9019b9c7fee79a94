import type { ReactNode } from 'react';

import { textOf } from '@/app/helpers/JsonHelpers';
import { isArabic, isEmailValid } from '@/app/helpers/Validators';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { CreatedBooking } from '@/app/replies/bookings';
import { FieldCipher } from '@/app/server/FieldCipher';
import type { Form } from '@/app/server/Form';
import { Session } from '@/app/session/Session';
import { UserManager, type UserModel } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { confirmByOtp, whenFree } from '@/bookings/common/calls';
import { plainDate } from '@/bookings/common/dates';
import { BOOKED, RESCHEDULED, type BookingItem, type BookingReceiptItem } from '@/bookings/common/items';
import { wetland, type BookingKind } from '@/bookings/common/kinds';
import { ButtonPair } from '@/ui/components/buttons/ButtonPair';
import type { Check } from '@/ui/forms/checks';
import { Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { toldAtTap } from '@/ui/screen/serverCall';
import type { LookoutButton } from '@/ui/screen/UnansweredDialog';

/** The second screen of a booking: the entries, the server's check, the one-time password and the booking itself. */
export abstract class BookingDetailsScreen<Item extends BookingItem, State extends object> extends Screen<
  { item: Item },
  State
> {
  abstract readonly kind: BookingKind;
  abstract get checks(): Check[];
  /** Where the one-time password goes. */
  abstract get contact(): string;
  abstract get checkForm(): Form;
  abstract createForm(otp?: string): Form;
  /** What the receipt shows besides number, outcome and date. */
  abstract get receipt(): BookingReceiptItem;

  /** Fills in what is known of the visitor. */
  abstract _manageUserModelData(): void;
  abstract _renderDetails(): ReactNode;

  /** A guest has none. */
  readonly user = Session.signedInUser;
  private booked?: BookingReceiptItem;

  get item() {
    return this.params.item;
  }

  componentDidMount() {
    this._manageUserModelData();
  }

  _goBack() {
    MyNavigation.goBack(this.caller);
  }

  _onCheckValidations = () => {
    if (this.booked) return this.kind.openReceipt(this.caller, this.booked);
    if (!this.passes(this.checks)) return;
    this.callServer({
      ...toldAtTap,
      operation: this.kind.operations.check,
      form: this.checkForm,
      repeat: 'after reply',
      onSuccess: whenFree(this, () => this._onSlotFree()),
    });
  };

  _onSlotFree() {
    this._apiCallSendOtp();
  }

  _apiCallSendOtp() {
    confirmByOtp(this, {
      kind: this.kind,
      contact: this.contact,
      isReschedule: !!this.item.oldScheduleData,
      onVerified: (otp) => this._apiCallCreateAppointment(otp),
    });
  }

  _apiCallCreateAppointment(otp?: string) {
    const { operations, createFailures } = this.kind;
    this.callServer({
      operation: this.user ? operations.create : operations.createAsGuest,
      form: this.createForm(otp),
      failures: createFailures,
      lookout: this.wayToHistory,
      onSuccess: (reply) => this._onCreateAnswered(reply),
    });
  }

  _onCreateAnswered({ AppointmentNum, ErrorMessage }: CreatedBooking) {
    if (!textOf(AppointmentNum)) return this._showErrorDialog(false, ErrorMessage);
    this.booked = {
      ...this.receipt,
      appointmentNum: AppointmentNum,
      date: plainDate(this.item.selectedTimeSlot.AppointmentDate),
      status: this.item.oldScheduleData ? RESCHEDULED : BOOKED,
    };
    this.kind.openReceipt(this.caller, this.booked);
  }

  /** The history finds a booking by its GSM number or by its user, but not by an e-mail address. */
  private get wayToHistory(): LookoutButton | undefined {
    const { contact, kind } = this;
    const gsm = isEmailValid(contact) ? '' : UserManager.getMobileNumberWithoutCountryCode(contact);
    if (!gsm && !this.user) return undefined;
    return [
      'appointments',
      (caller) => MyNavigation.goToNewAppointmentBookingHistory(caller, gsm, false, kind === wetland, true),
    ];
  }

  render() {
    const title = this.item.oldScheduleData ? Strings.appointment_rescedule : Strings[this.kind.title];
    return (
      <ScreenFrame screen={this} state={this.state} title={title} header={{ onFirstIconClick: () => this._goBack() }}>
        {this._renderDetails()}
        <ButtonPair
          isWide
          back={{ text: Strings.previous, onPress: () => this._goBack() }}
          on={{ text: Strings.confirm, onPress: this._onCheckValidations }}
        />
      </ScreenFrame>
    );
  }
}

/** A company has only its user name. */
export function visitorNameOf({ userOtherData }: UserModel) {
  const arabic = FieldCipher.decryptField(userOtherData.FullNameAr);
  if (UserManager.isLangRTL() && isArabic(arabic)) return arabic;
  return FieldCipher.decryptField(userOtherData.FullNameEn).trim() || textOf(userOtherData.UserName);
}
