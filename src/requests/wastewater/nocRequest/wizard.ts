/*
 * Describes the NOC request as a wizard: its steps, the drafts kept for location and attachments,
 * and what is sent at the end. Each later step is opened with the whole request, so entries made
 * so far travel from screen to screen. At the end `processData` and `files` turn them into the
 * submission, which a new request and an edit share except for operation and success message.
 */
import { isStoredFile, type AttachmentSlot } from '@/app/device/attachments';
import { MyNavigation, type Caller } from '@/app/navigation/MyNavigation';
import type { RowOrTask } from '@/app/openers/wizardParams';
import type { ServiceMenuItem } from '@/app/replies/information';
import type { TaskItem } from '@/app/replies/tracking';
import type { GovernorateRow, WilayatRow } from '@/app/replies/wastewater';
import { Form } from '@/app/server/Form';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import { byLanguage } from '@/app/texts/byLanguage';
import { Strings } from '@/app/texts/Strings';
import { slotParts } from '@/requests/common/documents';
import { noSlots, unset } from '@/requests/common/keepIn';
import type { Code } from '@/requests/common/listRows';
import type { FirstEntries } from '@/requests/common/steps/FirstStep';
import { PROCESS_PARTS, SERVICE_PARTS } from '@/requests/common/submission';
import { pick, type Submission, type Wizard, type WizardRequest } from '@/requests/common/wizard';

export type Entries = FirstEntries &
  Record<'AlternateContactNumber' | 'GSMNumber' | 'EmailID' | 'ContactPersonName' | 'ProjectName', string> &
  Record<'ReferenceLetter' | 'Remarks' | 'Enclosures' | 'Location' | 'AttachmentURL', string> &
  Record<'RequestType' | 'NocType' | 'Governorate' | 'Wilayath', Code> & { menuItem: RowOrTask };

/**
 * Declaration merging adds these names to the shared SavedRequest type. It exists at compile time
 * only and puts nothing into a reply.
 */
declare module '@/app/replies/savedRequest' {
  interface SavedRequest {
    Enclosures?: any;
    OthersNOC?: any;
    ReferenceLetter?: any;
    RequestType?: any;
    Wilayath?: any;
  }
}

export const nocLocationDetails = AttachmentsTemps.section(() => ({
  location: unset<string>(),
  selectedGovernorateItem: unset<GovernorateRow>(),
  selectedWilayathItem: unset<WilayatRow>(),
}));

export const nocAttachments = AttachmentsTemps.section(() => ({
  arrayAttachments: noSlots(),
  attachmentUrlInput: unset<string>(),
}));

/** A new request goes by the name of its row in the menu. A task has none. */
export const nocTitle = (menuItem: Partial<ServiceMenuItem & TaskItem> = {}) =>
  menuItem[byLanguage('Name', 'Module_Name_Arabic')] ?? Strings.noc_request;

/**
 * Takes the name of the opener first and returns the `open` function of a step, so both later
 * steps pass the same arguments. The row of the disclaimer list is undefined when the list is
 * missing or empty, and `!!task` tells the screen whether an existing task is being edited.
 */
const through =
  (opener: 'goToNocRequestLocationDetailsScreen' | 'goToNocRequestAttachmentsScreen') =>
  (caller: Caller, request: WizardRequest<Entries>) => {
    const { entries, lists, task, saved, storedDocuments } = request;
    MyNavigation[opener](caller, entries.menuItem, lists.Disclimer?.[0], request, !!task, saved, storedDocuments);
  };

/** No file goes as one "null", and files that the server has all go as nothing. */
function files([slot]: AttachmentSlot[]): Form {
  // Reads the first slot alone and needs it to be there; the wizard declares a single document, in
  // its last step.
  const { id, arrayChildAttachments: children = [] } = slot;
  if (!children.length) return new Form().text(id, null);
  // One file that isn't stored is enough to send the slot: with two stored files and a new one,
  // `every` gives false and the whole slot goes to `slotParts`.
  return children.every(({ attachmentFile }) => isStoredFile(attachmentFile)) ? new Form() : slotParts(slot, 0);
}

const submission: Omit<Submission<Entries>, 'operation' | 'successMsg'> = {
  policy: { offline: 'dialog' },
  parts: [...SERVICE_PARTS, ...PROCESS_PARTS, 'files'],
  files,
  // Picked entries go out under their own names, so renaming one in Entries also renames what the
  // server gets. The user's comments are the exception and go as Initiatorcomments.
  processData: ({ entries, userId }) => ({
    ...pick(entries, 'AlternateContactNumber', 'RequestType', 'NocType', 'GSMNumber', 'EmailID'),
    ...pick(entries, 'ContactPersonName', 'ProjectName', 'ReferenceLetter', 'Remarks', 'Enclosures'),
    Initiatorcomments: entries.userComments,
    ...pick(entries, 'Governorate', 'Wilayath', 'Location'),
    UserId: String(userId),
    AttachmentURL: entries.AttachmentURL,
  }),
};

/**
 * The first step has no `open`, because the service's `start` and `reopen` lead straight to its
 * screen.
 */
export const nocRequest: Wizard<Entries> = {
  serviceCode: SERVICE_CODES.nocRequest,
  title: 'noc_request',
  steps: [
    { title: 'main_details' },
    { title: 'location_details', open: through('goToNocRequestLocationDetailsScreen') },
    {
      title: 'attachments',
      open: through('goToNocRequestAttachmentsScreen'),
      documents: [{ part: 'PreviousBill', title: 'attachment', mandatory: true }],
    },
  ],
  listsNeedToken: true,
  listsPolicy: { failures: 'explained' },
  hasCommentsPanel: true,
  new: { ...submission, operation: 'NC_SINGLE_SUBMISSION', successMsg: 'request_complete_msg' },
  edit: { ...submission, operation: 'UPDATE_PANEL_DATA', successMsg: 'request_re_submited_complete_msg' },
  requestNoTitle: 'your_request_number_is',
};
