import { MyNavigation } from '@/app/navigation/MyNavigation';
import { MENU_IDS } from '@/app/navigation/serviceMenu';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { Service } from '@/services/Service';

export const illegalConnection: Service = {
  code: SERVICE_CODES.illegalConnection,
  menuId: MENU_IDS.ILLIGAL_CONNECTION,
  picture: 'ic_dash_option_illegal_water_connection',
  start: (caller, { menuItem }) => MyNavigation.goToIllegalWaterConnectionMainDetailsScreen(caller, menuItem),
  reopen: (caller, task) => MyNavigation.goToIllegalWaterConnectionMainDetailsScreen(caller, task, true),
  screens: {
    IllegalWaterConnectionAttachmentsScreen: () => import('./IllegalWaterConnectionAttachmentsScreen'),
    IllegalWaterConnectionMainDetailsScreen: () => import('./IllegalWaterConnectionMainDetailsScreen'),
    IllegalWaterConnectionPremiseDetailsScreen: () => import('./IllegalWaterConnectionPremiseDetailsScreen'),
  },
};
