/*
 * Maps route names to import functions, so a screen's module is loaded only when its function is
 * called.
 */
import type { Screens } from '@/ui/screen/lazyScreen';

export const trackingScreens: Screens = {
  MyRequestScreen: () => import('./MyRequestScreen'),
  MyTaskScreen: () => import('./MyTaskScreen'),
  OnlineRequestScreen: () => import('./onlineRequest/OnlineRequestScreen'),
  SurveyFormMainScreen: () => import('./survey/SurveyFormMainScreen'),
};
