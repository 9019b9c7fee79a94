import { AlternateNumberField } from '@/requests/common/fields/ContactFields';
import { AccountStep } from '@/requests/common/steps/AccountStep';

import { illegalConnection, type Entries } from './wizard';

export class IllegalWaterConnectionMainDetailsScreen extends AccountStep<Entries> {
  readonly wizard = illegalConnection;

  numberChecks() {
    return this.waitsForPayment ? [] : super.numberChecks();
  }

  renderAlternateNumber() {
    return (
      <AlternateNumberField
        value={this.state.alternateContactNumber}
        locked={this.waitsForPayment}
        onChange={(alternateContactNumber) => this.setState({ alternateContactNumber })}
      />
    );
  }
}
