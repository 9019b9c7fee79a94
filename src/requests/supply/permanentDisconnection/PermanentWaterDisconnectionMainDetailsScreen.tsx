import { AccountStep } from '@/requests/common/steps/AccountStep';

import { permanentDisconnection, type Entries } from './wizard';

export class PermanentWaterDisconnectionMainDetailsScreen extends AccountStep<Entries> {
  readonly wizard = permanentDisconnection;
}
