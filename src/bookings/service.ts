import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { Service } from '@/services/Service';

/** The catalogue asks first whether the visit is a new one, and goes on from there. */
export const wetlandVisit: Service = {
  code: SERVICE_CODES.wetlandVisit,
  picture: 'AI_Wetland_Icon',
  screens: {
    WetLandAppointmentBooking: () => import('./picker/WetLandAppointmentBooking'),
    WetLandDetailsScreen: () => import('./details/WetLandDetailsScreen'),
    WetlandBookStatusScreen: () => import('./receipt/WetlandBookStatusScreen'),
    WetlandAppointmentFeedbackScreen: () => import('./survey/WetlandAppointmentFeedbackScreen'),
    WetlandFeebackSucess: () => import('./survey/WetlandFeebackSucess'),
  },
};
