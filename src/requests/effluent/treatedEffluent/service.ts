import { MyNavigation } from '@/app/navigation/MyNavigation';
import { MENU_IDS } from '@/app/navigation/serviceMenu';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { Service } from '@/services/Service';

export const treatedEffluent: Service = {
  code: SERVICE_CODES.treatedEffluent,
  menuId: MENU_IDS.TREATED_EFFLUENT,
  picture: 'ic_treated_effluent',
  start: (caller) => MyNavigation.goToTreatedRequestDetailsScreen(caller),
  reopen: (caller, task) => MyNavigation.goToTreatedRequestDetailsScreen(caller, task, true),
  screens: {
    TreatedRequestDetailsScreen: () => import('./TreatedRequestDetailsScreen'),
    TreatedApplicatDetailsScreen: () => import('./TreatedApplicatDetailsScreen'),
    TreatedPropertyDetailsScreen: () => import('./TreatedPropertyDetailsScreen'),
    TreatedAttachmentsScreen: () => import('./TreatedAttachmentsScreen'),
  },
};
