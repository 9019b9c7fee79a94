import Constants from 'expo-constants';

import type table from '../../config/settings.json';

// app.config.ts writes them into the build.
export const settings = Constants.expoConfig!.extra!.settings as Record<keyof typeof table, string>;
