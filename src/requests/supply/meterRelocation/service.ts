import { MyNavigation } from '@/app/navigation/MyNavigation';
import { MENU_IDS } from '@/app/navigation/serviceMenu';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { Service } from '@/services/Service';

export const meterRelocation: Service = {
  code: SERVICE_CODES.meterRelocation,
  menuId: MENU_IDS.RELOCATION_WATER_METER,
  picture: 'ic_dash_option_relocation_water_meter',
  start: (caller, { menuItem }) => MyNavigation.goToRelocationExistingMeterMainDetailsScreen(caller, menuItem),
  reopen: (caller, task) => MyNavigation.goToRelocationExistingMeterMainDetailsScreen(caller, task, true),
  screens: {
    RelocationExistingMeterMainDetailsScreen: () => import('./RelocationExistingMeterMainDetailsScreen'),
    RelocationExistingMeterPremiseDetailsScreen: () => import('./RelocationExistingMeterPremiseDetailsScreen'),
    RelocationExistingMeterAttachmentsScreen: () => import('./RelocationExistingMeterAttachmentsScreen'),
  },
};
