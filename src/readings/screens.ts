import type { Screens } from '@/ui/screen/lazyScreen';

export const readingsScreens: Screens = {
  WaterCunsumtion: () => import('./consumption/WaterCunsumtion'),
  WaterLeakAlarmDetailsSreen: () => import('./alarms/WaterLeakAlarmDetailsSreen'),
};
