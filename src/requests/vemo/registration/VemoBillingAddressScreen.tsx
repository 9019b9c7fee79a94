import { keepIn } from '@/requests/common/keepIn';
import { stepState, WizardStep } from '@/requests/common/steps/WizardStep';
import { addressOf, registrationChecks } from '@/requests/vemo/addresses/address';
import { AddressFields } from '@/requests/vemo/addresses/AddressFields';
import { Section } from '@/ui/components/content/Section';

import { registration, VemoOrderAttachment, type Entries } from './wizard';

const start = { ...stepState, address: addressOf() };

export class VemoBillingAddressScreen extends WizardStep<Entries, typeof start> {
  state = start;
  readonly wizard = registration;
  readonly kept = keepIn(VemoOrderAttachment, { values: ['address'] });

  checks() {
    return registrationChecks(this.state.address);
  }

  entries() {
    return this.enter({ address: this.state.address });
  }

  renderContent() {
    return (
      <Section>
        <AddressFields
          screen={this}
          rows={['billingLines', 'postalCode']}
          value={this.state.address}
          onChange={(address) => this.setState({ address })}
        />
      </Section>
    );
  }
}
