import { MyNavigation } from '@/app/navigation/MyNavigation';
import { MENU_IDS } from '@/app/navigation/serviceMenu';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { Service } from '@/services/Service';

export const additionalConnection: Service = {
  code: SERVICE_CODES.additionalConnection,
  menuId: MENU_IDS.NEW_ADDITIONAL_WATER_CONNECTION,
  picture: 'ic_new_additional_connection',
  start: (caller) => MyNavigation.goToNewAdditionalWaterConnection(caller),
  reopen: (caller, task) => MyNavigation.goToNewAdditionalWaterConnection(caller, true, task),
  screens: {
    NewAdditionalWaterConnectionScreen: () => import('./NewAdditionalWaterConnectionScreen'),
    NewAdditionalWaterConnectionPremiseDetails: () => import('./NewAdditionalWaterConnectionPremiseDetails'),
    NewAdditionalWaterConnectionAttachmentsScreen: () => import('./NewAdditionalWaterConnectionAttachmentsScreen'),
  },
};
