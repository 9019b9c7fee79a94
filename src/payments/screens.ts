import type { Screens } from '../ui/lazyScreen';

export const paymentsScreens: Screens = {};
