/*
 * Plays the staff's side of a request: sending it back to the customer with a task, or taking its
 * fee at the counter. Both find the request by its number, look up its service and leave the
 * change of state to the life cycle functions. taskItem turns a request and its open task into the
 * form in which the app lists tasks.
 */
import dayjs from 'dayjs';

import type { TaskItem } from '@/app/replies/tracking';

import type { ServiceRequest } from '../seed/requests';
import type { Store } from '../store';
import { serviceOf } from './catalogue';
import { openTask, payFee, type Wish } from './lifeCycle';
import type { Words } from './Service';

/**
 * The request must have a task, or reading its id throws. sendBack meets this by calling openTask
 * first.
 */
export function taskItem(
  { serviceCode, number, processId, sentAt, status, data, task }: ServiceRequest,
  language: keyof Words = 'EN',
): TaskItem {
  return {
    TaskID: task!.id,
    ProcessId: processId,
    ServiceReferenceNumber: number,
    ServiceCode: serviceCode,
    Service: serviceOf(serviceCode).name[language],
    Date: dayjs(sentAt).format('DD-MM-YYYY'),
    Status: status,
    Hide: task!.isHidden ? 1 : null,
    InternalStatusID: task!.internalStatusId || null,
    BaseReference: number,
    Requester: String(data.CustomerName ?? ''),
    ContactNo: String(data.GSMNumber ?? ''),
    Governorate: String(data.Governorate ?? ''),
    Wilayat: String(data.Villayath ?? ''),
    ...(data.TakesTransfers === true && { approvedInstallments: 0 }),
  };
}

function findRequest(store: Store, requestNumber: string) {
  const request = store.requests.find(({ number }) => number === requestNumber);
  if (!request) throw new Error(`There is no request ${requestNumber}.`);
  return request;
}

export type SendBack = Wish & { requestNumber: string };

/** Answers with the customer's new task. */
export function sendBack(store: Store, { requestNumber, ...wish }: SendBack) {
  const request = findRequest(store, requestNumber);
  openTask(serviceOf(request.serviceCode), request, wish);
  return taskItem(request);
}

/** The customer pays a request's fee at the counter. */
export function takeFee(store: Store, requestNumber: string, now: Date) {
  const request = findRequest(store, requestNumber);
  // The amount is left out on purpose: payFee then works it out as its default, before it closes
  // the task. Afterwards feeDue would give 0.
  payFee(serviceOf(request.serviceCode), request, store, now);
}
