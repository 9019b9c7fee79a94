/*
 * Registers the NOC request as a service: its code, menu entry and picture, the way into its first
 * screen from a menu row or from an existing task, and dynamic imports that load the code of its
 * screens on demand.
 */
import { MyNavigation } from '@/app/navigation/MyNavigation';
import { MENU_IDS } from '@/app/navigation/serviceMenu';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { Service } from '@/services/Service';

export const nocRequest: Service = {
  code: SERVICE_CODES.nocRequest,
  menuId: MENU_IDS.NOC_REQUEST,
  picture: 'ic_noc_request_icon',
  start: (caller, { menuItem }) => MyNavigation.goToNocRequestMainDetailsScreen(caller, menuItem),
  reopen: (caller, task) => MyNavigation.goToNocRequestMainDetailsScreen(caller, task, true),
  screens: {
    NocRequestMainDetailsScreen: () => import('./NocRequestMainDetailsScreen'),
    NocRequestLocationDetailsScreen: () => import('./NocRequestLocationDetailsScreen'),
    NocRequestAttachmentsScreen: () => import('./NocRequestAttachmentsScreen'),
  },
};
