import { ApiClient, type RequestFailure } from './ApiClient';
import { Form } from './Form';

jest.mock('@/platform/formFile', () => ({ toFormFile: async () => new Blob() }));

/** Stands in for the platform's transport: the test decides what becomes of each request. */
class Transport {
  static sent: Transport[] = [];
  method = '';
  url = '';
  headers: Record<string, string> = {};
  body: unknown;
  timeout = 0;
  status = 0;
  responseText = '';
  onload?: () => void;
  onerror?: () => void;
  ontimeout?: () => void;
  onabort?: () => void;
  onloadend?: () => void;
  upload: { onprogress?: () => void } = {};

  open(method: string, url: string) {
    Object.assign(this, { method, url });
  }
  setRequestHeader(name: string, value: string) {
    this.headers[name.toLowerCase()] = value;
  }
  send(body: unknown) {
    this.body = body;
    Transport.sent.push(this);
  }
  abort() {
    if (!this.status) this.onabort?.();
  }
  reply(status: number, responseText: string) {
    Object.assign(this, { status, responseText });
    this.onload?.();
  }
}

const URL = 'https://server/api/x';
const settle = () => new Promise((resolve) => setTimeout(resolve));
const lastSent = () => Transport.sent[Transport.sent.length - 1];

const listen = () => {
  const outcome: unknown[] = [];
  return {
    outcome,
    onSuccess: (reply: unknown) => void outcome.push(['success', reply]),
    onError: (error: unknown) => void outcome.push(['error', (error as Error).message]),
  };
};

const logged = jest.fn();

beforeEach(() => {
  Transport.sent = [];
  global.XMLHttpRequest = Transport as unknown as typeof XMLHttpRequest;
  logged.mockClear();
  for (const kind of ['log', 'error'] as const) jest.spyOn(console, kind).mockImplementation(logged);
});

afterEach(() => jest.restoreAllMocks());

test('a form keeps its order, goes with the token and leaves no value in the log', async () => {
  const { onSuccess, onError } = listen();
  const form = new Form().text('b', 'secret').text('a', null).text('left', undefined).text('c', '').cipherUri('d', 'x');
  ApiClient.postRequestMultiplartAccessToken(URL, form.and(new Form().text('b', 2)), onSuccess, onError, 'the-token');
  await settle();

  const { body, headers, method } = lastSent();
  const parts = [...(body as unknown as Iterable<[string, string]>)];
  expect(parts.map(([name]) => name)).toEqual(['b', 'a', 'c', 'd', 'b']);
  expect([parts[1][1], parts[2][1], parts[4][1]]).toEqual(['null', '', '2']);
  expect(parts[3][1]).toMatch(/%3D$/);
  // The platform writes the content type itself, with the boundary.
  expect([method, headers]).toEqual(['POST', { authorization: 'Bearer the-token' }]);
  expect(JSON.stringify(logged.mock.calls)).not.toMatch(/secret|the-token/);
});

test('a form without parts goes without a body, which is all that Android can send of it', async () => {
  const { onSuccess, onError } = listen();
  ApiClient.postRequestMultiplart(URL, new Form(), onSuccess, onError);
  ApiClient.postRequestMultiplartAccessToken(URL, new Form().text('left', undefined), onSuccess, onError, 't');
  await settle();
  expect(Transport.sent.map(({ body, headers }) => [body, headers])).toEqual([
    [undefined, {}],
    [undefined, { authorization: 'Bearer t' }],
  ]);
});

test('a URL-encoded body encodes everything, what the caller encoded once more', async () => {
  const { onSuccess, onError } = listen();
  ApiClient.postRequestQueryStringToken(URL, { 'a b': 'x+y=', c: '%2B' }, onSuccess, onError, 't');
  ApiClient.postRequestQueryString(URL, {}, onSuccess, onError);
  expect(Transport.sent.map(({ body }) => body)).toEqual(['a%20b=x%2By%3D&c=%252B', '']);
  expect(Transport.sent[0].headers).toEqual({
    authorization: 'Bearer t',
    'content-type': 'application/x-www-form-urlencoded',
  });
});

const json = '{"StatusCode":606,"Data":"No"}';
const parsed = { StatusCode: 606, Data: 'No' };

test.each([
  ['form', 500, json, ['success', parsed]],
  ['form', 200, '<html>Bad gateway</html>', ['error', 'The reply is not JSON']],
  ['form', 200, '', ['error', 'The reply is not JSON']],
  ['query', 500, json, ['error', 'Request failed with status code 500']],
  ['query', 200, json, ['success', parsed]],
  ['query', 200, 'plain', ['success', 'plain']],
])('%s: a reply with %i and %p', async (kind, status, text, expected) => {
  const { outcome, onSuccess, onError } = listen();
  if (kind === 'form') ApiClient.postRequestMultiplart(URL, new Form().text('a', 1), onSuccess, onError);
  else ApiClient.postRequestQueryString(URL, {}, onSuccess, onError);
  await settle();
  lastSent().reply(status, text);
  await settle();
  expect(outcome).toEqual([expected]);
});

test('a refused URL-encoded call hands over the status and the body of its reply', async () => {
  const errors: unknown[] = [];
  ApiClient.postRequestQueryString(URL, {}, jest.fn(), (error) => errors.push(error));
  lastSent().reply(500, json);
  await settle();
  const [{ status, body }] = errors as RequestFailure[];
  expect([status, body]).toEqual([500, parsed]);
});

test('a server that stays silent ends in the error callback', async () => {
  const { outcome, onSuccess, onError } = listen();
  ApiClient.postRequestMultiplartWithoutParamAccessToken(URL, onSuccess, onError, 't');
  expect(lastSent().timeout).toBeGreaterThan(0);
  lastSent().ontimeout?.();
  await settle();
  expect(outcome).toEqual([['error', 'The server did not answer in time']]);
});

test('an upload may last as long as it moves', async () => {
  jest.useFakeTimers();
  const { outcome, onSuccess, onError } = listen();
  ApiClient.postRequestMultiplart(URL, new Form().file('plan', { uri: 'u', name: 'n', type: 't' }), onSuccess, onError);
  await jest.advanceTimersByTimeAsync(0);
  for (let minute = 0; minute < 20; minute += 4) {
    await jest.advanceTimersByTimeAsync(4 * 60_000);
    lastSent().upload.onprogress!();
  }
  expect(outcome).toEqual([]);
  await jest.advanceTimersByTimeAsync(6 * 60_000);
  expect(outcome).toEqual([['error', 'The server did not answer in time']]);
  jest.useRealTimers();
});

test('a second GET cancels the first, and only the second succeeds', async () => {
  const [first, second] = [listen(), listen()];
  ApiClient.getRequest(URL, { input: 'Mus', key: 'places-key' }, first.onSuccess, first.onError);
  ApiClient.getRequest(URL, { input: 'Muscat', key: 'places-key' }, second.onSuccess, second.onError);
  lastSent().reply(200, '{"status":"OK"}');
  await settle();
  expect(first.outcome).toEqual([['error', 'canceled']]);
  expect(second.outcome).toEqual([['success', { status: 'OK' }]]);
  expect(lastSent().url).toBe(`${URL}?input=Muscat&key=places-key`);
  expect(JSON.stringify(logged.mock.calls)).not.toContain('places-key');
});

test('an exception in the success callback reaches the error callback of the same call', async () => {
  const { outcome, onError } = listen();
  const onSuccess = () => {
    throw new Error('while drawing');
  };
  ApiClient.postRequestQueryString(URL, {}, onSuccess, onError);
  lastSent().reply(200, json);
  await settle();
  expect(outcome).toEqual([['error', 'while drawing']]);
});
