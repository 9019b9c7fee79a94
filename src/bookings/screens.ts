import type { Screens } from '../ui/lazyScreen';

export const bookingsScreens: Screens = {};
