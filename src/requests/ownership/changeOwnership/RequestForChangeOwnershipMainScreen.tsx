import { Strings } from '../../../app/Strings';
import { OwnAccountStep } from '../../common/OwnAccountStep';
import { Section } from '../../common/Section';
import { changeOwnership, type Entries } from './wizard';

/** The account and its old owner, of whom nothing can be changed. */
export class RequestForChangeOwnershipMainScreen extends OwnAccountStep<Entries> {
  readonly wizard = changeOwnership;
  readonly needsLists = true;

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
