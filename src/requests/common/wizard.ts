import type { Caller } from '../../app/MyNavigation';
import type { DeclaredOperation } from '../../app/replies/Replies';
import type { StoredDocuments } from '../../app/replies/requests';
import type { TextKey } from '../../app/Strings';

// Rows of the server. Each wizard knows the fields that it reads.
export type Row = Record<string, any>;

/**
 * What travels from step to step. The first step settles everything but the entries, and each step
 * hands on a new record with its own entries added.
 */
export type WizardRequest = {
  /** Present when the utility sent the request back: the customer edits or pays it. */
  task?: Row;
  userId: number;
  profile: Row;
  /** The drop-down lists of the service, by title. */
  lists: Row;
  /** Of a new request: the utility's record of the chosen account. */
  customer: Row;
  /** Of a request that was sent back: its values and its documents. */
  saved: Row;
  storedDocuments: StoredDocuments;
  /** What the customer entered. */
  entries: Row;
};

export const emptyRequest: WizardRequest = {
  userId: 0,
  profile: {},
  lists: {},
  customer: {},
  saved: {},
  storedDocuments: {},
  entries: {},
};

/** Values that keep their names. */
export const pick = (record: Row, ...names: string[]): Row =>
  Object.fromEntries(names.map((name) => [name, record[name]]));

type Rule = (request: WizardRequest) => boolean;

/** One kind of document that a request asks for. */
export type DocumentKind = {
  /** The name of its part in the form, which also tells the kinds apart. */
  part: string;
  title: TextKey;
  /** Its key among the stored documents. */
  stored: string;
  mandatory: boolean | Rule;
  /** Always, when left out. */
  when?: Rule;
};

/** The parts that submissions have in common. 'files' stands for all the documents. */
export type CommonPart =
  | 'ServiceType'
  | 'ProcessType'
  | 'SourceType'
  | 'RequestedBy'
  | 'RequestedTime'
  | 'SecurityToken'
  | 'DidevID'
  | 'ProcessData'
  | 'ProcessID'
  | 'TaskID'
  | 'ServiceRequestNo'
  | 'DeleteFiles'
  | 'files';

export type Submission = {
  operation: DeclaredOperation;
  /** In the order that the server expects. A pair is a part of the wizard's own, or another value for a common one. */
  parts: (CommonPart | [name: string, value: string])[];
  /** The request itself, in the order of its keys. A key without a value is left out. */
  processData: (request: WizardRequest) => Row;
  successMsg: TextKey;
};

/** All that makes a wizard what it is, beside what its screens do differently. */
export type Wizard = {
  serviceCode: string;
  title: TextKey;
  /** In order. The service menu or a task opens the first one, and each step the next one. */
  steps: { title: TextKey; open?: (caller: Caller, ...params: any[]) => void }[];
  /** What the openers take: the values of the route's params. */
  params: (request: WizardRequest) => unknown[];
  /** The one among these params that holds the request. */
  requestParam: string;
  /** The task's InternalStatusIDs at which the case waits for its payment. */
  payableStatuses?: string[];
  /** What its last step asks for. */
  documents: DocumentKind[];
  new: Submission;
  /** Left out when a request that was sent back can only be paid. */
  edit?: Submission;
  /** Over the number of the request, in place of the usual words. */
  requestNoTitle?: TextKey;
  /** Whether a one-time password confirms a new request. */
  asksOtp?: Rule;
};
