import type { Screens } from '@/ui/screen/lazyScreen';

export const bookingsScreens: Screens = {
  NewAppointmentBooking: () => import('./picker/NewAppointmentBooking'),
  NewAppointmentDetailsScreen: () => import('./details/NewAppointmentDetailsScreen'),
  AppointmentBookingStatusScreen: () => import('./receipt/AppointmentBookingStatusScreen'),
  AppointmentBookingHistory: () => import('./history/AppointmentBookingHistory'),
};
