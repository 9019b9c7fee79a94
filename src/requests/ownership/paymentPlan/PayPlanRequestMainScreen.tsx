import { AccountStep } from '@/requests/common/steps/AccountStep';

import { paymentPlan, type Entries } from './wizard';

export class PayPlanRequestMainScreen extends AccountStep<Entries> {
  readonly wizard = paymentPlan;
}
