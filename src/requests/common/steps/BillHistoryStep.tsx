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
    neededBills(this, MONTHS, (arrayBills) => this.setState({ arrayBills })).load();
  }

  renderInputs() {
    return <BillHistory caller={this.caller} bills={this.state.arrayBills} />;
  }
}
