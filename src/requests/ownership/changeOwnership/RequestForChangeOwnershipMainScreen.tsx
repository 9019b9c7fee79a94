import { Strings } from '@/app/texts/Strings';
import { AccountStep } from '@/requests/common/steps/AccountStep';
import { Section } from '@/ui/components/content/Section';

import { changeOwnership, type Entries } from './wizard';

/** The account and its old owner, of whom nothing can be changed. */
export class RequestForChangeOwnershipMainScreen extends AccountStep<Entries> {
  readonly wizard = changeOwnership;

  isArabicNameSettled() {
    return true;
  }

  checks() {
    return this.accountChecks();
  }

  renderContent() {
    return (
      <>
        <Section>{this.renderAccount()}</Section>
        <Section title={Strings.old_customer_details}>{this.renderHolder()}</Section>
      </>
    );
  }
}
