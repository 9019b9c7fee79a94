import { AccountStep } from '@/requests/common/steps/AccountStep';

import { reconnection, type Entries } from './wizard';

export class RequestForReconnectionScreen extends AccountStep<Entries> {
  readonly wizard = reconnection;
}
