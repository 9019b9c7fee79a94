import { accountsScreens } from '../accounts/screens';
import { authScreens } from '../auth/screens';
import { bookingsScreens } from '../bookings/screens';
import { dashboardScreens } from '../dashboard/screens';
import { paymentsScreens } from '../payments/screens';
import { readingsScreens } from '../readings/screens';
import { services } from '../services/list';
import { trackingScreens } from '../tracking/screens';
import type { Screens } from '../ui/lazyScreen';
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

/** The screens that are loaded when they first open. */
export const laterScreens: Screens = Object.assign({}, ...lists);
