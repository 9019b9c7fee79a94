import type { Screens } from '../ui/lazyScreen';

export const readingsScreens: Screens = {};
