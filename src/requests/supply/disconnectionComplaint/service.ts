import { MyNavigation } from '@/app/navigation/MyNavigation';
import { MENU_IDS } from '@/app/navigation/serviceMenu';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { Service } from '@/services/Service';

export const disconnectionComplaint: Service = {
  code: SERVICE_CODES.disconnectionComplaint,
  menuId: MENU_IDS.DISCONNECTION,
  picture: 'ic_dash_option_disconnection',
  start: (caller) => MyNavigation.goToComplaintAboutDisconnectionMainScreen(caller),
  reopen: (caller, task) => MyNavigation.goToComplaintAboutDisconnectionMainScreen(caller, task),
  screens: {
    ComplaintAboutDisconnectionMainScreen: () => import('./ComplaintAboutDisconnectionMainScreen'),
    ComplaintAboutDisconnectionPremiseScreen: () => import('./ComplaintAboutDisconnectionPremiseScreen'),
    ComplaintAboutDisconnectionAttachmentScreen: () => import('./ComplaintAboutDisconnectionAttachmentScreen'),
  },
};
