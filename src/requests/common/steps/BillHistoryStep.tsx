import { numberOfAccount } from '@/app/helpers/accountNumbers';
import { textOf } from '@/app/helpers/JsonHelpers';
import { savedNumbers } from '@/requests/common/accountValues';
import { BillHistory } from '@/requests/common/fields/BillHistory';
import { neededBills } from '@/requests/common/fields/bills';
import type { BillHistoryRow } from '@/shared/bills/bill';

import { DetailsStep } from './DetailsStep';
import { stepState } from './WizardStep';

const MONTHS = 6;

const start = { ...stepState, arrayBills: [] as BillHistoryRow[] };

/** Shows the premise, and below it the latest bills of the account. */
export abstract class BillHistoryStep<Entries> extends DetailsStep<Entries, typeof start> {
  state = start;

  /** The step goes on without them. */
  componentDidMount() {
    super.componentDidMount();
    const { task, customer, saved } = this.request;
    const accountNumber = textOf(task ? numberOfAccount(savedNumbers(saved)) : customer.accountId);
    neededBills(this, accountNumber, MONTHS, (arrayBills) => this.setState({ arrayBills })).load();
  }

  renderInputs() {
    return <BillHistory caller={this.caller} bills={this.state.arrayBills} />;
  }
}
