import type { Metrics } from 'react-native-safe-area-context';

/** What is known of the window before it was measured. */
export const firstMetrics: Metrics | undefined = undefined;
