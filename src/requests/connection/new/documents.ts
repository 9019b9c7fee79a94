import type { AttachmentSlot } from '@/app/device/attachments';
import { isSame } from '@/app/helpers/JsonHelpers';
import { Form } from '@/app/server/Form';
import { COMMERCIAL } from '@/app/tables/accountCodes';
import { documentParts, filePart } from '@/requests/common/documents';
import { isPerson, type DocumentKind } from '@/requests/common/wizard';

import { CHARITY, MOSQUE, YES } from './codes';
import type { ConnectionRequest, Entries } from './entries';

type Kind = DocumentKind<Entries>;

const isPaidByCharity = ({ entries }: ConnectionRequest) => isSame(entries.isWaterChargesPayByGovt, CHARITY);

const ofBuilding = {
  mandatory: true,
  when: ({ entries }: ConnectionRequest) => isSame(entries.CustomerClass, COMMERCIAL),
};
const ofCompany = { mandatory: true, when: (request: ConnectionRequest) => !isPerson(request) };

export const krooki = { part: 'Krooky', title: 'upload_krookiDoc', stored: 'Koorky', mandatory: true } satisfies Kind;
export const membership: Kind = {
  part: 'SocialSecurityMembership',
  title: 'social_security_membership',
  mandatory: true,
};
export const electricityBill: Kind = { part: 'Electricitybill', title: 'electricity_bill', mandatory: false };
export const letter: Kind = {
  part: 'LetterofMinistry',
  title: 'letter_from_ministory_of_religion_affairs_and_endowments',
  mandatory: isPaidByCharity,
  when: ({ entries }) => isSame(entries.PremiseType, MOSQUE),
};

/** What the last step asks for. Single and multiple connections have one kind of their own each. */
export const attachments = (ownKind: Kind): Kind[] => [
  { part: 'Resident', title: 'resident_id', stored: 'ResidentIdDoc', mandatory: true },
  { part: 'Mulkiya', title: 'mulkiya', mandatory: true },
  { part: 'MunicipalityApproval', title: 'municipality_approval', stored: 'MuncipalityApproval', mandatory: true },
  { part: 'OtherDocuments', title: 'other_document', mandatory: false },
  { part: 'BuildingCompletion', title: 'building_completion', ...ofBuilding },
  { part: 'ConstructionPermit', title: 'construction_permit', ...ofBuilding },
  { part: 'SitePlan', title: 'site_plan', ...ofBuilding },
  ownKind,
  { part: 'CommercialRegister', title: 'commercial_registration_certificate', ...ofCompany },
  { part: 'ChamberCertificate', title: 'chamber_certificate', ...ofCompany },
  { part: 'AuthorizedSignatorySheet', title: 'authorized_signatory_sheet', ...ofCompany },
  {
    part: 'CompanyletterorPowerofAttorney',
    title: 'company_letter_of_power_of_attorny',
    stored: 'CompanyLetter',
    ...ofCompany,
  },
];

/** The server knows the membership by this place. */
const MEMBERSHIP = 111;

/** Those of the last step between those of the earlier ones. */
export function files(slots: AttachmentSlot[], request: ConnectionRequest) {
  const { isCustomerAligibleForSocialSecuPay, socialSecurityMembership, Arrayattachmentsend = [] } = request.entries;
  const newest = isCustomerAligibleForSocialSecuPay === YES && socialSecurityMembership?.arrayChildAttachments?.at(-1);
  return (newest ? filePart(membership.part, newest, MEMBERSHIP) : new Form())
    .and(documentParts(slots.filter(({ id }) => id !== letter.part || isPaidByCharity(request))))
    .and(documentParts(Arrayattachmentsend));
}
