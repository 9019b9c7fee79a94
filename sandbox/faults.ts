import type { Operation } from '@/app/tables/endpoints';

import { NOT_OK, OK } from './answers';

/** What happens to the next replies of an operation. A delay alone leaves the reply as it would have been. */
export type Fault = {
  operation: Operation;
  /** How many replies; 1 when not given. */
  times?: number;
  delayMs?: number;
  /** Ends the connection, with nothing done. */
  drop?: boolean;
  /** Does the work, then ends the connection without a reply. */
  loseReply?: boolean;
  httpStatus?: number;
  /** Sent as it is, as an HTML page, in place of the envelope. */
  body?: string;
  statusCode?: number;
  data?: unknown;
};

/** The fault that the next reply of these operations meets, which is thereby used up once. */
export function takeFault(faults: Fault[], operations: string[]): Fault | undefined {
  const fault = faults.find(({ operation, times = 1 }) => times > 0 && operations.includes(operation));
  if (fault) fault.times = (fault.times ?? 1) - 1;
  return fault;
}

/** The reply that stands in for the real one, which is then not worked out at all. */
export function standIn({ drop, httpStatus, body, statusCode, data }: Fault) {
  if (drop) return '';
  if (body !== undefined) return body;
  if (httpStatus === undefined && statusCode === undefined && data === undefined) return undefined;
  const isRefusal = httpStatus !== undefined && httpStatus !== 200;
  return { StatusCode: statusCode ?? (isRefusal ? NOT_OK : OK), Data: data === undefined ? '' : data };
}
