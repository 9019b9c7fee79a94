import type { Screens } from '../ui/lazyScreen';

export const readingsScreens: Screens = {
  WaterCunsumtion: () => import('./consumption/WaterCunsumtion'),
  WaterLeakAlarmDetailsSreen: () => import('./alarms/WaterLeakAlarmDetailsSreen'),
};
