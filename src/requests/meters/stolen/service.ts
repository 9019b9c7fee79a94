import { MyNavigation } from '@/app/navigation/MyNavigation';
import { MENU_IDS } from '@/app/navigation/serviceMenu';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { Service } from '@/services/Service';

export const stolenMeter: Service = {
  code: SERVICE_CODES.stolenMeter,
  menuId: MENU_IDS.MISSING_METER,
  picture: 'ic_dash_option_stolen_meter',
  start: (caller, { menuItem }) => MyNavigation.goToStolenOrMissingMeterMainDetailsScreen(caller, menuItem),
  reopen: (caller, task) => MyNavigation.goToStolenOrMissingMeterMainDetailsScreen(caller, task, true),
  screens: {
    StolenOrMissingMeterMainDetailsScreen: () => import('./StolenOrMissingMeterMainDetailsScreen'),
    StolenOrMissingMeterPremiseDetailsScreen: () => import('./StolenOrMissingMeterPremiseDetailsScreen'),
    StolenOrMissingMeterAttachmentsScreen: () => import('./StolenOrMissingMeterAttachmentsScreen'),
  },
};
