import { textOf } from '@/app/helpers/JsonHelpers';
import { isEmailValid, isGsmNumberValid } from '@/app/helpers/Validators';
import type { ErpCustomer } from '@/app/replies/erp';
import { UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import type { VemoCustomer } from '@/shared/erp/customerForms';
import { GsmNumberInput } from '@/ui/components/fields/GsmNumberInput';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { Text } from '@/ui/components/Text';
import { fieldsOf, type Check } from '@/ui/forms/checks';
import { CommonStyles } from '@/ui/theme/CommonStyles';

export type Contact = VemoCustomer & { contactNumber: string };

const fields = fieldsOf<Contact>('customer');

export const contactOf = (customer: ErpCustomer = {}): Contact => ({
  requestingPerson: textOf(customer.RequestingPerson),
  email: textOf(customer.EmailID),
  deliveryContactNumber: UserManager.getMobileNumberWithoutCountryCode(textOf(customer.DeliveryContactNumber)),
  contactNumber: UserManager.getMobileNumberWithoutCountryCode(textOf(customer.ContactNumber)),
  company: textOf(customer.CompanyNameEnglish),
  vatNumber: textOf(customer.CustomerVATNumber),
});

export const contactDataChecks = ({
  email,
  requestingPerson,
  deliveryContactNumber: delivery,
  contactNumber,
}: Contact): Check[] => [
  [!email, Strings.err_msg_enter_contact_email, fields.email],
  [!isEmailValid(email), Strings.err_msg_invalid_contact_email, fields.email],
  [!requestingPerson, Strings.err_requestingperson_name, fields.requestingPerson],
  [!delivery, Strings.err_delivery_contact_number, fields.deliveryContactNumber],
  [!isGsmNumberValid(delivery), Strings.err_msg_invalid_Delivery_contact_number, fields.deliveryContactNumber],
  [!isGsmNumberValid(contactNumber), Strings.err_msg_invalid_contact_number, fields.contactNumber],
];

type Props = { customerNumber: string; isCompany: boolean; value: Contact; onChange: (contact: Contact) => void };

/** How the ERP reaches its customer. */
export function ContactData({ customerNumber, isCompany, value, onChange }: Props) {
  const input = (name: keyof Contact) => ({
    field: fields[name],
    value: value[name],
    onTextChange: (text: string) => onChange({ ...value, [name]: text }),
  });
  return (
    <>
      <Text style={CommonStyles.semiBoldText}>{`${Strings.customer_Number}: ${customerNumber}`}</Text>
      <LabeledTextInput
        {...input('requestingPerson')}
        placeholder={Strings.requestin_person}
        isMandatory
        maxLength={60}
      />
      <LabeledTextInput {...input('email')} placeholder={Strings.email_id} isMandatory isEmail maxLength={60} />
      <GsmNumberInput {...input('deliveryContactNumber')} placeholder={Strings.delivery_contact_number} isMandatory />
      <GsmNumberInput {...input('contactNumber')} placeholder={Strings.contact_number} />
      {isCompany && (
        <>
          <LabeledTextInput {...input('company')} placeholder={Strings.Company_Name} maxLength={60} />
          <LabeledTextInput {...input('vatNumber')} placeholder={Strings.customer_VAT_Number} maxLength={60} />
        </>
      )}
    </>
  );
}
