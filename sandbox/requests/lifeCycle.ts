import { randomUUID } from 'node:crypto';

import table from '../../config/settings.json';
import { NOT_OK, ok, Refusal, refuse, type Call } from '../answers';
import type { ServiceRequest } from '../seed/requests';
import type { Store } from '../store';
import { accountData, processDataOf, saveDocuments, savedValues } from './saving';
import type { Service, Values } from './Service';

const USUAL_FEE = 10;

const comment = (author: string, text: unknown) =>
  text ? `<p><font color="#01474d" size="2">${author}</font><br>${text}</p>` : '';

export function checkSecurityToken({ fields }: Pick<Call, 'fields'>) {
  const { env, sandbox } = table.securityToken;
  if (fields.SecurityToken !== (process.env[env] ?? sandbox))
    throw new Refusal(refuse(NOT_OK, 'Wrong security token.'));
}

/** Takes a new request. A form that has no `ProcessData` names its values itself. */
export function fileRequest(service: Service, call: Call, sent = processDataOf(call)): ServiceRequest {
  const { store, user, now } = call;
  const data = savedValues(service, sent, call);
  const id = 100201 + store.requests.length;
  const request: ServiceRequest = {
    userId: user?.profile.UserID,
    number: `SR-${id}`,
    processId: String(id),
    serviceCode: service.code,
    sentAt: now,
    status: 'Pending Review by CSR Team',
    data: { ...accountData(call, data.AccountNumber), ...data },
    documents: {},
    comments: '',
  };
  saveDocuments(service, request, call);
  store.requests.push(request);
  service.onSubmit?.(request, call);
  return request;
}

/** Answers the usual form at an operation that is the service's own. */
export function takeRequest(service: Service, call: Call) {
  checkSecurityToken(call);
  return ok<string>(fileRequest(service, call).number);
}

/** What an edit leaves out stays as it was saved. */
export function mergeEdit(service: Service, request: ServiceRequest, call: Call) {
  const sent = processDataOf(call);
  Object.assign(request.data, savedValues(service, sent, call));
  request.comments += comment('Customer', sent.Initiatorcomments ?? call.fields.ProductDescription);
  saveDocuments(service, request, call);
}

/** With the status '' the task has none. */
export type Wish = { internalStatusId?: string | number; comments?: string; data?: Values; opensAt?: Date };

/** What an officer does who wants something of the customer. */
export function openTask(
  service: Service,
  request: ServiceRequest,
  { internalStatusId = '100', comments, data, opensAt }: Wish,
) {
  const added = service.sentBack?.[internalStatusId];
  request.status = 'Return to Customer';
  request.task = { id: randomUUID(), internalStatusId: String(internalStatusId), isHidden: false, opensAt };
  request.comments += comment('Officer', comments);
  Object.assign(request.data, typeof added === 'function' ? added(request) : added, data);
}

/** Whether the customer can see a task of this request yet. */
export const hasTask = ({ task }: ServiceRequest, now: Date) => !!task && !(task.opensAt && task.opensAt > now);

export function closeTask(request: ServiceRequest, status: ServiceRequest['status']) {
  request.status = status;
  request.task = undefined;
}

/** In rials; 0 unless the request waits for its fee. */
export function feeDue({ feeStatuses = ['330'], fee = USUAL_FEE }: Service, request: ServiceRequest): number {
  if (!request.task || !feeStatuses.includes(request.task.internalStatusId)) return 0;
  return Number(request.data.ServiceFees ?? (typeof fee === 'function' ? fee(request) : fee));
}

export function payFee(
  service: Service,
  request: ServiceRequest,
  store: Store,
  now: Date,
  rials = feeDue(service, request),
) {
  closeTask(request, 'Payment Completed');
  service.onPaid?.(request, store, rials, now);
}
