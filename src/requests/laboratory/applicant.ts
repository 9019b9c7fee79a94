/*
 * Defines the empty applicant and the checks on what is typed for one. The checks come back as an
 * ordered list, contact first, and the order decides which message firstFault finds first.
 */
import { isNameValid, isVatNumberValid } from '@/app/helpers/Validators';
import { Strings } from '@/app/texts/Strings';
import { contactChecks, noContact } from '@/requests/common/fields/contact';
import { noPlace, placeChecks } from '@/requests/common/fields/place';
import { isPerson, type WizardRequest } from '@/requests/common/wizard';
import { fieldsOf, type Check } from '@/ui/forms/checks';

export const noApplicant = {
  contact: noContact,
  postalCode: '',
  customerVatNumber: '',
  place: noPlace,
  /** The customer's number in the ERP, once they are found or created. A record may lack it. */
  registeredUserID: undefined as string | undefined,
};

/**
 * Derived from the empty value, so a field added there becomes part of the type and of the field
 * keys.
 */
type Applicant = typeof noApplicant;

const fields = fieldsOf<Applicant>();

/**
 * Compares with undefined, so even an empty registeredUserID locks the field.
 */
export const mayTypeVatNumber = (request: WizardRequest, { registeredUserID }: Applicant) =>
  !isPerson(request) && registeredUserID === undefined;

/** Of a request that was sent back, only the contact can be changed. */
export function applicantChecks(request: WizardRequest, applicant: Applicant): Check[] {
  const { contact, postalCode, customerVatNumber, place } = applicant;
  const ofContact = [
    ...contactChecks(contact, 'contactName', { isValid: isNameValid, invalid: 'err_msg_valid_contact_name' }),
    ...contactChecks(contact, 'contactNumber', { invalid: 'err_msg_invalid_mobile_number' }),
    ...contactChecks(contact, 'contactEmail', { invalid: 'err_msg_invalid_email_address' }),
  ];
  if (request.task) return ofContact;
  // A number that cannot be typed is not checked, or a person could be stopped by a field they
  // cannot correct.
  const isVatWrong = mayTypeVatNumber(request, applicant) && !isVatNumberValid(customerVatNumber);
  // The test for an empty postal code must precede the one for length, as '' is also shorter than
  // 3. '12' fails the second, '121' passes both.
  return [
    ...ofContact,
    [!postalCode, Strings.err_Postal_Code, fields.postalCode],
    [postalCode.length < 3, Strings.err_Correct_Postal_Code, fields.postalCode],
    [isVatWrong, Strings.err_Correct_Customer_VAT_Number, fields.customerVatNumber],
    ...placeChecks(place, 'err_msg_enter_mandatory'),
  ];
}
