// The network under React Native's own XMLHttpRequest and FormData.
import { readFileSync } from 'node:fs';
import { DeviceEventEmitter, NativeModules } from 'react-native';

import { complain } from '../complaints';
import { exchange, readable, type Reply, type Request } from '../http';
import { happenings, phone } from '../phone';
import { pathOf } from './files';
import { detourFor } from '../playwright/routing';

type Part = { headers: Record<string, string> | [string, string][]; string?: string; uri?: string };
type Data = { string?: string; formData?: Part[] };
type Sent = { method: string; url: string; headers: Record<string, string>; data: Data; timeout: number };

const LATENCY = 40;
const BOUNDARY = 'phone-boundary';

const pause = (time: number) => new Promise((go) => setTimeout(go, time));

/** There and back, in the phone's time. */
export async function transmit(request: Request): Promise<Reply> {
  if (!phone.isOnline) throw new TypeError('Network request failed');
  const asTestsSeeIt = { url: () => request.url, method: () => request.method ?? 'GET' };
  happenings.emit('request', asTestsSeeIt);
  const [reply] = await Promise.all([detourFor(request, asTestsSeeIt) ?? exchange(request), pause(LATENCY)]);
  await pause(Number(reply.headers['x-sandbox-delay'] ?? 0));
  if (!reply.isComplete) throw new TypeError('The connection was lost');
  happenings.emit('response', { ...readable(reply), request: () => asTestsSeeIt });
  happenings.emit('requestfinished', asTestsSeeIt);
  return reply;
}

function refuse(reason: string): never {
  complain(`The phone refuses to send a request: ${reason}`);
  throw new Error(reason);
}

function multipart(parts: Part[]) {
  if (phone.os === 'android' && !parts.length) refuse('Multipart body must have at least one part.');
  const pieces = parts.flatMap(({ headers, string, uri }) => {
    const lines = (Array.isArray(headers) ? headers : Object.entries(headers)).map((line) => `${line.join(': ')}\r\n`);
    const hasType = lines.some((line) => /^content-type: [\w.+-]+\/[\w.+-]+/.test(line));
    if (phone.os === 'android' && uri && !hasType) refuse('Binary FormData part needs a content-type header.');
    const content = uri ? readFileSync(pathOf(uri)) : (string ?? refuse('Unrecognized FormData part.'));
    return [`--${BOUNDARY}\r\n${lines.join('')}\r\n`, content, '\r\n'];
  });
  return Buffer.concat([...pieces, `--${BOUNDARY}--\r\n`].map((piece) => Buffer.from(piece)));
}

function encode({ method, url, headers, data }: Sent): Request {
  if (data.formData) {
    const type = { 'content-type': `multipart/form-data; boundary=${BOUNDARY}` };
    return { method, url, headers: { ...headers, ...type }, body: multipart(data.formData) };
  }
  if (phone.os === 'android' && data.string !== undefined && !headers['content-type']) {
    refuse('Payload is set but no content-type header specified');
  }
  return { method, url, headers, body: data.string };
}

const open = new Set<number>();
export const abortRequests = () => open.clear();

async function send(id: number, sent: Sent) {
  const tell = (event: string, ...values: unknown[]) => open.has(id) && DeviceEventEmitter.emit(event, [id, ...values]);
  const end = (error?: string, isTimeout = false) => {
    tell('didCompleteNetworkResponse', error, isTimeout);
    open.delete(id);
    clearTimeout(limit);
  };
  const limit = sent.timeout ? setTimeout(end, sent.timeout, 'The request timed out.', true) : undefined;
  open.add(id);
  // The sender learns the request's id first.
  await null;
  try {
    const { status, headers, url, body } = await transmit(encode(sent));
    tell('didReceiveNetworkResponse', status, headers, url);
    tell('didReceiveNetworkData', body.toString());
    end();
  } catch (error) {
    end((error as Error).message);
  }
}

let lastId = 0;

const sendRequest = {
  android(method: string, url: string, id: number, headers: [string, string][], data: Data, ...rest: unknown[]) {
    const [, , timeout] = rest as [responseType: string, isIncremental: boolean, timeout: number];
    send(id, { method, url, headers: Object.fromEntries(headers), data, timeout });
  },
  ios(sent: Sent, tellId: (id: number) => void) {
    tellId(++lastId);
    send(lastId, sent);
  },
};

async function fetch(url: string, { method, signal }: RequestInit = {}) {
  const { status, headers, body } = await new Promise<Reply>((resolve, reject) => {
    signal?.addEventListener('abort', () => reject(new Error('Aborted')));
    transmit({ method, url }).then(resolve, reject);
  });
  const text = async () => body.toString();
  const get = (name: string) => headers[name.toLowerCase()] ?? null;
  return { ok: status < 300, status, headers: { get }, text, json: async () => JSON.parse(await text()) };
}

export function installNetwork() {
  Object.assign(NativeModules.Networking, {
    sendRequest: sendRequest[phone.os],
    abortRequest: (id: number) => open.delete(id),
  });
  const ofReactNative = (path: string) => jest.requireActual(`react-native/Libraries/${path}`).default;
  const globals = {
    Blob: ofReactNative('Blob/Blob'),
    FormData: jest.requireActual('expo/src/winter/FormData').installFormDataPatch(ofReactNative('Network/FormData')),
    XMLHttpRequest: ofReactNative('Network/XMLHttpRequest'),
    navigator: { product: 'ReactNative' },
    fetch,
  };
  for (const [name, value] of Object.entries(globals)) {
    Object.defineProperty(globalThis, name, { value, configurable: true, writable: true });
  }
}
