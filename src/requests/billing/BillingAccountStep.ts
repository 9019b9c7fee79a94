import { lacksNewNumber } from '@/app/helpers/accountNumbers';
import type { AccountRow } from '@/app/replies/accounts';
import { Strings } from '@/app/texts/Strings';
import type { SavedRequest } from '@/requests/common/savedRequest';
import { AccountStep, type AccountEntries, type AccountStepState } from '@/requests/common/steps/AccountStep';
import { isBlank, type Check } from '@/ui/forms/checks';

/** How the complaint about a bill and the change of tariff have their account picked. */
export abstract class BillingAccountStep<
  Entries extends AccountEntries,
  State extends AccountStepState,
> extends AccountStep<Entries, State> {
  readonly needsLists = true;

  isLegacy(row: AccountRow) {
    return lacksNewNumber(row);
  }

  mayReopen(saved: SavedRequest) {
    return this.holdsAccountOf(saved);
  }

  accountChecks(): Check[] {
    const isEmpty = !this.task && isBlank(this.state.accountId);
    return [[isEmpty, Strings.err_enter_account_id, this.fields.accountId], ...super.accountChecks()];
  }
}
