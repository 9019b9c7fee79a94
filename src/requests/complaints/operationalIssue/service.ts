import { MyNavigation } from '@/app/navigation/MyNavigation';
import { MENU_IDS } from '@/app/navigation/serviceMenu';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { Service } from '@/services/Service';

export const operationalIssue: Service = {
  code: SERVICE_CODES.operationalIssue,
  menuId: MENU_IDS.OPERATIONAL_ISSUES,
  picture: 'ic_operational_issue',
  start: (caller) => MyNavigation.goToOperationalIssuesScreen(caller),
  screens: {
    OperationalIssueComplaintDetailsScreen: () => import('./OperationalIssueComplaintDetailsScreen'),
    OperationalIssuesPremiseScreen: () => import('./OperationalIssuesPremiseScreen'),
    OperationalIssuesScreen: () => import('./OperationalIssuesScreen'),
  },
};
