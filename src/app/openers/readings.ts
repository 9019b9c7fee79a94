import type { AccountRow } from '@/app/replies/accounts';
import type { SmrHistoryRow } from '@/app/replies/readings';
import type { PanelData } from '@/app/replies/requests';
import type { TaskItem } from '@/app/replies/tracking';

import { opens } from './opener';

export const readings = {
  goToSelfMeterReadingInfoScreen: opens(
    'SelfMeterReadingInfoScreen',
    (
      selectedAccountObj: AccountRow = {},
      isEditMode = false,
      item: PanelData = {},
      sendBackItem: Partial<TaskItem> = {},
    ) => ({
      selectedAccountObj,
      isEditMode,
      item,
      sendBackItem,
    }),
  ),
  goToSelfMeterReadingAddScreen: opens(
    'SelfMeterReadAddScreen',
    (
      selectedAccountObj: AccountRow = {},
      lastMeterInfoObj: Partial<SmrHistoryRow> = {},
      isEditMode = false,
      itemData: PanelData = {},
      sendBackItem: Partial<TaskItem> = {},
    ) => ({ selectedAccountObj, lastMeterInfoObj, isEditMode, itemData, sendBackItem }),
  ),

  goToWaterLeakAlarmDetailsScreen: opens('WaterLeakAlarmDetailsSreen'),
  gotowaterconsumption: opens('WaterCunsumtion'),
};
