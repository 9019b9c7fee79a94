import { textOf } from '@/app/helpers/JsonHelpers';
import type { AccountRow } from '@/app/replies/accounts';
import type { Lists } from '@/app/replies/lists';
import type { SavedRequest } from '@/app/replies/savedRequest';
import { Strings } from '@/app/texts/Strings';
import { accountOf } from '@/requests/common/accountValues';
import { Details, type Detail } from '@/requests/common/blocks/Details';
import { contactChecks, contactFields } from '@/requests/common/fields/contact';
import { accountStepState, holder, AccountStep } from '@/requests/common/steps/AccountStep';
import { isPerson, type WizardRequest } from '@/requests/common/wizard';
import { Section } from '@/ui/components/content/Section';
import { GsmNumberInput } from '@/ui/components/fields/GsmNumberInput';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import type { Check } from '@/ui/forms/checks';

import { emailOf, isLeakFollowUp } from './complaint';
import { FollowUpButtons } from './FollowUpButtons';
import { highBill, highBillComplaintPremiseDetails, type Entries } from './wizard';

const start = { ...accountStepState, pobox: '', postalCode: '', contactName: '', contactEmail: '' };

const email: Detail = ['email_id', 'emailId', (_, request) => emailOf(request)];

export class HighBillComplaintScreen extends AccountStep<Entries, typeof start> {
  state = start;
  readonly wizard = highBill;

  areListsWhole(lists: Lists) {
    return Array.isArray(lists['Tariff Type']);
  }

  chooseAccount(row?: AccountRow, customer?: WizardRequest['customer']) {
    Object.assign(highBillComplaintPremiseDetails, { arrayBills: undefined, selectedArrayBills: undefined });
    super.chooseAccount(row, customer);
  }

  _setAlreadySavedValuesForEditMode(saved: SavedRequest) {
    super._setAlreadySavedValuesForEditMode(saved);
    // The summary names the old number, which a saved complaint may lack.
    this.updateRequest({ saved: { ...saved, LegacyID: accountOf(saved, this.state.arrayAccounts)?.OldAccountNo } });
    this.setState({
      pobox: textOf(saved.POBoxNumber),
      postalCode: textOf(saved.PostalCode),
      contactName: textOf(saved.ContactPersonName),
      contactEmail: textOf(saved.ContactEmailAddress),
    });
  }

  holderDetails(): Detail[] {
    return [...(isPerson(this.request) ? [holder.nationalId] : []), holder.name, holder.arabicName, email];
  }

  checks(): Check[] {
    if (this.task) return [];
    const contact = { ...this.state, contactNumber: this.state.alternateContactNumber };
    return [
      ...this.accountChecks(),
      ...this.kitChecks(),
      ...contactChecks(contact, 'contactNumber'),
      ...contactChecks(contact, 'contactEmail'),
    ];
  }

  entries() {
    const { pobox, postalCode, contactName, contactEmail } = this.state;
    return this.enter({ pobox, postalCode, contactName, contactEmail });
  }

  renderContent() {
    const editable = !this.task;
    const figures = { editable, keyboardType: 'numeric', maxLength: 50 } as const;
    const words = { editable, maxLength: 60 };
    return (
      <>
        {editable && <Section>{this.renderAccount()}</Section>}
        <Section>
          {this.renderHolder()}
          <LabeledTextInput {...this.input('pobox')} {...figures} placeholder={Strings.po_box_number} />
          <LabeledTextInput {...this.input('postalCode')} {...figures} placeholder={Strings.postal_code} />
          <Details request={this.request} details={[holder.gsmNumber]} />
          <GsmNumberInput
            {...this.input('alternateContactNumber')}
            field={contactFields.contactNumber}
            editable={editable}
            placeholder={Strings.contact_number}
          />
          <LabeledTextInput {...this.input('contactName')} {...words} placeholder={Strings.contact_name} />
          <LabeledTextInput
            {...this.input('contactEmail')}
            {...words}
            field={contactFields.contactEmail}
            placeholder={Strings.contact_email_address}
            isEmail
          />
        </Section>
      </>
    );
  }

  renderButtons() {
    return this.hasSaved && isLeakFollowUp(this.request) ? <FollowUpButtons step={this} /> : super.renderButtons();
  }

  protected renderPanel() {
    return this.renderComments(this.request.saved.CSRComments, true);
  }
}
