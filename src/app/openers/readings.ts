import type { TaskItem } from '../replies/tracking';
import { opens } from './opener';

export const readings = {
  goToSelfMeterReadingInfoScreen: opens(
    'SelfMeterReadingInfoScreen',
    (selectedAccountObj: object = {}, isEditMode = false, item: object = {}, sendBackItem: Partial<TaskItem> = {}) => ({
      selectedAccountObj,
      isEditMode,
      item,
      sendBackItem,
    }),
  ),
  goToSelfMeterReadingAddScreen: opens(
    'SelfMeterReadAddScreen',
    (
      selectedAccountObj: object = {},
      lastMeterInfoObj: object = {},
      isEditMode = false,
      itemData: object = {},
      sendBackItem: Partial<TaskItem> = {},
    ) => ({ selectedAccountObj, lastMeterInfoObj, isEditMode, itemData, sendBackItem }),
  ),

  goToWaterLeakAlarmDetailsScreen: opens('WaterLeakAlarmDetailsSreen', (item?: object) => ({ item })),
  gotowaterconsumption: opens('WaterCunsumtion'),
};
