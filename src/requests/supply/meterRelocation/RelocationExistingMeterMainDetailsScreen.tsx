import { AccountStep } from '@/requests/common/steps/AccountStep';

import { meterRelocation, type Entries } from './wizard';

export class RelocationExistingMeterMainDetailsScreen extends AccountStep<Entries> {
  readonly wizard = meterRelocation;
}
