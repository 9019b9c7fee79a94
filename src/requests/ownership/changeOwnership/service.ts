import { MyNavigation } from '@/app/navigation/MyNavigation';
import { MENU_IDS } from '@/app/navigation/serviceMenu';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { Service } from '@/services/Service';

export const changeOwnership: Service = {
  code: SERVICE_CODES.changeOwnership,
  menuId: MENU_IDS.CHANGE_OWNERSHIP,
  picture: 'ic_dash_option_change_ownership',
  start: (caller) => MyNavigation.goToRequestForChangeOwnershipMainScreen(caller),
  reopen: (caller, task) => MyNavigation.goToRequestForChangeOwnershipMainScreen(caller, task),
  screens: {
    RequestForChangeOwnershipMainScreen: () => import('./RequestForChangeOwnershipMainScreen'),
    RequestForChangeOwnershipNewCustomerScreen: () => import('./RequestForChangeOwnershipNewCustomerScreen'),
    RequestForChangeOwnershipPremiseScreen: () => import('./RequestForChangeOwnershipPremiseScreen'),
    RequestForChangeOwnsershipAttachment: () => import('./RequestForChangeOwnsershipAttachment'),
  },
};
