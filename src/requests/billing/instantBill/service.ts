import { MyNavigation } from '@/app/navigation/MyNavigation';
import { MENU_IDS } from '@/app/navigation/serviceMenu';
import type { Service } from '@/services/Service';

export const instantBill: Service = {
  menuId: MENU_IDS.INSTANT_BILL,
  picture: 'ic_dash_option_instant_bill_request',
  start: (caller) => MyNavigation.goToRequestForInstantBillsScreen(caller),
  screens: {
    RequestForInstantBillsScreen: () => import('./RequestForInstantBillsScreen'),
    RequestForInstantBillDetailsScreen: () => import('./RequestForInstantBillDetailsScreen'),
  },
};
