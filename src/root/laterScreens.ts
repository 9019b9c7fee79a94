import { accountsScreens } from '../accounts/screens';
import type { RouteName } from '../app/tables/routes';
import { authScreens } from '../auth/screens';
import { bookingsScreens } from '../bookings/screens';
import { dashboardScreens } from '../dashboard/screens';
import { paymentsScreens } from '../payments/screens';
import { readingsScreens } from '../readings/screens';
import { services } from '../services/list';
import { trackingScreens } from '../tracking/screens';
import type { AnyComponent, Screens } from '../ui/lazyScreen';
import { sharedScreens } from '../ui/screens/screens';

const lists: Screens[] = [
  sharedScreens,
  authScreens,
  dashboardScreens,
  accountsScreens,
  paymentsScreens,
  trackingScreens,
  readingsScreens,
  bookingsScreens,
  ...services.map(({ screens }) => screens),
];

/** Loads the screen of a route. One that nobody brings opens a page that says so. */
export async function loadScreen(name: RouteName): Promise<Record<string, AnyComponent>> {
  const load = lists.find((screens) => name in screens)?.[name];
  return load ? load() : { [name]: (await import('./UnbuiltScreen')).UnbuiltScreen };
}
