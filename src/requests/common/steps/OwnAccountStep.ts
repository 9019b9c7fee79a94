import type { SavedRequest } from '@/requests/common/savedRequest';
import type { WizardRequest } from '@/requests/common/wizard';
import type { Check } from '@/ui/forms/checks';

import { AccountStep, type AccountEntries, type AccountStepState } from './AccountStep';

/**
 * The account step of the wizards that are opened with a `menuItem`. The account is checked first, nobody is
 * shown before it is chosen, and a saved request reopens only while its account is the customer's own.
 */
export abstract class OwnAccountStep<
  Entries extends AccountEntries,
  State extends AccountStepState = AccountStepState,
> extends AccountStep<Entries, State> {
  holderBefore(): WizardRequest['customer'] {
    return {};
  }

  mayReopen(saved: SavedRequest) {
    return this.holdsAccountOf(saved);
  }

  checks(): Check[] {
    return [...this.accountChecks(), ...this.numberChecks()];
  }
}
