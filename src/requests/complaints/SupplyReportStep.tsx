import type { ReactNode } from 'react';

import { lacksNewNumber } from '@/app/helpers/accountNumbers';
import type { AccountRow } from '@/app/replies/accounts';
import { Strings } from '@/app/texts/Strings';
import type { AccountEntries, AccountStepState } from '@/requests/common/steps/AccountStep';
import { OwnAccountStep } from '@/requests/common/steps/OwnAccountStep';
import type { WizardRequest } from '@/requests/common/wizard';
import { isBlank, type Check } from '@/ui/forms/checks';
import type { FailurePolicy } from '@/ui/screen/serverCall';

/** The first step of the reports about an account's supply, whose lists follow the choice of the account. */
export abstract class SupplyReportStep<
  Entries extends AccountEntries,
  State extends AccountStepState = AccountStepState,
> extends OwnAccountStep<Entries, State> {
  readonly listsPolicy: FailurePolicy = { failures: 'plain' };
  readonly offersAccountsAtOnce = true;

  loadLists() {
    return this.accounts.load();
  }

  /** The last step can't do without the types of complaints. */
  needs() {
    return [this.state.selectedAccountObj ? this.lists : this.accounts];
  }

  isLegacy(row: AccountRow) {
    return lacksNewNumber(row);
  }

  chooseAccount(row?: AccountRow, customer?: WizardRequest['customer']) {
    super.chooseAccount(row, customer);
    if (row) this.lists.load();
  }

  checks(): Check[] {
    return [
      [isBlank(this.state.accountId), Strings.err_enter_account_id, this.fields.accountId],
      ...this.accountChecks(),
    ];
  }

  renderAlternateNumber(): ReactNode {
    return null;
  }
}
