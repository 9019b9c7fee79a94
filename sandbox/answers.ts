import type { DeclaredOperation, Nothing, Replies } from '@/app/replies/Replies';
import type { endpoints, Operation } from '@/app/tables/endpoints';

import type { ReceivedFile } from './journal';
import type { User } from './seed/users';
import type { Store } from './store';

/** A request as its answer sees it. */
export type Call<Caller = User | undefined> = {
  /** The text parts as they came. */
  fields: Record<string, string>;
  /** The same, deciphered. Reading one that doesn't decipher refuses the request. */
  plain: Record<string, string>;
  files: ReceivedFile[];
  /** The customer whose token came along. */
  user: Caller;
  store: Store;
  now: Date;
  /** The sandbox's own, for links to its files. */
  address: string;
  /** "Sends" an SMS or an e-mail. */
  notify: (to: string, text: string, code?: string) => void;
};

type Success<Data> = { StatusCode: typeof OK; Data: Data };
/** Its `Data` is not declared. */
type Refused = { StatusCode: RefusalCode };

/** The envelope of the utility's server, or the text of an HTML page. */
export type Reply<Data = unknown> = Success<Data> | Refused | string;
export type Answer<Caller = User | undefined, Data = unknown> = (call: Call<Caller>) => Reply<Data>;

type Open<Data> = { open: Answer<User | undefined, Data> };
type WithToken = 'formToken' | 'queryToken' | 'tokenOnly';
type CallerOf<Key extends Operation> = (typeof endpoints)[Key][1] extends WithToken ? User : User | undefined;

/** Each is held to its declared reply. Operations that share a path are answered once, under any of their keys. */
export type Answers = { [Key in DeclaredOperation]?: Answer<CallerOf<Key>, Replies[Key]> | Open<Replies[Key]> };

export const answers = (table: Answers) => table;

/** For an operation that guests use too, although the endpoint table sends it with a token. */
export const forGuestsToo = <Data>(open: Answer<User | undefined, NoInfer<Data>>): Open<Data> => ({ open });

// The status codes of the envelope.
export const OK = 605;
export const NOT_OK = 606;
export const INVALID_CREDENTIALS = 602;
export const TOKEN_EXPIRED = 604;
export const ALREADY_REGISTERED = 611;
export const AMOUNT_INVALID = 1010;
export const CUSTOM_ERROR = 1014;

type RefusalCode =
  | typeof NOT_OK
  | typeof INVALID_CREDENTIALS
  | typeof TOKEN_EXPIRED
  | typeof ALREADY_REGISTERED
  | typeof AMOUNT_INVALID
  | typeof CUSTOM_ERROR;

export const ok = <Data>(data: NoInfer<Data>): Success<Data> => ({ StatusCode: OK, Data: data });
/** A success with nothing to tell. */
export const done = ok<Nothing>('');
export const refuse = (StatusCode: RefusalCode, Data: unknown = '') => ({ StatusCode, Data });

/** Thrown where a request can't be answered any further. */
export class Refusal extends Error {
  constructor(readonly reply: Refused) {
    super('refused');
  }
}
