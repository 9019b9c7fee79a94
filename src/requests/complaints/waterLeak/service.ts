/*
 * Describes the leak report to the rest of the app: its menu entry, that guests may use it, how it
 * starts, and its two screens, each imported on demand.
 */
import { MyNavigation } from '@/app/navigation/MyNavigation';
import { MENU_IDS } from '@/app/navigation/serviceMenu';
import type { Service } from '@/services/Service';

export const waterLeak: Service = {
  menuId: MENU_IDS.WATER_LEAKAGE,
  picture: 'ic_dash_option_report_water_leakage',
  guests: true,
  startsAtOnce: true,
  start: (caller) => MyNavigation.goToReportWaterLeakage(caller),
  screens: {
    EnterUserDetailsScreen: () => import('./EnterUserDetailsScreen'),
    ReportWaterLeakageScreen: () => import('./ReportWaterLeakageScreen'),
  },
};
