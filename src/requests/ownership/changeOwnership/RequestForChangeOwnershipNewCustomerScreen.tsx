import { textOf } from '@/app/helpers/JsonHelpers';
import { isArabic, isNameValid } from '@/app/helpers/Validators';
import { FieldCipher } from '@/app/server/FieldCipher';
import { Strings } from '@/app/texts/Strings';
import { Details } from '@/requests/common/blocks/Details';
import { ListField } from '@/requests/common/fields/ListField';
import { keepIn } from '@/requests/common/keepIn';
import { findRow } from '@/requests/common/listRows';
import { stepState, WizardStep } from '@/requests/common/steps/WizardStep';
import { isPerson } from '@/requests/common/wizard';
import { Section } from '@/ui/components/content/Section';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { isBlank, type Check } from '@/ui/forms/checks';

import { newOwner } from './newOwner';
import { changeOwnership, requestForChangeOwnership, type Entries } from './wizard';

const CLASSES = 'Customer Type';

const start = { ...stepState, newName: '', newArabicName: '', customerClass: '' };

export class RequestForChangeOwnershipNewCustomerScreen extends WizardStep<Entries, typeof start> {
  state = start;

  readonly wizard = changeOwnership;
  readonly kept = keepIn(requestForChangeOwnership, {
    texts: {
      newName: ['customerName', 'NewCustomerName'],
      newArabicName: ['customerNameArabic', 'NewCustomerNameArabic'],
      customerClass: ['selectedCustomerTypeCode', 'CustomerClass'],
    },
  });

  componentDidMount() {
    super.componentDidMount();
    const { task, profile } = this.request;
    if (task) return;
    this.setState(({ newName, newArabicName }) => ({
      newName: newName || textOf(profile.UserName),
      newArabicName: newArabicName || textOf(FieldCipher.decryptField(profile.FullNameAr)),
    }));
  }

  checks(): Check[] {
    const { newName, newArabicName, customerClass } = this.state;
    const { fields } = this;
    return [
      [isBlank(newName), Strings.err_msg_enter_customer_name, fields.newName],
      [!isNameValid(newName), Strings.err_msg_name_invalid, fields.newName],
      [!newArabicName, Strings.err_msg_enter_customer_name_arabic, fields.newArabicName],
      [!isArabic(newArabicName), Strings.err_msg_enter_name_arabic, fields.newArabicName],
      [!customerClass, Strings.err_msg_select_customer_class, fields.customerClass],
    ];
  }

  entries() {
    const { newName, newArabicName, customerClass } = this.state;
    const { lists, saved } = this.request;
    // The code goes out as the server gave it, a number or a text.
    const isSaved = customerClass === textOf(saved.CustomerClass);
    const code = isSaved ? saved.CustomerClass : findRow(lists[CLASSES], customerClass)?.Code;
    return this.enter({ newName, newArabicName, customerClass: code });
  }

  renderContent() {
    const { request } = this;
    const name = { isMandatory: true, maxLength: 60 };
    return (
      <Section>
        <Details request={request} details={[isPerson(request) ? newOwner.nationalId : newOwner.crNumber]} />
        <LabeledTextInput {...name} placeholder={Strings.customer_name} {...this.input('newName')} />
        <LabeledTextInput {...name} placeholder={Strings.customer_name_arabic} {...this.input('newArabicName')} />
        <ListField
          field={this.fields.customerClass}
          label={Strings.customer_class}
          isMandatory
          rows={request.lists[CLASSES]}
          code={this.state.customerClass}
          onChange={(customerClass) => this.setState({ customerClass })}
        />
        <Details request={request} details={[newOwner.email, newOwner.gsmNumber]} />
      </Section>
    );
  }
}
