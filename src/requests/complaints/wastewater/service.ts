/*
 * Describes the wastewater complaint to the rest of the app: its code, its menu entry, where
 * guests find it, how it starts and which screens it has.
 */
import { MyNavigation } from '@/app/navigation/MyNavigation';
import { MENU_IDS } from '@/app/navigation/serviceMenu';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { Service } from '@/services/Service';

export const wastewaterComplaint: Service = {
  code: SERVICE_CODES.wastewaterComplaint,
  menuId: MENU_IDS.GENERIC_COMPLAINTS,
  picture: 'icon_generic_complaints',
  guests: ['home', 'catalogue'],
  start: (caller) => MyNavigation.goToGenericComplaintMainScreen(caller),
  // A reopened complaint enters by the same first screen as a new one, but brings its task along.
  reopen: (caller, task) => MyNavigation.goToGenericComplaintMainScreen(caller, true, task),
  screens: {
    // Each screen is imported by a function, so its module is loaded when that function is called.
    GenericComplaintsDetailsScreen: () => import('./GenericComplaintsDetailsScreen'),
    GenericComplaintsMainScreen: () => import('./GenericComplaintsMainScreen'),
    GenericComplaintsPropertyDetailsScreen: () => import('./GenericComplaintsPropertyDetailsScreen'),
  },
};
