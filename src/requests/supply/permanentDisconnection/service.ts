import { MyNavigation } from '@/app/navigation/MyNavigation';
import { MENU_IDS } from '@/app/navigation/serviceMenu';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { Service } from '@/services/Service';

export const permanentDisconnection: Service = {
  code: SERVICE_CODES.permanentDisconnection,
  menuId: MENU_IDS.PERMANENT_WATER_DISCONNECTION,
  picture: 'ic_dash_option_permanent_water_disconnection',
  start: (caller, { menuItem }) => MyNavigation.goToPermanentWaterDisconnectionMainDetailsScreen(caller, menuItem),
  reopen: (caller, task) => MyNavigation.goToPermanentWaterDisconnectionMainDetailsScreen(caller, task, true),
  screens: {
    PermanentWaterDisconnectionMainDetailsScreen: () => import('./PermanentWaterDisconnectionMainDetailsScreen'),
    PermanentWaterDisconnectionPremiseDetailsScreen: () => import('./PermanentWaterDisconnectionPremiseDetailsScreen'),
    PermanentWaterDisconnectionMeterDetailsScreen: () => import('./PermanentWaterDisconnectionMeterDetailsScreen'),
    PermanentWaterDisconnectionAttachmentsScreen: () => import('./PermanentWaterDisconnectionAttachmentsScreen'),
  },
};
