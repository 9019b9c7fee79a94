import { MENU_IDS } from '@/app/navigation/serviceMenu';

import * as records from './records';
import type { Service } from './Service';

/** Every service that the app knows. The server's menu says which of them are on offer, and in what order. */
export const services: Service[] = [
  ...Object.values(records),
  // Rows of the menu that have a picture and lead nowhere.
  { menuId: MENU_IDS.NEW_CONNECTION, picture: 'ic_dash_option_new_connection', screens: {} },
  { menuId: MENU_IDS.TOPUP_METER_CREDIT, picture: 'ic_topup_credit_meter', screens: {} },
];
