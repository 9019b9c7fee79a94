import { Strings } from '@/app/texts/Strings';
import { OwnAccountStep } from '@/requests/common/steps/OwnAccountStep';
import { isBlank, type Check } from '@/ui/forms/checks';

import { paymentPlan, type Entries } from './wizard';

export class PayPlanRequestMainScreen extends OwnAccountStep<Entries> {
  readonly wizard = paymentPlan;
  readonly needsLists = true;

  checks(): Check[] {
    return [[isBlank(this.state.accountId), Strings.err_enter_account_id, this.fields.accountId], ...super.checks()];
  }
}
