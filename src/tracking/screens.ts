import type { Screens } from '../ui/lazyScreen';

export const trackingScreens: Screens = {
  MyRequestScreen: () => import('./MyRequestScreen'),
  MyTaskScreen: () => import('./MyTaskScreen'),
};
