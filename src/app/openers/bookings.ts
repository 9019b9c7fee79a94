import { opens } from './opener';

const bookingStep = (item: object = {}, isEditMode = false) => ({ item, isEditMode });

const booking = (item: object = {}) => ({ item });

export const bookings = {
  goToNewAppointmentBookingHistory: opens(
    'AppointmentBookingHistory',
    (item = '', isEditMode = false, isWetLand = false, isExistingAppointment = false) => ({
      item,
      isEditMode,
      isWetLand,
      isExistingAppointment,
    }),
  ),
  goToNewAppointmentBooking: opens('NewAppointmentBooking', bookingStep),
  goToNewAppointmentDetailsScreen: opens('NewAppointmentDetailsScreen', bookingStep),
  goToNewAppointmentBookingStatusScreen: opens('AppointmentBookingStatusScreen', booking),

  goToWetLandAppointmentBooking: opens('WetLandAppointmentBooking', bookingStep),
  goToWetLandAppointmentBookingDetails: opens('WetLandDetailsScreen', bookingStep),
  goToNewWetlandBookingStatusScreen: opens('WetlandBookStatusScreen', booking),
  goToWetLandAppointmentFeedbackScreen: opens('WetlandAppointmentFeedbackScreen', booking),
  goToWetlandBookingSucessScreen: opens('WetlandFeebackSucess', booking),
  goToWetLandFeedbackSuccessScreen: opens('WetlandFeebackSucess', booking),
};
