import { MyNavigation } from '@/app/navigation/MyNavigation';
import { MODES } from '@/app/tables/modes';

import { localDate, plainDate } from './dates';

// What tells the two kinds of booking apart on every screen.

export const branch = {
  name: 'branch',
  title: 'appointment_booking',
  otpMode: MODES.VALIDATE_APPOINTMENT_OTP,
  shownDate: plainDate,
  showsEndTime: false,
  openPicker: MyNavigation.goToNewAppointmentBooking,
  openReceipt: MyNavigation.goToNewAppointmentBookingStatusScreen,
  operations: {
    check: 'CHECK_APPOINTMENT_BOOKED',
    create: 'CREATE_APPT_LOGIN_USER',
    createAsGuest: 'CREATE_APPT_GUEST_USER',
    list: 'GET_APPOINTMENT_HISTORY',
    cancel: 'MODIFY_APPOINTMENT_REQUEST',
  },
  createFailures: 'sessionless',
} as const;

export const wetland = {
  name: 'wetland',
  title: 'al_tormel_wet_land',
  otpMode: MODES.VALIDATE_WETLAND_OTP,
  shownDate: localDate,
  showsEndTime: true,
  openPicker: MyNavigation.goToWetLandAppointmentBooking,
  openReceipt: MyNavigation.goToNewWetlandBookingStatusScreen,
  operations: {
    check: 'WET_LAND_APPOINTMENT_BOOK',
    create: 'WETLAND_APPOINTMENT_LOGGIN_USER',
    createAsGuest: 'WETLAND_APPOINTMENT_GUEST_USER',
    list: 'GET_WET_LAND_BOOK_HISTORY',
    cancel: 'GET_WET_LAND_CANCEL_APPOINTMENT',
  },
  createFailures: 'plain',
} as const;

export type BookingKind = typeof branch | typeof wetland;
