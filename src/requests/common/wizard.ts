import type { ComponentType } from 'react';

import type { AttachmentSlot } from '@/app/device/attachments';
import type { Caller } from '@/app/navigation/MyNavigation';
import type { PaymentScreenTag } from '@/app/openers/payments';
import type { CustomerInfo } from '@/app/replies/accounts';
import type { LabMasterData } from '@/app/replies/laboratory';
import type { Lists } from '@/app/replies/lists';
import type { DeclaredOperation } from '@/app/replies/Replies';
import type { StoredDocuments } from '@/app/replies/requests';
import type { SavedRequest } from '@/app/replies/savedRequest';
import type { TaskItem } from '@/app/replies/tracking';
import type { UserOtherData } from '@/app/replies/users';
import type { Form } from '@/app/server/Form';
import { isIndividual } from '@/app/tables/customerTypes';
import type { TextKey } from '@/app/texts/Strings';
import type { FailurePolicy } from '@/ui/screen/serverCall';

import type { AccountRules } from './accountRules';

/** By their names, as a step keeps them or `ProcessData` takes them. */
export type Values = Record<string, any>;

/**
 * What travels from step to step. The first step settles everything but the entries, and each step
 * hands on a new record with its own entries added.
 */
export type WizardRequest<Entries = unknown> = {
  /** The same in all steps of a run, and in no other run. */
  id: number;
  /** Whose turn it is: a place in the wizard's steps, from 1. */
  step: number;
  /** Present when the utility sent the request back: the customer edits or pays it. */
  task?: TaskItem;
  /** Empty for a guest, who has no profile either. */
  userId: number | '';
  profile: UserOtherData;
  /** The drop-down lists of the service, by title. The laboratory has others. */
  lists: Lists & LabMasterData;
  /** Of a new request: the utility's record of the chosen account. */
  customer: Partial<CustomerInfo>;
  /** Of a request that was sent back: its values and its documents. */
  saved: SavedRequest;
  storedDocuments: StoredDocuments;
  /** Of the stored documents that the customer removed, in that order. All steps of a run share the one set. */
  removedTokens: Set<string>;
  /** What the customer has entered so far. */
  entries: Partial<Entries>;
};

let requests = 0;

export const emptyRequest = <Entries>(): WizardRequest<Entries> => ({
  id: ++requests,
  step: 1,
  userId: '',
  profile: {},
  lists: {},
  customer: {},
  saved: {},
  storedDocuments: {},
  removedTokens: new Set(),
  entries: {},
});

/** A value that is fixed, or depends on the request. */
export type ByRequest<Entries, Value> = Value | ((request: WizardRequest<Entries>) => Value);

export const valueFor = <Entries, Value>(request: WizardRequest<Entries>, value: ByRequest<Entries, Value>) =>
  value instanceof Function ? value(request) : value;

/** Values that keep their names. */
export const pick = <Source extends object>(record: Source, ...names: (keyof Source)[]): Values =>
  Object.fromEntries(names.map((name) => [name, record[name]]));

/** One kind of document that a step asks for. */
export type DocumentKind<Entries = unknown> = {
  /** The name of its part in the form, which is also the id of its slot. */
  part: string;
  title: TextKey;
  /** Its key among the stored documents, where that isn't the name of its part. */
  stored?: string;
  mandatory: ByRequest<Entries, boolean>;
  /** Always, when left out. */
  when?: (request: WizardRequest<Entries>) => boolean;
};

export type Step<Entries> = {
  title: TextKey;
  /** Hands the request to the step's screen, as its `request`. The menu or a task opens the first step. */
  open?: (caller: Caller, request: WizardRequest<Entries>) => void;
  /** Always, when left out. Otherwise the way leads past this step. */
  when?: (request: WizardRequest<Entries>) => boolean;
  /** What its header says, where that isn't its place among the steps. */
  progress?: ByRequest<Entries, [step: number, of: number]>;
  documents?: DocumentKind<Entries>[];
};

/** The parts that submissions have in common. 'files' stands for all the documents. Only an edit has the last four. */
export type CommonPart =
  | 'ServiceType'
  | 'ProcessType'
  | 'SourceType'
  | 'RequestedBy'
  | 'RequestedTime'
  | 'SecurityToken'
  | 'DidevID'
  | 'ProcessData'
  | 'files'
  | 'ProcessID'
  | 'TaskID'
  | 'ServiceRequestNo'
  | 'DeleteFiles';

/**
 * A pair is a part of the wizard's own, or another value for a common one. Undefined leaves it out.
 * A function gives parts that stand apart from their like, such as the files of one slot.
 */
export type Part<Entries> =
  | CommonPart
  | ((request: WizardRequest<Entries>) => Form)
  | [name: string, value: ByRequest<Entries, string | number | null | undefined>];

export type Submission<Entries> = {
  operation: DeclaredOperation;
  policy?: FailurePolicy;
  /** In the order that the server expects. */
  parts: Part<Entries>[];
  /** The part 'ProcessData': the request itself, in the order of its keys. A key without a value is left out. */
  processData?: (request: WizardRequest<Entries>) => Values;
  /** Where the documents that go out are not just `documentParts` of the sending step's slots. */
  files?: (slots: AttachmentSlot[], request: WizardRequest<Entries>) => Form;
  successMsg: TextKey;
};

/** What the payment screen is told. Without an amount it asks the server for the balance of the case. */
export type Payment<Entries> = {
  /** The task's InternalStatusIDs at which the first step leads to the payment instead of the next step. */
  statuses?: string[];
  /** The saved `CaseID`, when left out. */
  caseId?: ByRequest<Entries, string>;
  amount?: ByRequest<Entries, string | number>;
  account?: ByRequest<Entries, string>;
  /** All that the account owes, where the fee pays of that. */
  owed?: ByRequest<Entries, string | number | undefined>;
  tag?: PaymentScreenTag;
};

/** All that is true of a whole wizard. `Entries` names what its steps collect. */
export type Wizard<Entries> = {
  serviceCode: string;
  title: ByRequest<Entries, TextKey>;
  steps: Step<Entries>[];

  /**
   * What the first step does about the drop-down lists. Nobody leaves it without those that are needed, as by
   * default; helpful ones are waited for.
   */
  lists?: ByRequest<Entries, 'needed' | 'helpful' | 'none'>;
  /** The server gives them out to customers only, who are known by their token. */
  listsNeedToken?: true;
  /** What answers with them, in place of 'NC_DROPDOWN'. */
  listsOperation?: 'GET_MASTER_DATA';
  /** What the customer is told when they don't come, in place of a refusal alone. */
  listsPolicy?: FailurePolicy;
  /** The home page lets guests in too, whom the first step then leads to the login. */
  refusesGuests?: boolean;
  /** Read by the first step when that is an `AccountStep`. */
  account?: AccountRules;

  /** Stands above every step of a request that was sent back, and above its progress header, which scrolls with it. */
  summary?: ComponentType<{ request: WizardRequest<Entries> }>;
  /** The summary stands under the progress header instead. */
  summaryFollows?: boolean;
  /** Whether the first step of such a request has the panel with the officers' comments and the customer's own. */
  hasCommentsPanel?: boolean;
  /** In the last step, the disclaimer and the buttons are hidden while somebody types. */
  footGivesWay?: boolean;
  payment?: Payment<Entries>;

  /** Asked before the request is sent. */
  question?: ByRequest<Entries, TextKey | undefined>;
  /** Whether a one-time password confirms a new request. */
  asksOtp?: (request: WizardRequest<Entries>) => boolean;
  /** Where the one-time password goes that can't go to the customer's own contact: that of a guest, and more. */
  typedContact?: (request: WizardRequest<Entries>) => string | undefined;
  new: ByRequest<Entries, Submission<Entries>>;
  /** Left out when a request never comes back, or can only be paid then. */
  edit?: ByRequest<Entries, Submission<Entries>>;
  /** Over the number of the request, in place of the usual words. */
  requestNoTitle?: TextKey;
};

export const isGuest = ({ userId }: WizardRequest) => !userId;

/** A person, in contrast to a company. */
export const isPerson = ({ profile }: WizardRequest) => isIndividual(profile);

/** Whether the request came back in one of these states, which the server sends as numbers or as texts. */
export const hasStatus = ({ task }: WizardRequest, ...statuses: string[]) =>
  statuses.includes(String(task?.InternalStatusID));

/** The `lists` of a service whose corrections send the codes as they were saved. */
export const neededWhenNew = ({ task }: WizardRequest) => (task ? 'helpful' : 'needed');

/** The usual `question`. */
export const sureToSend = ({ task }: WizardRequest): TextKey =>
  task ? 'sure_to_update_request' : 'sure_to_submit_request';

type ItemOpener = (
  caller: Caller,
  item: TaskItem | undefined,
  request: WizardRequest,
  stored: StoredDocuments,
  isEditMode: boolean,
) => void;

/** The `open` of a step whose opener takes the task, the request, the stored documents and the mode. */
export const withItem = (open: ItemOpener) => (caller: Caller, request: WizardRequest) =>
  open(caller, request.task, request, request.storedDocuments, !!request.task);

type RequestOpener = (
  caller: Caller,
  request: WizardRequest,
  stored: StoredDocuments,
  item: TaskItem | undefined,
  isEditMode: boolean,
) => void;

/** The same for an opener that takes the request first, then the stored documents, the task and the mode. */
export const withRequestFirst = (open: RequestOpener) => (caller: Caller, request: WizardRequest) =>
  open(caller, request, request.storedDocuments, request.task, !!request.task);
