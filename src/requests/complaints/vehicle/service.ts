import { MyNavigation } from '@/app/navigation/MyNavigation';
import { MENU_IDS } from '@/app/navigation/serviceMenu';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { Service } from '@/services/Service';

export const vehicleComplaint: Service = {
  code: SERVICE_CODES.vehicleComplaint,
  menuId: MENU_IDS.VEHICLE_COMPLAINTS,
  picture: 'ic_dash_option_vehicle_complaint',
  guests: true,
  start: (caller, { menuItem }) => MyNavigation.goToComlaintAboutVehicleMainDetailsScreen(caller, menuItem),
  screens: {
    ComplaintAboutVehicleLocationDetailsScreen: () => import('./ComplaintAboutVehicleLocationDetailsScreen'),
    ComplaintAboutVehicleMainDetailsScreen: () => import('./ComplaintAboutVehicleMainDetailsScreen'),
  },
};
