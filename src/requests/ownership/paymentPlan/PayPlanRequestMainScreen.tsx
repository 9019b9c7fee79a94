import { Strings } from '../../../app/Strings';
import { isBlank, type Check } from '../../../ui/checks';
import { OwnAccountStep } from '../../common/OwnAccountStep';
import { paymentPlan, type Entries } from './wizard';

export class PayPlanRequestMainScreen extends OwnAccountStep<Entries> {
  readonly wizard = paymentPlan;
  readonly needsLists = true;

  checks(): Check[] {
    return [[isBlank(this.state.accountId), Strings.err_enter_account_id, this.fields.accountId], ...super.checks()];
  }
}
