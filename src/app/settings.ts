import Constants from 'expo-constants';

import table from '../../config/settings.json';

type Settings = Record<keyof typeof table, string>;

// app.config.ts writes them into the build; unit tests run with the sandbox's values.
export const settings: Settings =
  (Constants.expoConfig?.extra?.settings as Settings | undefined) ??
  (Object.fromEntries(Object.entries(table).map(([name, row]) => [name, row.sandbox])) as Settings);
