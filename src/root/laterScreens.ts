import { accountsScreens } from '@/accounts/screens';
import { authScreens } from '@/auth/screens';
import { bookingsScreens } from '@/bookings/screens';
import { dashboardScreens } from '@/dashboard/screens';
import { paymentsScreens } from '@/payments/screens';
import { readingsScreens } from '@/readings/screens';
import { services } from '@/services/list';
import { trackingScreens } from '@/tracking/screens';
import { sharedScreens } from '@/ui/pages/screens';
import type { Screens } from '@/ui/screen/lazyScreen';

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
