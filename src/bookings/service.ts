import type { Service } from '@/services/Service';

/** The catalogue asks first whether the visit is a new one, and goes on from there. */
export const wetlandVisit: Service = {
  code: 'WETLBKN',
  picture: 'AI_Wetland_Icon',
  screens: {
    WetLandAppointmentBooking: () => import('./picker/WetLandAppointmentBooking'),
    WetLandDetailsScreen: () => import('./details/WetLandDetailsScreen'),
    WetlandBookStatusScreen: () => import('./receipt/WetlandBookStatusScreen'),
    WetlandAppointmentFeedbackScreen: () => import('./survey/WetlandAppointmentFeedbackScreen'),
    WetlandFeebackSucess: () => import('./survey/WetlandFeebackSucess'),
  },
};
