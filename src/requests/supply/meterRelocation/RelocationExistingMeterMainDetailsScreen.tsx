import { AccountStep } from '@/requests/common/steps/AccountStep';

import { meterRelocation, type Entries } from './wizard';

export class RelocationExistingMeterMainDetailsScreen extends AccountStep<Entries> {
  readonly wizard = meterRelocation;
  readonly invalidNumberMsg = 'err_msg_gsm_number_invalid';
}
