import { MyNavigation } from '@/app/navigation/MyNavigation';
import { MENU_IDS } from '@/app/navigation/serviceMenu';
import { MODES } from '@/app/tables/modes';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { Service } from '@/services/Service';
import type { Screens } from '@/ui/screen/lazyScreen';

const screens: Screens = {
  ConnectionMainDetailsScreen: () => import('./ConnectionMainDetailsScreen'),
  BuildingPermitDetailsScreen: () => import('./BuildingPermitDetailsScreen'),
  ConnectionPremiseDetailsScreen: () => import('./ConnectionPremiseDetailsScreen'),
  ConnectionOtherDetailsScreen: () => import('./ConnectionOtherDetailsScreen'),
  NewConnectionsAttachmentScreen: () => import('./NewConnectionsAttachmentScreen'),
};

export const singleConnection: Service = {
  code: SERVICE_CODES.singleConnection,
  menuId: MENU_IDS.SINGLE_CONNECTION,
  picture: 'ic_dash_option_single_connection',
  start: (caller) => MyNavigation.goToConnectionMainScreen(caller, MODES.MODE_SINGLE_CONNECTION),
  reopen: (caller, task) =>
    MyNavigation.goToConnectionMainScreen(
      caller,
      MODES.MODE_EDIT_TASK_SINGLE_CONNECTION,
      task.ProcessId,
      task.TaskID,
      task.ServiceReferenceNumber,
      task,
    ),
  screens,
};

export const multipleConnection: Service = {
  code: SERVICE_CODES.multipleConnection,
  menuId: MENU_IDS.MULTIPLE_CONNECTION,
  picture: 'ic_dash_option_multiple_connection',
  start: (caller) => MyNavigation.goToConnectionMainScreen(caller, MODES.MODE_MULTIPLE_CONNECTION),
  reopen: (caller, task) =>
    MyNavigation.goToConnectionMainScreen(
      caller,
      MODES.MODE_EDIT_TASK_MULTIPLE_CONNECTION,
      task.ProcessId,
      task.TaskID,
      task.ServiceReferenceNumber,
      task,
    ),
  screens,
};
