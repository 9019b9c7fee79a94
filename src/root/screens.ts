import { AppSlots } from '@/app/navigation/AppSlots';
import { allRoutes, type RouteName } from '@/app/tables/routes';
import { LoginScreen } from '@/auth/signIn/LoginScreen';
import { SelectLanguageScreen } from '@/auth/signIn/SelectLanguageScreen';
import { lazyPart, lazyScreen, type AnyComponent } from '@/ui/screen/lazyScreen';

import { SplashScreen } from './SplashScreen';

/** Where the app can open: they come with it. Of all others, not even the lists do. */
const first: Partial<Record<RouteName, AnyComponent>> = { SplashScreen, SelectLanguageScreen, LoginScreen };

const later = (name: RouteName) =>
  lazyScreen<string>(async () => (await import('./laterScreens')).laterScreens[name]!(), name);

/** The screen of each route. */
export const screens = Object.fromEntries(allRoutes.map((name) => [name, first[name] ?? later(name)]));

Object.assign(AppSlots, {
  DashboardScreen: screens.DashboardScreen,
  NewDashboardScreen: screens.NewDashboardScreen,
  MyRequestScreen: screens.MyRequestScreen,
  Settings: lazyScreen(() => import('@/dashboard/menu/Settings'), 'Settings'),
  PendingTaskSheet: lazyPart(
    () => import('@/tracking/PendingTaskSheet'),
    'PendingTaskSheet',
    () => null,
  ),
} satisfies typeof AppSlots);
