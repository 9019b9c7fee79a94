import { hasFields } from '@/app/helpers/JsonHelpers';
import type { DeclaredOperation, Replies } from '@/app/replies/Replies';
import { Session } from '@/app/session/Session';
import { UserManager } from '@/app/session/UserManager';
import { changeBy, type Change } from '@/app/tables/changes';
import { endpoints, type CallKind } from '@/app/tables/endpoints';
import { logError } from '@/platform/log';

import { ApiClient, isNetConnected, RequestFailure, type ApiResponse } from './ApiClient';
import { EndPoints } from './EndPoints';
import { Form } from './Form';
import { StatusCodes } from './StatusCodes';

export type Outcome<Data = unknown> =
  | { kind: 'ok'; reply: ApiResponse<Data> }
  | { kind: 'refused' | 'expired'; reply: ApiResponse }
  | { kind: 'failed' }
  /** A change has left, and nobody knows whether it arrived. */
  | { kind: 'unanswered'; change: Change }
  | { kind: 'offline' }
  /** The session that asked is over: nothing was sent, or the reply is nobody's any more. */
  | { kind: 'replaced' };

export type Travel = {
  /** When this call travels otherwise than the endpoint table says. */
  call?: CallKind;
  /** In place of the stored one: of a session that isn't stored yet, or none at all. */
  token?: string;
};

/** One operation from the connection check to its outcome, which is decided here and only once. */
export async function callServer<Key extends DeclaredOperation>(
  operation: Key,
  form = new Form(),
  { call = endpoints[operation][1], token }: Travel,
  isSessionOver: () => boolean,
): Promise<Outcome<Replies[Key]>> {
  const change = changeBy(operation);
  try {
    if (!(await isNetConnected())) return { kind: 'offline' };
    await UserManager.syncSession();
    if (isSessionOver()) return { kind: 'replaced' };
    const reply = await send<Replies[Key]>(call, EndPoints[operation], form, token ?? Session.user.userAccessToken);
    if (change && saysNothing(reply, change)) return { kind: 'unanswered', change };
    const outcome = judge(reply);
    // Only its record says how an accepted profile now stands.
    return change === 'profile' && outcome.kind === 'ok' && !reply.Data ? { kind: 'failed' } : outcome;
  } catch (error) {
    logError(`${operation} failed`, error);
    return change && mayHaveArrived(error) ? { kind: 'unanswered', change } : { kind: 'failed' };
  }
}

const hasStatus = (body: unknown) => typeof body === 'object' && body !== null && 'StatusCode' in body;

/** Whether a booking or a registration was made or refused stands in the record of a successful reply. */
const saysNothing = (reply: ApiResponse, change: Change) =>
  !hasStatus(reply) ||
  ((change === 'booking' || change === 'registration') && judge(reply).kind === 'ok' && !hasFields(reply.Data));

/** Not what broke before it left, nor what was turned away. A gateway's error page says nothing of what lies behind it. */
function mayHaveArrived(error: unknown) {
  if (!(error instanceof RequestFailure)) return false;
  const { status = 0, body } = error;
  return !hasStatus(body) && (status < 400 || status > 499);
}

function judge<Data>(reply: ApiResponse<Data>): Outcome<Data> {
  const status = Number(reply.StatusCode);
  if (status === StatusCodes.RESPONSE_OK) return { kind: 'ok', reply };
  if (status === StatusCodes.TOKEN_EXPIRED_INVALID) return { kind: 'expired', reply };
  return { kind: 'refused', reply };
}

const send = <Data>(call: CallKind, url: string, form: Form, token: string) =>
  new Promise<ApiResponse<Data>>((onReply, onError) => {
    switch (call) {
      case 'formToken':
        return ApiClient.postRequestMultiplartAccessToken(url, form, onReply, onError, token);
      case 'query':
        return form
          .toRecord()
          .then((values) => ApiClient.postRequestQueryString(url, values, onReply, onError), onError);
      case 'queryToken':
        return form
          .toRecord()
          .then((values) => ApiClient.postRequestQueryStringToken(url, values, onReply, onError, token), onError);
      case 'tokenOnly':
        return ApiClient.postRequestMultiplartWithoutParamAccessToken(url, onReply, onError, token);
      default:
        return ApiClient.postRequestMultiplart(url, form, onReply, onError);
    }
  });
