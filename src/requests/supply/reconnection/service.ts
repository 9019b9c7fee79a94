import { MyNavigation } from '@/app/navigation/MyNavigation';
import { MENU_IDS } from '@/app/navigation/serviceMenu';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { Service } from '@/services/Service';

export const reconnection: Service = {
  code: SERVICE_CODES.reconnection,
  menuId: MENU_IDS.RE_CONNECTION,
  picture: 'ic_dash_option_reconnection_process',
  start: (caller) => MyNavigation.goToRequestForReconnectionScreen(caller),
  reopen: (caller, task) => MyNavigation.goToRequestForReconnectionScreen(caller, task),
  screens: {
    RequestForReconnectionScreen: () => import('./RequestForReconnectionScreen'),
    RequestForReconnectionPremiseDetailsScreen: () => import('./RequestForReconnectionPremiseDetailsScreen'),
    RequestForReconnectionAttachmentScreen: () => import('./RequestForReconnectionAttachmentScreen'),
  },
};
