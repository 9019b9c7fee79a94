import { Applicant } from '@/requests/common/blocks/Applicant';
import { contactChecks, contactIn, noContact } from '@/requests/common/fields/contact';
import { ContactFields } from '@/requests/common/fields/ContactFields';
import { keepIn } from '@/requests/common/keepIn';
import { stepState, WizardStep } from '@/requests/common/steps/WizardStep';
import { Section } from '@/ui/components/content/Section';
import type { Check } from '@/ui/forms/checks';

import { allows } from './statuses';
import { assetRelocation, relocation, type Entries } from './wizard';

const start = { ...stepState, ...noContact };

export class AssetRelocationApplicationDetails extends WizardStep<Entries, typeof start> {
  state = start;

  readonly wizard = relocation;
  readonly kept = keepIn(assetRelocation, {
    texts: {
      contactName: ['contactName', 'ContactPersonName'],
      contactNumber: ['contactNumber', 'SecondContact'],
      contactEmail: ['contactEmail', 'ContactEmailAddress'],
    },
  });

  checks(): Check[] {
    const contact = contactIn(this.state);
    if (!allows(this.request, 'contact')) return [];
    return [...contactChecks(contact, 'contactNumber'), ...contactChecks(contact, 'contactEmail')];
  }

  entries() {
    return this.enter(contactIn(this.state));
  }

  renderContent() {
    return (
      <Section>
        <Applicant request={this.request} order={['name', 'gsm', 'id', 'email']} />
        <ContactFields
          value={contactIn(this.state)}
          onChange={(contact) => this.setState(contact)}
          locked={!allows(this.request, 'contact')}
        />
      </Section>
    );
  }
}
