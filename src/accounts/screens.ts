import type { Screens } from '../ui/lazyScreen';

export const accountsScreens: Screens = {};
