import type { endpoints, Operation } from '../src/app/tables/endpoints';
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

/** The envelope of the utility's server, or the text of an HTML page. */
export type Reply = { StatusCode: number; Data: unknown } | string;
export type Answer<Caller = User | undefined> = (call: Call<Caller>) => Reply;

type Open = { open: Answer };
type WithToken = 'formToken' | 'queryToken' | 'tokenOnly';
type CallerOf<Key extends Operation> = (typeof endpoints)[Key][1] extends WithToken ? User : User | undefined;

/** Operations that share a path are answered once, under any of their keys. */
export type Answers = { [Key in Operation]?: Answer<CallerOf<Key>> | Open };

export const answers = (table: Answers) => table;

/** For an operation that guests use too, although the endpoint table sends it with a token. */
export const forGuestsToo = (open: Answer): Open => ({ open });

// The status codes of the envelope.
export const OK = 605;
export const NOT_OK = 606;
export const INVALID_CREDENTIALS = 602;
export const TOKEN_EXPIRED = 604;
export const ALREADY_REGISTERED = 611;

export const ok = (Data: unknown = '') => ({ StatusCode: OK, Data });
export const refuse = (StatusCode: number, Data: unknown = '') => ({ StatusCode, Data });

/** Thrown where a request can't be answered any further. */
export class Refusal extends Error {
  constructor(readonly reply: Reply) {
    super('refused');
  }
}
