import { getTodayDate, SERVER_DATE_FORMAT } from '../../app/DateFormatter';
import { Form } from '../../app/Form';
import { settings } from '../../app/settings';
import type { CommonPart, Wizard, WizardRequest } from './wizard';

/** How a request leaves: as a new one, or as the answer to a task. */
export const submissionOf = (wizard: Wizard, request: WizardRequest) => (request.task && wizard.edit) || wizard.new;

export function buildSubmission(wizard: Wizard, request: WizardRequest, files: Form, deletedTokens?: string): Form {
  const { parts, processData } = submissionOf(wizard, request);
  const { task } = request;
  const common: Record<Exclude<CommonPart, 'files'>, unknown> = {
    ServiceType: wizard.serviceCode,
    ProcessType: task ? 'Edit' : 'New',
    SourceType: 'Mobile',
    RequestedBy: request.userId,
    RequestedTime: getTodayDate(SERVER_DATE_FORMAT),
    SecurityToken: settings.securityToken,
    DidevID: 'DidevID',
    ProcessData: JSON.stringify(processData(request)),
    ProcessID: task?.ProcessId,
    TaskID: task?.TaskID,
    ServiceRequestNo: task?.ServiceReferenceNumber,
    DeleteFiles: task && deletedTokens,
  };
  return parts.reduce((form, part) => {
    if (part === 'files') return form.and(files);
    return typeof part === 'string' ? form.text(part, common[part]) : form.text(...part);
  }, new Form());
}
