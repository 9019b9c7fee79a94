import { MyNavigation } from '@/app/navigation/MyNavigation';
import { MENU_IDS } from '@/app/navigation/serviceMenu';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { Service } from '@/services/Service';

export const vacantPremise: Service = {
  code: SERVICE_CODES.vacantPremise,
  menuId: MENU_IDS.VACANT_PREMISE,
  picture: 'ic_dash_option_vacant_premise',
  start: (caller, { menuItem }) => MyNavigation.goToReportVacantPremiseMainDetailsScreen(caller, menuItem),
  reopen: (caller, task) => MyNavigation.goToReportVacantPremiseMainDetailsScreen(caller, task, true),
  screens: {
    ReportVacantPremiseMainDetailsScreen: () => import('./ReportVacantPremiseMainDetailsScreen'),
    ReportVacantPremisePremiseDetailsScreen: () => import('./ReportVacantPremisePremiseDetailsScreen'),
    ReportVacantPremiseAttachmentsScreen: () => import('./ReportVacantPremiseAttachmentsScreen'),
  },
};
