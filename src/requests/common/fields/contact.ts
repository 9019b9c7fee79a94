import { textOf } from '@/app/helpers/JsonHelpers';
import { isContactNameValid, isEmailValid, isGsmNumberValid } from '@/app/helpers/Validators';
import type { SavedRequest } from '@/app/replies/savedRequest';
import { UserManager } from '@/app/session/UserManager';
import { Strings, type TextKey } from '@/app/texts/Strings';
import { fieldsOf, isBlank, type Check } from '@/ui/forms/checks';

/** Whom the utility may ask about a request. The number has no country code. */
export type Contact = { contactName: string; contactNumber: string; contactEmail: string };

export const noContact: Contact = { contactName: '', contactNumber: '', contactEmail: '' };

/** The contact among the texts of a step's state. A saved number can have come with its country code. */
export const contactIn = ({ contactName, contactNumber, contactEmail }: Contact): Contact => ({
  contactName,
  contactNumber: UserManager.getMobileNumberWithoutCountryCode(contactNumber),
  contactEmail,
});

export const savedContact = ({ ContactPersonName, SecondContact, ContactEmailAddress }: SavedRequest) =>
  contactIn({
    contactName: textOf(ContactPersonName),
    contactNumber: textOf(SecondContact),
    contactEmail: textOf(ContactEmailAddress),
  });

export const contactFields = fieldsOf<Contact & { alternateNumber: string }>('contact');

type Rule = {
  /** Makes the field mandatory. */
  missing?: TextKey;
  invalid?: TextKey;
  isValid?: (text: string) => boolean;
};

const usualRules = {
  contactName: { isValid: isContactNameValid, invalid: 'err_valid_contact_name' },
  contactNumber: { isValid: isGsmNumberValid, invalid: 'err_msg_invalid_contact_number' },
  contactEmail: { isValid: isEmailValid, invalid: 'err_msg_invalid_contact_email' },
} as const;

/** Of one field of the contact. `own` says where a wizard departs from the usual rule. */
export function contactChecks(contact: Contact, name: keyof Contact, own?: Rule): Check[] {
  const { missing, invalid, isValid } = { ...usualRules[name], ...own };
  const [text, field] = [contact[name], contactFields[name]];
  if (!isBlank(text)) return [[!isValid(text), Strings[invalid], field]];
  return missing ? [[true, Strings[missing], field]] : [];
}

/** Of a second number to call, which may stay empty. A single digit is told the same in every wizard. */
export const alternateNumberChecks = (
  number: string,
  invalid: TextKey = 'err_msg_alternate_number_invalid',
): Check[] => [
  [number.length === 1, Strings.err_msg_alternate_number_invalid, contactFields.alternateNumber],
  [!!number && !isGsmNumberValid(number), Strings[invalid], contactFields.alternateNumber],
];
