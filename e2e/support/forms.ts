// What the server receives of a request, as the tests expect it.
import type { TaskItem } from '@/app/replies/tracking';
import type { Operation } from '@/app/tables/endpoints';

import type { Sandbox } from './sandbox';
import { expect } from './test';

/** The parts as they came, the request itself as a list that shows the order of its keys. */
export async function received(sandbox: Sandbox, operation: Operation) {
  const parts = await sandbox.received(operation);
  return parts.map(([name, value]) => [name, name === 'ProcessData' ? Object.entries(JSON.parse(value)) : value]);
}

/** A request as `received` shows it, in the order of these keys. What is undefined isn't sent. */
export const processData = (values: object) => [
  'ProcessData',
  Object.entries(values).filter(([, value]) => value !== undefined),
];

/** As `on`: whichever day it was. */
export const ANY_DAY = expect.stringMatching(/^\d\d-\d\d-\d{4}$/);

/** How most forms name the service, who asks for it and, in some, the day. */
export const serviceParts = (code: string, { by = '1001', on }: { by?: unknown; on?: unknown } = {}): unknown[][] => [
  ['ServiceType', code],
  ['SourceType', 'Mobile'],
  ['RequestedBy', by],
  ...(on ? [['RequestedTime', on]] : []),
  ['SecurityToken', 'SANDBOXT'],
  ['DidevID', 'DidevID'],
];

/** How most forms name the task that they answer. */
export const taskParts = (task: TaskItem): unknown[][] => [
  ['ProcessType', 'Edit'],
  ['ProcessID', task.ProcessId],
  ['TaskID', task.TaskID],
  ['ServiceRequestNo', task.ServiceReferenceNumber],
];

/** The individual, as most forms name a customer and where the premise lies. */
export const names = { CustomerName: 'Salim Hamed Nasser Al Habsi', CustomerNameArabic: 'سالم حمد ناصر الحبسي' };
export const contact = { GSMNumber: '99123456', EmailID: 'individual@example.com' };
export const holder = { ...names, ...contact };
export const district = {
  Governorate: 'Muscat',
  GovernorateID: 'Muscat',
  Villayath: 'Bawshar',
  VillayathID: 'Bawshar',
};
