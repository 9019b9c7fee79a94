import { MyNavigation } from '@/app/navigation/MyNavigation';
import { MENU_IDS } from '@/app/navigation/serviceMenu';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { Service } from '@/services/Service';

export const sewageConnection: Service = {
  code: SERVICE_CODES.sewageConnection,
  menuId: MENU_IDS.NEW_CONNECTION_REQUEST_SEWAGE,
  picture: 'icon_new_connection_disconnection_sewage',
  guests: ['home'],
  start: (caller) => MyNavigation.goToNewConnectionSewageMainScreen(caller),
  reopen: (caller, task) => MyNavigation.goToNewConnectionSewageMainScreen(caller, task, true),
  screens: {
    NewConnectionSewageMainScreen: () => import('./NewConnectionSewageMainScreen'),
    NewConnectionSewagePropertyDetails: () => import('./NewConnectionSewagePropertyDetails'),
    NewConnectionSewageCalculateDischargeFlow: () => import('./NewConnectionSewageCalculateDischargeFlow'),
    SewageConnectionSendBackScreen: () => import('./SewageConnectionSendBackScreen'),
  },
};
