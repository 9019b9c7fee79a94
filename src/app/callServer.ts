import { ApiClient, isNetConnected, type ApiResponse } from './ApiClient';
import { EndPoints } from './EndPoints';
import { Form } from './Form';
import { logError } from './log';
import type { DeclaredOperation, Replies } from './replies/Replies';
import { StatusCodes } from './StatusCodes';
import { endpoints, type CallKind } from './tables/endpoints';
import { UserManager } from './UserManager';

export type Outcome<Data = unknown> =
  | { kind: 'ok'; reply: ApiResponse<Data> }
  | { kind: 'refused' | 'expired'; reply: ApiResponse }
  | { kind: 'failed' }
  | { kind: 'offline' };

const storedToken = async () => (await UserManager.getInstance().getUserModel())?.userAccessToken ?? '';

/**
 * One operation from the connection check to its outcome, which is decided here and only once.
 * It goes with the stored token, unless it is given one of a session that isn't stored yet.
 */
export async function callServer<Key extends DeclaredOperation>(
  operation: Key,
  form = new Form(),
  call: CallKind = endpoints[operation][1],
  sessionToken?: string,
): Promise<Outcome<Replies[Key]>> {
  try {
    if (!(await isNetConnected())) return { kind: 'offline' };
    const token = /token/i.test(call) ? (sessionToken ?? (await storedToken())) : '';
    return judge(await send<Replies[Key]>(call, EndPoints[operation], form, token));
  } catch (error) {
    logError(`${operation} failed`, error);
    return { kind: 'failed' };
  }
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
