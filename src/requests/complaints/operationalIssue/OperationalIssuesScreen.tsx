import { accountLabel } from '@/app/helpers/accountNumbers';
import { Details, type Detail } from '@/requests/common/blocks/Details';
import { AccountStep, holder } from '@/requests/common/steps/AccountStep';
import { civilId } from '@/requests/complaints/supplyReport';

import { operationalIssue, type Entries } from './wizard';

export class OperationalIssuesScreen extends AccountStep<Entries> {
  readonly wizard = operationalIssue;

  entries() {
    return this.enter({ accountLabel: accountLabel(this.state.selectedAccountObj ?? {}) });
  }

  holderDetails(): Detail[] {
    return [holder.name, holder.arabicName, holder.email, civilId, holder.gsmNumber];
  }

  renderAccount() {
    return (
      <>
        {super.renderAccount()}
        <Details request={this.request} details={[['legacy_account_number', 'accountId', null]]} />
      </>
    );
  }

  renderAlternateNumber() {
    return null;
  }
}
