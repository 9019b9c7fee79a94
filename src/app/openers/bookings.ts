import type { AppointmentHistoryRow } from '@/app/replies/bookings';
import type { BookingReceiptItem, BranchBookingItem, MovedBooking, WetlandBookingItem } from '@/bookings/common/items';

import { opens, opensAnew } from './opener';

const picker = (item?: MovedBooking, isEditMode = false) => ({ item, isEditMode });

const receipt = (item: BookingReceiptItem = {}) => ({ item });

// The history can open over a booking whose answer got lost, and begin another from there.
export const bookings = {
  goToNewAppointmentBookingHistory: opensAnew(
    'AppointmentBookingHistory',
    (item: string = '', isEditMode = false, isWetLand = false, isExistingAppointment = false) => ({
      item,
      isEditMode,
      isWetLand,
      isExistingAppointment,
    }),
  ),
  goToNewAppointmentBooking: opensAnew('NewAppointmentBooking', picker),
  goToNewAppointmentDetailsScreen: opensAnew('NewAppointmentDetailsScreen', (item: BranchBookingItem) => ({ item })),
  goToNewAppointmentBookingStatusScreen: opens('AppointmentBookingStatusScreen', receipt),

  goToWetLandAppointmentBooking: opensAnew('WetLandAppointmentBooking', picker),
  goToWetLandAppointmentBookingDetails: opensAnew('WetLandDetailsScreen', (item: WetlandBookingItem) => ({ item })),
  goToNewWetlandBookingStatusScreen: opens('WetlandBookStatusScreen', receipt),
  goToWetLandAppointmentFeedbackScreen: opens('WetlandAppointmentFeedbackScreen', (item: AppointmentHistoryRow) => ({
    item,
  })),
  goToWetlandBookingSucessScreen: opens('WetlandFeebackSucess'),
  goToWetLandFeedbackSuccessScreen: opens('WetlandFeebackSucess'),
};
