import { ApiClient, isNetConnected, type ApiResponse, type Values } from './ApiClient';
import { EndPoints } from './EndPoints';
import { Form } from './Form';
import { StatusCodes } from './StatusCodes';
import { endpoints, type CallKind, type Operation } from './tables/endpoints';
import { UserManager } from './UserManager';

export type Outcome =
  | { kind: 'ok' | 'refused' | 'expired'; reply: ApiResponse }
  | { kind: 'failed'; error: unknown }
  | { kind: 'offline' };

const storedToken = async () => (await UserManager.getInstance().getUserModel())?.userAccessToken ?? '';

/**
 * One operation from the connection check to its outcome, which is decided here and only once.
 * It goes with the stored token, unless it is given one of a session that isn't stored yet.
 */
export async function callServer(
  operation: Operation,
  form = new Form(),
  call?: CallKind,
  sessionToken?: string,
): Promise<Outcome> {
  if (!(await isNetConnected())) return { kind: 'offline' };
  const kind = call ?? endpoints[operation][1];
  const token = /token/i.test(kind) ? (sessionToken ?? (await storedToken())) : '';
  return new Promise((resolve) => {
    const onReply = (reply: ApiResponse) => resolve(judge(reply));
    const onError = (error: unknown) => resolve({ kind: 'failed', error });
    send(kind, EndPoints[operation], form, token, onReply, onError);
  });
}

function judge(reply: ApiResponse): Outcome {
  const status = Number(reply?.StatusCode);
  if (status === StatusCodes.RESPONSE_OK) return { kind: 'ok', reply };
  if (status === StatusCodes.TOKEN_EXPIRED_INVALID) return { kind: 'expired', reply };
  return { kind: 'refused', reply };
}

function send(
  kind: CallKind,
  url: string,
  form: Form,
  token: string,
  onReply: (reply: ApiResponse) => void,
  onError: (error: unknown) => void,
) {
  const values: Values = form.toRecord();
  switch (kind) {
    case 'formToken':
      return ApiClient.postRequestMultiplartAccessToken(url, form, onReply, onError, token);
    case 'query':
      return ApiClient.postRequestQueryString(url, values, onReply, onError);
    case 'queryToken':
      return ApiClient.postRequestQueryStringToken(url, values, onReply, onError, token);
    case 'tokenOnly':
      return ApiClient.postRequestMultiplartWithoutParamAccessToken(url, onReply, onError, token);
    default:
      return ApiClient.postRequestMultiplart(url, form, onReply, onError);
  }
}
