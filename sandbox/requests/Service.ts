import type { Lists } from '@/app/replies/lists';
import type { Replies } from '@/app/replies/Replies';

import type { Answers, Call } from '../answers';
import type { Account } from '../seed/accounts';
import type { ServiceRequest } from '../seed/requests';
import type { Store } from '../store';

export type Values = Record<string, unknown>;
export type Words = { EN: string; AR: string };

/** What a service is to the server. All but its code and its name has a usual way. */
export type Service = {
  code: string;
  name: Words;
  /** Whether its requests are taken without a sign-in. */
  forGuests?: boolean;
  /** Its drop-down lists by title, beside or in place of those that every service has. */
  lists?: Lists;
  /** They are not given out to guests. */
  listsNeedToken?: true;

  /** Values that come back under another name: as sent, as saved. */
  savedNames?: Record<string, string>;
  /** The same for documents, by the name of their part. */
  storedNames?: Record<string, string>;
  /** What is saved beside or in place of the values that were sent. An edit sends only some. */
  saves?: (sent: Values, call: Call) => Values;

  /** The status check: why this account can't have the service now. */
  refuses?: (account: Account, call: Call) => Words | undefined;
  /** The duplicate check: what to say when an earlier request of the service is about the same. */
  duplicates?: (sent: Values, earlier: ServiceRequest) => Words | undefined;

  /** What a new request sets going. */
  onSubmit?: (request: ServiceRequest, call: Call) => void;
  /** In place of the request's number. */
  reply?: (request: ServiceRequest) => Replies['NC_SINGLE_SUBMISSION'];
  /** The values that an officer adds who sends a request back, by the task's InternalStatusID. */
  sentBack?: Record<string, Values | ((request: ServiceRequest) => Values)>;
  /** What follows once an edit is merged and its task is closed. */
  onEdit?: (request: ServiceRequest, internalStatusId: string, call: Call) => void;

  /** The InternalStatusIDs at which a request waits for its fee; "330" when left out. */
  feeStatuses?: string[];
  /** In rials, unless the request has `ServiceFees`. */
  fee?: number | ((request: ServiceRequest) => number);
  /** What follows once the fee, or a down payment on it, is paid and the task is closed. */
  onPaid?: (request: ServiceRequest, store: Store, rials: number, now: Date) => void;

  /** The operations that it alone has. One that takes a request calls `fileRequest`. */
  answers?: Answers;
};
