import { OwnAccountStep } from '@/requests/common/steps/OwnAccountStep';

import { reconnection, type Entries } from './wizard';

export class RequestForReconnectionScreen extends OwnAccountStep<Entries> {
  readonly wizard = reconnection;
}
