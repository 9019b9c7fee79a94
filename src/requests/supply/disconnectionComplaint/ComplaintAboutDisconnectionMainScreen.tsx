import { OwnAccountStep } from '@/requests/common/steps/OwnAccountStep';

import { disconnectionComplaint, type Entries } from './wizard';

export class ComplaintAboutDisconnectionMainScreen extends OwnAccountStep<Entries> {
  readonly wizard = disconnectionComplaint;
}
