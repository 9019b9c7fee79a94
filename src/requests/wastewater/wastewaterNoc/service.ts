/*
 * Describes the service to the rest of the app: its code and menu entry, how it is started or
 * reopened, and which screens it has. The screens are given as dynamic imports, so this
 * description doesn't pull in their code by itself.
 */
import { MyNavigation } from '@/app/navigation/MyNavigation';
import { MENU_IDS } from '@/app/navigation/serviceMenu';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { Service } from '@/services/Service';

export const wastewaterNoc: Service = {
  code: SERVICE_CODES.wastewaterNoc,
  menuId: MENU_IDS.NOC_WASTE_WATER,
  picture: 'icon_noc_wastewater',
  guests: ['home'],
  start: (caller) => MyNavigation.goToNocWasteWater(caller),
  // Opens the same page as start, but hands over the task to go on with.
  reopen: (caller, task) => MyNavigation.goToNocWasteWater(caller, task, true),
  screens: {
    NocWasteWaterMainScreen: () => import('./NocWasteWaterMainScreen'),
    NocWasteWaterAppDetailsScreen: () => import('./NocWasteWaterAppDetailsScreen'),
    NocWasteWaterSpecialRequestScreen: () => import('./NocWasteWaterSpecialRequestScreen'),
    NocWaterConnectionMapScreen: () => import('./NocWaterConnectionMapScreen'),
    NocWasteWaterAttachmentsScreen: () => import('./NocWasteWaterAttachmentsScreen'),
  },
};
