import { AccountStep } from '@/requests/common/steps/AccountStep';

import { disconnectionComplaint, type Entries } from './wizard';

export class ComplaintAboutDisconnectionMainScreen extends AccountStep<Entries> {
  readonly wizard = disconnectionComplaint;
}
