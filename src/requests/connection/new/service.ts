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

const connection = (
  what: Pick<Service, 'code' | 'menuId' | 'picture'>,
  [ofNew, ofEdit]: [ofNew: number, ofEdit: number],
): Service => ({
  ...what,
  start: (caller) => MyNavigation.goToConnectionMainScreen(caller, ofNew),
  reopen: (caller, task) =>
    MyNavigation.goToConnectionMainScreen(
      caller,
      ofEdit,
      task.ProcessId,
      task.TaskID,
      task.ServiceReferenceNumber,
      task,
    ),
  screens,
});

export const singleConnection = connection(
  {
    code: SERVICE_CODES.singleConnection,
    menuId: MENU_IDS.SINGLE_CONNECTION,
    picture: 'ic_dash_option_single_connection',
  },
  [MODES.MODE_SINGLE_CONNECTION, MODES.MODE_EDIT_TASK_SINGLE_CONNECTION],
);

export const multipleConnection = connection(
  {
    code: SERVICE_CODES.multipleConnection,
    menuId: MENU_IDS.MULTIPLE_CONNECTION,
    picture: 'ic_dash_option_multiple_connection',
  },
  [MODES.MODE_MULTIPLE_CONNECTION, MODES.MODE_EDIT_TASK_MULTIPLE_CONNECTION],
);
