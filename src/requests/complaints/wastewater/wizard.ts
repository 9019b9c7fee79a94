/*
 * Defines the wastewater complaint as a wizard: its entries, the section in which screens keep
 * unfinished input, the steps, and how the whole is sent. The screens add to the entries, and
 * processData turns these into the server's fields. Guests, customers and edits share that
 * conversion; they differ in the operation, and guests also in the parts sent. The choice between
 * them is made at the end, from the request itself.
 */
import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { ListRow } from '@/app/replies/lists';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { UserManager } from '@/app/session/UserManager';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import { noContact, type Contact } from '@/requests/common/fields/contact';
import { coordinatesOf, type Place } from '@/requests/common/fields/place';
import { noSlots, unset } from '@/requests/common/keepIn';
import type { AccountEntries } from '@/requests/common/steps/AccountStep';
import { isGuest, type Part, type Submission, type Wizard, type WizardRequest } from '@/requests/common/wizard';
import { noReporter, type Reporter } from '@/requests/complaints/reporter';

import { ComplaintSummary } from './ComplaintSummary';
import { noIssue, type Issue } from './issue';

export type Entries = AccountEntries & {
  /** The account's old number, or what a guest typed. A customer who names no account has none. */
  accountSearchId: string;
  /** The number as the server gets it. */
  applicant: Reporter;
  contact: Contact;
  place: Place;
  houseNumber: string;
  wayNumber: string;
  issue: Issue;
  complaintDescription: string;
};

/**
 * This merges into the shared SavedRequest type and has no effect at run time. The fields are
 * typed any, so the compiler won't catch a wrong use of them; the texts among them are read
 * through textOf.
 */
declare module '@/app/replies/savedRequest' {
  interface SavedRequest {
    ComplaintDescription?: any;
    IssueSubType?: any;
    IssueType?: any;
    ValidationTeamComments?: any;
    WorkOrderComments?: any;
  }
}

/**
 * The starting values come from a function, so each call of it builds a new object. The keys have
 * to match the names that the property and details screens use in their kept settings.
 */
export const GenericComplaints = AttachmentsTemps.section(() => ({
  place: unset<Place>(),
  houseNumber: '',
  wayNumber: '',
  issue: unset<Issue>(),
  complaintDescription: '',
  arrayOfAttachments: noSlots(),
}));

/**
 * A row with the code 21 and the name Smell becomes '21###Smell'. A missing row would become
 * 'undefined###undefined', so a type and a sub-type must have been chosen first, which the checks
 * of the details screen demand.
 */
const codeAndName = (row?: ListRow) => `${row?.Code}###${row?.DisplayName}`;

function processData({ task, userId, saved, entries }: WizardRequest<Entries>) {
  // Entries can be incomplete, so each of these groups falls back to its empty form and the reads
  // below don't fail on undefined.
  const { applicant = noReporter, contact = noContact, issue = noIssue } = entries;
  // The applicant goes out twice, under the customer's and the guest's field names, whoever is
  // sending. The key for the user is spelled UserID when there is an id and UserId, with an empty
  // text, when there is none. A new complaint sends the sub-type as code and name, an edit sends
  // its bare code; the type has both in either case.
  return {
    AccountSearchID: entries.accountSearchId,
    CustomerName: applicant.name,
    GSMNumber: applicant.gsmNumber,
    EmailID: applicant.email,
    ContactPersonName: contact.contactName,
    ContactEmailAddress: contact.contactEmail,
    SecondContact: contact.contactNumber,
    GuestCustomerName: applicant.name,
    GuestGSMNumber: applicant.gsmNumber,
    GuestEmailId: applicant.email,
    IssueType: codeAndName(issue.type),
    Location: entries.place?.curAddress,
    BuildingNumber: entries.houseNumber,
    WayNumber: entries.wayNumber,
    LanguageCode: UserManager.SELECTED_APP_LANG,
    ...coordinatesOf(entries.place, saved),
    Comments2: issue.comments,
    ComplaintDescription: entries.complaintDescription,
    ...(userId ? { UserID: userId } : { UserId: '' }),
    IssueSubType: task ? issue.subType?.Code : codeAndName(issue.subType),
  };
}

/**
 * Extra parts land between RequestedBy and SecurityToken. Without arguments the list is the plain
 * one that customers and edits use.
 */
const partsWith = (...day: Part<Entries>[]): Part<Entries>[] => [
  'ServiceType',
  'ServiceRequestNo',
  'ProcessType',
  'DeleteFiles',
  'TaskID',
  'ProcessID',
  'SourceType',
  'RequestedBy',
  ...day,
  'SecurityToken',
  'DidevID',
  'ProcessData',
  'files',
];

const ofCustomer: Submission<Entries> = {
  operation: 'SUBMIT_NEW_CONNECTION_SEWAGE',
  parts: partsWith(),
  processData,
  successMsg: 'your_complaint_successfully_registered',
};

/**
 * The spread has to come first, so that the operation and the parts below replace the customer's.
 * The data and the success message stay shared.
 */
const ofGuest: Submission<Entries> = {
  ...ofCustomer,
  operation: 'REPORT_WASTWATER_SUBMIT_DETAILS',
  parts: partsWith('RequestedTime'),
};

/**
 * The first step names no way to open it, since the service's start and reopen go there directly.
 * The one document, the evidence, is optional.
 */
export const wastewaterComplaint: Wizard<Entries> = {
  serviceCode: SERVICE_CODES.wastewaterComplaint,
  title: 'report_on_wastwater_service',
  steps: [
    { title: 'customer_details' },
    { title: 'property_details', open: MyNavigation.goToGenericComplaintPropertyDetailsScreen },
    {
      title: 'complaint_details',
      open: MyNavigation.goToGenericComplaintDetailsScreen,
      documents: [{ part: 'Evidence', title: 'evidance', mandatory: false }],
    },
  ],
  summary: ComplaintSummary,
  // A guest gets no question to confirm, but is asked for a one-time password instead.
  question: (request) => {
    if (isGuest(request)) return undefined;
    return request.task ? 'sure_to_update_complaint' : 'sure_to_submit_complaint';
  },
  asksOtp: isGuest,
  // For a guest this number already has its country code, added when the first step made its
  // entries.
  typedContact: ({ entries }) => entries.applicant?.gsmNumber,
  // This covers new complaints only. An edit starts from the customer's submission and changes its
  // operation and success message.
  new: (request) => (isGuest(request) ? ofGuest : ofCustomer),
  edit: {
    ...ofCustomer,
    operation: 'UPDATE_NEW_CONNECTION_SEWAGE',
    successMsg: 'your_complaint_successfully_re_submited',
  },
  requestNoTitle: 'your_complaint_number_is',
};
