import { MyNavigation } from '@/app/navigation/MyNavigation';
import { MENU_IDS } from '@/app/navigation/serviceMenu';
import { MODES } from '@/app/tables/modes';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { Service } from '@/services/Service';

export const selfMeterReading: Service = {
  code: SERVICE_CODES.selfMeterReading,
  menuCode: 'SMR',
  menuId: MENU_IDS.SELF_METER_READ,
  picture: 'ic_self_meter_read_icon',
  start: (caller) => MyNavigation.goToEnterAccountNo(caller, MODES.MODE_SELECT_ACCOUNT_NO),
  reopen: (caller, task) => MyNavigation.goToEnterAccountNo(caller, MODES.MODE_SELECT_ACCOUNT_NO, task, true),
  screens: {
    SelfMeterReadingInfoScreen: () => import('./selfReading/SelfMeterReadingInfoScreen'),
    SelfMeterReadAddScreen: () => import('./selfReading/SelfMeterReadAddScreen'),
  },
};
