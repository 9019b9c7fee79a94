/*
 * Shows the person or company that orders as a column of read-only fields. The values come from
 * the saved order when there is a task, and otherwise from the customer record that the first step
 * put into the entries.
 */
import { textOf } from '@/app/helpers/JsonHelpers';
import type { ErpCustomer } from '@/app/replies/erp';
import { UserManager } from '@/app/session/UserManager';
import { isCorporate } from '@/app/tables/customerTypes';
import { Strings, type TextKey } from '@/app/texts/Strings';
import { WizardStep } from '@/requests/common/steps/WizardStep';
import { Section } from '@/ui/components/content/Section';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';

import type { Entries } from './entries';
import { order } from './wizard';

const local = (number: unknown) => UserManager.getMobileNumberWithoutCountryCode(textOf(number));

/** Who orders, as the ERP or the saved order has it. */
export class VemoOrderFullFillmentApplicantDetails extends WizardStep<Entries> {
  readonly wizard = order;

  renderContent() {
    const { task, saved, entries, profile } = this.request;
    // The fallback to an empty object lets the fields render blank while neither source has a
    // customer.
    const customer: ErpCustomer = (task ? saved : entries.customerRecord?.OwnFamilyData) ?? {};
    const isCompany = isCorporate(profile);
    // A row without a third element is shown, since isShown defaults to true below. A company gets
    // its CR number where others get the national ID, which is read from the profile and not from
    // the customer record.
    const lines: [label: TextKey, value: unknown, isShown?: boolean][] = [
      ['requestin_person', customer.RequestingPerson],
      ['company', customer.CompanyNameEnglish, isCompany],
      ['email_id', customer.EmailID],
      isCompany ? ['cr_number', customer.CRNumber] : ['national_id', profile.NationalID],
      ['contact_number', local(customer.ContactNumber)],
      ['delivery_contact_number', local(customer.DeliveryContactNumber)],
    ];
    return (
      <Section>
        {lines.map(
          ([label, value, isShown = true]) =>
            isShown && (
              <LabeledTextInput key={label} placeholder={Strings[label]} value={textOf(value)} editable={false} />
            ),
        )}
      </Section>
    );
  }
}
