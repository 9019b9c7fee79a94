import type { AttachmentSlot } from '@/app/device/attachments';
import { readDate } from '@/app/helpers/DateFormatter';
import type { ErpCustomerRecord, ExpiryDateField } from '@/app/replies/erp';
import type { UserOtherData } from '@/app/replies/users';
import { isIndividual } from '@/app/tables/customerTypes';
import { Strings, type TextKey } from '@/app/texts/Strings';
import { slotsFor } from '@/requests/common/documents';
import { emptyRequest } from '@/requests/common/wizard';
import type { ExpiryDates } from '@/shared/erp/customerForms';
import { fieldsOf, type Check } from '@/ui/forms/checks';
import { hasFile, slotFields } from '@/ui/forms/slots';

type Kind = { part: string; title: TextKey; expiry: ExpiryDateField };

const ofPersons: Kind[] = [{ part: 'IDCard', title: 'identity_card_number', expiry: 'IDCardExpiryDate' }];

const ofCompanies: Kind[] = [
  { part: 'CommercialRegister', title: 'commercial_registration_doc', expiry: 'CommercialRegistrationExpiryDate' },
  { part: 'MuncipalityApproval', title: 'municipality_permit', expiry: 'MunicipalityPermitExpiryDate' },
  { part: 'ChamberCertificate', title: 'certificate_from_chamber_of_commerce', expiry: 'ChamberCertificateExpiryDate' },
];

const kindsOf = (user: UserOtherData) => (isIndividual(user) ? ofPersons : ofCompanies);

export type ExpiryDateSlot = AttachmentSlot & { expiry: ExpiryDateField };

/** The documents that a customer must have on file, and what was done with them. */
export type Papers = {
  slots: ExpiryDateSlot[];
  expiryDates: ExpiryDates;
  /** Of the stored files that were removed. */
  removedTokens: string;
};

export const expiryFields = fieldsOf<ExpiryDates>('expiry');

/** As the record has them. Without one they are empty. */
export function papersOf(user: UserOtherData, { OwnFamilyData, ResultDoc }: ErpCustomerRecord = {}): Papers {
  const kinds = kindsOf(user).map((kind) => ({ ...kind, mandatory: true }));
  const slots = slotsFor(kinds, { ...emptyRequest(), storedDocuments: ResultDoc ?? {} }, []);
  return {
    slots: slots.map((slot, i) => ({ ...slot, expiry: kinds[i].expiry })),
    expiryDates: Object.fromEntries(kinds.map(({ expiry }) => [expiry, readDate(OwnFamilyData?.[expiry])])),
    removedTokens: '',
  };
}

export const paperChecks = ({ slots, expiryDates }: Papers): Check[] => [
  ...slots.map((slot): Check => [!hasFile(slot), Strings.err_msg_upload_documents, slotFields(slot).files]),
  ...slots.map(({ expiry }): Check => [
    !expiryDates[expiry],
    Strings.err_select_mandetory_expiry_date,
    expiryFields[expiry],
  ]),
];

/** Once the server has them: no file and no removal goes out a second time. */
export const asStored = ({ slots, expiryDates }: Papers): Papers => ({
  slots: slots.map((slot) => ({
    ...slot,
    arrayChildAttachments: slot.arrayChildAttachments?.map(({ attachmentFile: { uri }, ...child }) => ({
      ...child,
      attachmentFile: { uri, serverUrl: uri },
    })),
  })),
  expiryDates,
  removedTokens: '',
});

/** Whether a document, its date or a way to reach the customer is missing, without which nobody orders. */
export function isIncomplete(user: UserOtherData, { OwnFamilyData: customer, ResultDoc }: ErpCustomerRecord) {
  if (!customer || !ResultDoc) return false;
  const contact = [customer.RequestingPerson, customer.EmailID, customer.DeliveryContactNumber];
  const lacks = ({ part, expiry }: Kind) => !ResultDoc[part]?.length || customer[expiry] === '';
  return kindsOf(user).some(lacks) || contact.includes('');
}
