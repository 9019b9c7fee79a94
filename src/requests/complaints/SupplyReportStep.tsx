import type { ReactNode } from 'react';

import type { AccountRow } from '../../app/replies/accounts';
import { Strings } from '../../app/Strings';
import { lacksNewNumber } from '../../ui/accounts';
import { isBlank, type Check } from '../../ui/checks';
import type { FailurePolicy } from '../../ui/serverCall';
import type { AccountEntries, AccountStepState } from '../common/AccountStep';
import { OwnAccountStep } from '../common/OwnAccountStep';
import type { WizardRequest } from '../common/wizard';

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
