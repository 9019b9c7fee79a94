import { isRealText } from '@/app/helpers/JsonHelpers';
import type { DeclaredOperation, Replies } from '@/app/replies/Replies';
import type { ApiResponse } from '@/app/server/ApiClient';
import type { Outcome, Travel } from '@/app/server/callServer';
import type { Form } from '@/app/server/Form';
import { Session } from '@/app/session/Session';
import { changeBy } from '@/app/tables/changes';
import { Strings } from '@/app/texts/Strings';

import type { LookoutButton } from './UnansweredDialog';

/** A text of the screen's own, or nothing when it has dealt with the failure itself. */
type OwnWords = string | void;

type Telling = 'server text' | 'some error' | 'silent';

/** The usual ways to treat the failures of a call. All of them tell of a missing connection. */
const usualWays = {
  /** A refusal is told in the server's words. */
  explained: { refused: 'server text', failed: 'some error', expired: 'log out' },
  /** The server's words are not for customers. */
  plain: { refused: 'some error', failed: 'some error', expired: 'log out' },
  /** As plain, where no session is at stake: nobody is logged out. */
  sessionless: { refused: 'some error', failed: 'some error', expired: 'some error' },
  /** The screen can do without the reply. */
  quiet: { refused: 'silent', failed: 'silent', expired: 'log out' },
} as const;

/** One of the usual ways, and what a call does otherwise. */
export type FailurePolicy = {
  /** 'explained' when left out. */
  failures?: keyof typeof usualWays;
  offline?: 'dialog' | 'silent';
  /** A status other than success and expiry. A table gives some statuses a text of their own. */
  refused?: Record<number, string> | ((reply: ApiResponse) => OwnWords);
  /** A transport failure or an unreadable reply, but for a change that may have arrived: that is told alike everywhere. */
  failed?: 'some error' | 'silent' | (() => OwnWords);
  expired?: 'log out' | 'some error' | 'silent';
};

/** For a look-up that is passed over when it doesn't get through. A refusal is told, but not in the server's words. */
export const onlyRefusals = { failures: 'plain', offline: 'silent', failed: 'silent' } satisfies FailurePolicy;

/** For a look-up whose failure was told before: only the end of the session is. */
export const onlyExpiry = ({ failures, expired }: FailurePolicy): FailurePolicy => ({
  failures: 'quiet',
  offline: 'silent',
  refused: undefined,
  failed: undefined,
  expired: failures === 'sessionless' ? 'silent' : expired,
});

/** For a call that a tap waits for: it keeps quiet only without a connection. */
export const toldAtTap = { failures: 'plain', offline: 'silent' } satisfies FailurePolicy;

export type ServerCall<Key extends DeclaredOperation = DeclaredOperation> = FailurePolicy &
  Travel & {
    operation: Key;
    form?: Form;
    /** 'none' leaves the loading dialog alone. */
    loading?: 'dialog' | 'none';
    /** Calls of one name replace each other: only the newest one's reply is used. */
    latest?: string;
    /** When a second tap may send it: a change waits for its reply anyway; 'after failure' is never after a success. */
    repeat?: 'after reply' | 'after failure';
    /** What a change concerns, when its screen can send several: the doubt after a lost answer is about that one only. */
    about?: unknown;
    /** Where this change can be looked for after a lost answer, when only its screen knows the way. */
    lookout?: LookoutButton;
    onSuccess?: (data: Replies[Key], reply: ApiResponse<Replies[Key]>) => unknown;
  };

export const repeatOf = ({ operation, repeat }: Pick<ServerCall, 'operation' | 'repeat'>) =>
  repeat ?? (changeBy(operation) && 'after reply');

/** What tells one change from another. A request is still the same when another screen sends it, as after Previous. */
export function identityOf({ operation, about }: Pick<ServerCall, 'operation' | 'about'>, screenId: number) {
  const outlivesScreen = changeBy(operation) === 'request' && about !== undefined;
  return JSON.stringify([Session.number, operation, about, outlivesScreen || screenId]);
}

/** 'replaced': by a newer call or another session. 'withheld': the customer chose not to send a change again. */
export type CallResult = Outcome['kind'] | 'busy' | 'withheld';

/** What the error dialog is to say. */
export type Complaint = { message?: string; isNetworkError?: boolean; isTokenError?: boolean };

const inWords = (message: OwnWords): Complaint | undefined => (message ? { message } : undefined);

function tell(way: Telling, serverText?: unknown): Complaint | undefined {
  if (way === 'silent') return undefined;
  return inWords(way === 'server text' && isRealText(serverText) ? serverText : Strings.err_msg_some_error_occurred);
}

/** What a policy makes of a call that did not succeed. */
export function complaintAbout(outcome: Outcome, policy: FailurePolicy): Complaint | undefined {
  const usual = usualWays[policy.failures ?? 'explained'];
  const { offline, refused, failed = usual.failed, expired = usual.expired } = policy;
  switch (outcome.kind) {
    case 'offline':
      return offline === 'silent' ? undefined : { isNetworkError: true };
    case 'expired':
      return expired === 'log out' ? { message: Strings.err_msg_token_expired, isTokenError: true } : tell(expired);
    case 'refused':
      if (typeof refused === 'function') return inWords(refused(outcome.reply));
      return inWords(refused?.[outcome.reply.StatusCode]) ?? tell(usual.refused, outcome.reply.Data);
    case 'failed':
      return typeof failed === 'function' ? inWords(failed()) : tell(failed);
  }
}
