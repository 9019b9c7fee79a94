import { MyNavigation } from '@/app/navigation/MyNavigation';
import { MENU_IDS } from '@/app/navigation/serviceMenu';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { Service } from '@/services/Service';

export const changeTariff: Service = {
  code: SERVICE_CODES.changeTariff,
  menuId: MENU_IDS.CHANGE_TARRIF,
  picture: 'ic_dash_option_change_tariff_request',
  start: (caller) => MyNavigation.goToChangeTarrifRequestMainScreen(caller),
  reopen: (caller, task) => MyNavigation.goToChangeTarrifRequestMainScreen(caller, task, true),
  screens: {
    ChangeTarrifRequestMainScreen: () => import('./ChangeTarrifRequestMainScreen'),
    ChangeTarrifRequestMeterDetailsScreen: () => import('./ChangeTarrifRequestMeterDetailsScreen'),
    ChangeTarrifRequestPremiseDetails: () => import('./ChangeTarrifRequestPremiseDetails'),
    ChagneTarrifRequestAttachments: () => import('./ChagneTarrifRequestAttachments'),
  },
};
