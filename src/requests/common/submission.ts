import type { AttachmentSlot } from '@/app/device/attachments';
import { getTodayDate, SERVER_DATE_FORMAT } from '@/app/helpers/DateFormatter';
import { textOf } from '@/app/helpers/JsonHelpers';
import { Form } from '@/app/server/Form';
import { settings } from '@/app/settings';

import { documentParts } from './documents';
import { isGuest, isPerson, valueFor, type CommonPart, type Wizard, type WizardRequest } from './wizard';

/** These stand together, in this order, in most submissions. */
export const SERVICE_PARTS: CommonPart[] = [
  'ServiceType',
  'SourceType',
  'RequestedBy',
  'RequestedTime',
  'SecurityToken',
  'DidevID',
  'ProcessData',
];

/** The same for the services that are not told the day. */
export const UNDATED_SERVICE_PARTS = SERVICE_PARTS.filter((part) => part !== 'RequestedTime');

/** And so do these, of which a new request has only the first. */
export const PROCESS_PARTS: CommonPart[] = ['ProcessType', 'ProcessID', 'TaskID', 'ServiceRequestNo', 'DeleteFiles'];

/** How a request leaves: as a new one, or as the answer to a task. */
export const submissionOf = <Entries>(wizard: Wizard<Entries>, request: WizardRequest<Entries>) =>
  valueFor(request, (request.task && wizard.edit) || wizard.new);

export function buildSubmission<Entries>(
  wizard: Wizard<Entries>,
  request: WizardRequest<Entries>,
  slots: AttachmentSlot[],
): Form {
  const { parts, processData, files } = submissionOf(wizard, request);
  const { task } = request;
  const common: Record<Exclude<CommonPart, 'files'>, unknown> = {
    ServiceType: wizard.serviceCode,
    ProcessType: task ? 'Edit' : 'New',
    SourceType: 'Mobile',
    RequestedBy: request.userId,
    RequestedTime: getTodayDate(SERVER_DATE_FORMAT),
    SecurityToken: settings.securityToken,
    DidevID: 'DidevID',
    ProcessData: JSON.stringify(processData?.(request)),
    ProcessID: task?.ProcessId,
    TaskID: task?.TaskID,
    ServiceRequestNo: task?.ServiceReferenceNumber,
    DeleteFiles: task && [...request.removedTokens].join(),
  };
  return parts.reduce<Form>((form, part) => {
    if (typeof part === 'function') return form.and(part(request));
    if (part === 'files') return form.and(files ? files(slots, request) : documentParts(slots));
    return typeof part === 'string' ? form.text(part, common[part]) : form.text(part[0], valueFor(request, part[1]));
  }, new Form());
}

/** Where the one-time password goes. */
export function otpContact<Entries>(wizard: Wizard<Entries>, request: WizardRequest<Entries>) {
  const isEmail = !isGuest(request) && !isPerson(request);
  const { EmailID, MobileNumber } = request.profile;
  return { address: wizard.typedContact?.(request) ?? textOf(isEmail ? EmailID : MobileNumber), isEmail };
}
