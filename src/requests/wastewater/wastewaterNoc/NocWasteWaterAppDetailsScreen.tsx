import { Strings } from '@/app/texts/Strings';
import { Applicant } from '@/requests/common/blocks/Applicant';
import { contactChecks, contactIn, noContact } from '@/requests/common/fields/contact';
import { ContactFields } from '@/requests/common/fields/ContactFields';
import { keepIn } from '@/requests/common/keepIn';
import { stepState, WizardStep } from '@/requests/common/steps/WizardStep';
import { Section } from '@/ui/components/content/Section';
import type { Check } from '@/ui/forms/checks';

import { allows } from './statuses';
import { nocWasteWater, wastewaterNoc, type Entries } from './wizard';

const start = { ...stepState, ...noContact };

export class NocWasteWaterAppDetailsScreen extends WizardStep<Entries, typeof start> {
  state = start;

  readonly wizard = wastewaterNoc;
  readonly kept = keepIn(nocWasteWater, {
    texts: {
      contactName: ['contactName', 'ContactPersonName'],
      contactNumber: ['contactNumber', 'AlternateContactNumber'],
      contactEmail: ['contactEmailAddress', 'ContactEmailAddress'],
    },
  });

  checks(): Check[] {
    const contact = contactIn(this.state);
    if (!allows(this.request, 'contact')) return [];
    return [
      ...(this.request.task ? [] : contactChecks(contact, 'contactName')),
      ...contactChecks(contact, 'contactNumber', { invalid: 'err_msg_gsm_number_invalid' }),
      ...contactChecks(contact, 'contactEmail', {
        missing: 'err_msg_enter_contact_email',
        invalid: 'err_msg_email_id_invalid',
      }),
    ];
  }

  entries() {
    return this.enter(contactIn(this.state));
  }

  renderContent() {
    return (
      <Section>
        <Applicant request={this.request} />
        <ContactFields
          value={contactIn(this.state)}
          onChange={(contact) => this.setState(contact)}
          locked={!allows(this.request, 'contact')}
          mandatory={{ contactEmail: true }}
          emailLabel={Strings.contact_email_address}
        />
      </Section>
    );
  }
}
