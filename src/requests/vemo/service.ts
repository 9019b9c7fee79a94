import { isJsonEmpty } from '../../app/JsonHelpers';
import { MyNavigation } from '../../app/MyNavigation';
import { MENU_IDS } from '../../app/serviceMenu';
import type { Service } from '../../services/Service';

export const vemoOrder: Service = {
  code: 'WWVEMO',
  menuId: MENU_IDS.VEMO_REQUEST,
  picture: 'VEMO-service',
  needsErpCustomer: true,
  start: (caller, { registerId = {}, statusOfVemoUser }) =>
    isJsonEmpty(registerId.OwnFamilyData)
      ? MyNavigation.goToVemoApplicationDetailsScreen(caller, undefined, false, statusOfVemoUser)
      : MyNavigation.goToVemoOrderFullfillmentRequestDetailsScreen(caller, registerId),
  reopen: (caller, task) => MyNavigation.goToVemoOrderFullfillmentRequestDetailsScreen(caller, task, true),
  screens: {},
};
