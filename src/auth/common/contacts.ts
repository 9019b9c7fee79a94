import { maskEmail, maskMiddle } from '@/app/helpers/masks';
import { isEmailValid } from '@/app/helpers/Validators';
import { Form } from '@/app/server/Form';
import { COUNTRY_CODE, UserManager } from '@/app/session/UserManager';
import { byLanguage } from '@/app/texts/byLanguage';
import { latin } from '@/app/texts/latin';
import { Strings } from '@/app/texts/Strings';

export const byKind = (contact: string) =>
  isEmailValid(contact) ? { email: contact, phone: '' } : { email: '', phone: contact };

/** The part of a form that holds a contact. What is too short to be one goes out empty, and in clear. */
export const contactPart = (name: string, contact: string) =>
  contact.length > 4 ? new Form().cipherUri(name, contact) : new Form().text(name, '');

const gsm = (number: string) =>
  latin(`+${COUNTRY_CODE} ${maskMiddle(UserManager.getMobileNumberWithoutCountryCode(number))}`);
const email = (address: string) => latin(maskEmail(address));

/** The Arabic sentence ends in its word for "to" already. */
const to = () => byLanguage(`${Strings.to} `, '');

/** Says where the code went, without giving the contact away. */
export const sentToText = (emailOrPhone: string) =>
  `${Strings.please_type_verification_code}\n${to()}${isEmailValid(emailOrPhone) ? email(emailOrPhone) : gsm(emailOrPhone)}`;

/** The same for somebody else's contacts, of which there may be two. */
export function sentToHolderText(PhoneNumber = '', EmailId = ''): string {
  const hasEmail = isEmailValid(EmailId);
  const places = [PhoneNumber && gsm(PhoneNumber), hasEmail && email(EmailId)].filter(Boolean);
  const and = `\n & ${Strings.to} ${Strings.email}\n`;
  return `${Strings.please_type_verification_code}${to()}\n${places.join(and)}`;
}
