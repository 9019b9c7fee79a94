/*
 * Starts one sandbox server for the whole suite and checks it from outside over HTTP; only the
 * cipher is called directly. The server's journal, clock and faults are state that the tests
 * share, so they have to run one after another. A typical test sets something up through
 * `control`, sends requests through `post`, and reads the outcome from the replies or from the
 * journal.
 */
import { createHash } from 'node:crypto';
import { request, type IncomingMessage } from 'node:http';

import { decipher, encipher } from './cipher';
import { createSandbox } from './server';

const LOGIN = '/api/UserActionWeb/ValidateLoginUser?';
const LEAKAGE = '/api/WaterLeakage/SubmitWaterLeakageDetails?';
const COMMON_DATA = '/api/Menu/GetCommonData';

/**
 * Pairs instead of an object, so that a form keeps the order of its parts and could repeat a name.
 */
type Part = [name: string, value: string | File];

let sandbox: Awaited<ReturnType<typeof createSandbox>>;
let address: string;
beforeAll(async () => {
  sandbox = await createSandbox();
  address = await sandbox.listen();
});
// Clears only the unnamed world, which `control` and `post` use by default. Tests that read the
// journal's first entry rely on this.
beforeEach(() => control('POST', 'reset'));
afterAll(() => sandbox.close());

/**
 * An empty `world` reaches the same state as a `post` without the header. A call without a body
 * sends none, as fetch refuses a GET that has one.
 */
async function control(method: 'GET' | 'POST', name: string, body?: object, world = '') {
  const headers = { 'x-sandbox-world': world };
  return (await fetch(`${address}/sandbox/${name}`, { method, headers, body: body && JSON.stringify(body) })).json();
}

/**
 * An array goes out as multipart, URLSearchParams as a URL-encoded form, and undefined as no body
 * at all. fetch adds the content type itself, with the multipart boundary, so `headers` must not
 * set it. `status` is the HTTP status, while `StatusCode` comes from the JSON, whose fields are
 * merged in last. A reply that doesn't start with a brace, such as `<html>`, is left as `text`.
 */
async function post(path: string, body?: Part[] | URLSearchParams, headers: Record<string, string> = {}) {
  const form = new FormData();
  if (Array.isArray(body)) body.forEach(([name, value]) => form.append(name, value));
  const reply = await fetch(address + path, { method: 'POST', headers, body: Array.isArray(body) ? form : body });
  const text = await reply.text();
  return { status: reply.status, text, ...(text.startsWith('{') && JSON.parse(text)) };
}

const bearer = (token: string) => ({ authorization: `Bearer ${token}` });

/**
 * The name and password go enciphered and still URI-encoded, as multipart doesn't decode them; the
 * language goes as it is.
 */
const signIn = (loginName: string, password = 'Abc12345') =>
  post(LOGIN, [
    ['loginName', encipher(loginName)],
    ['password', encipher(password)],
    ['language', 'en'],
  ]);

describe('the cipher', () => {
  test.each(['', 'a', 'exactly 16 bytes', 'سالم الحبسي', '968991234567890'])(
    'reads back %j, URI-encoded or not',
    (text) => {
      expect(decipher(encipher(text))).toBe(text);
      expect(decipher(decodeURIComponent(encipher(text)))).toBe(text);
    },
  );

  // An empty string is no cipher text, though the enciphered empty string above reads back as one.
  // A lone `%` must not throw either, although decodeURIComponent would.
  test.each(['', 'en', 'Abc12345', 'null', '%', 'AAAAAAAAAAAAAAAAAAAAAA=='])(
    'does not take %j for a cipher text',
    (text) => {
      expect(decipher(text)).toBeUndefined();
    },
  );
});

test('the journal keeps the parts as they came, in their order, files as their sum', async () => {
  const picture = 'not really a picture';
  await post(
    LEAKAGE,
    [
      ['Zone', 'first'],
      ['GSMNumber', decodeURIComponent(encipher('99123456'))],
      ['Photo', new File([picture], 'leak.jpg', { type: 'image/jpeg' })],
      ['Remarks', ''],
    ],
    bearer('unknown'),
  );

  const [entry] = await control('GET', 'journal');
  expect(entry).toMatchObject({
    operation: ['REPORT_WATER_LEAKAGE'],
    authorization: 'Bearer unknown',
    statusCode: 604,
  });
  // `plain` appears only beside a value that could be deciphered. The picture is plain ASCII, so
  // its 20 characters are also its size in bytes.
  expect(entry.parts).toEqual([
    { name: 'Zone', value: 'first' },
    { name: 'GSMNumber', value: decodeURIComponent(encipher('99123456')), plain: '99123456' },
    {
      name: 'Photo',
      fileName: 'leak.jpg',
      type: 'image/jpeg',
      size: picture.length,
      sha256: createHash('sha256').update(picture).digest('hex'),
    },
    { name: 'Remarks', value: '' },
  ]);
});

test('a URL-encoded value is read through its second encoding', async () => {
  // URLSearchParams escapes the percent signs of the cipher text once more. Parsing the form
  // removes that layer only, so the journal's `value` is still URI-encoded. The comparison needs
  // `encipher` to give the same result for the same text each time.
  await post(COMMON_DATA, new URLSearchParams({ Name: encipher('a+b=c') }));
  expect((await control('GET', 'journal'))[0].parts).toEqual([
    { name: 'Name', value: encipher('a+b=c'), plain: 'a+b=c' },
  ]);
});

test('a multipart body without parts is turned away, a post without a body is not', async () => {
  // An empty array still makes a multipart request, with nothing but its closing boundary.
  expect(await post(COMMON_DATA, [])).toMatchObject({ status: 400 });
  expect(await post(COMMON_DATA)).toMatchObject({ StatusCode: 605 });
});

test('only the right password signs in, and only its token is taken', async () => {
  // Differs from the right password only in the case of its first letter. Readable credentials, as
  // in the next request, get 606 instead of 602.
  expect(await signIn('96899123456', 'abc12345')).toMatchObject({ StatusCode: 602 });
  expect(
    await post(LOGIN, [
      ['loginName', 'individual@example.com'],
      ['password', 'Abc12345'],
    ]),
  ).toMatchObject({ StatusCode: 606 });
  const { StatusCode, Data } = await signIn('individual@example.com');
  expect(StatusCode).toBe(605);

  const session = '/api/UserActionWeb/CheckForSession';
  expect(await post(session, undefined, bearer(Data.Token))).toMatchObject({ StatusCode: 605 });
  expect(await post(session, undefined, bearer('wrong'))).toMatchObject({ StatusCode: 604 });
  expect(await post(session)).toMatchObject({ StatusCode: 604 });
});

test.each([
  ['WWVEMO', 604],
  ['CMVHCMPL', 605],
])('without a token the lists of %s are answered with %d', async (code, StatusCode) => {
  const lists = await post('/api/CommonService/PropertyConnectionDetails', [['ServiceCode', code]]);
  expect(lists).toMatchObject({ StatusCode });
});

// `readBy` is the origin that the reply allows to read it. An origin is matched by its whole host,
// so `localhost.example.com` fails although it begins like localhost. The origin `null`, which
// browsers send for opaque origins, is refused by the controls but accepted by the bank page.
test.each<[url: string, headers: Record<string, string>, status: number, readBy?: string]>([
  ['/sandbox/reset', {}, 200, undefined],
  ['/sandbox/reset', { host: '10.0.2.2:8080' }, 200, undefined],
  ['/sandbox/reset', { host: '[::1]:8080', origin: 'http://localhost:8081' }, 200, 'http://localhost:8081'],
  ['/sandbox/reset', { origin: 'https://example.com' }, 403, undefined],
  ['/sandbox/reset', { origin: 'http://localhost.example.com' }, 403, undefined],
  ['/sandbox/reset', { origin: 'null' }, 403, undefined],
  ['/sandbox/reset', { host: 'example.com:8080' }, 403, undefined],
  ['/Payments/Bank', { origin: 'null' }, 303, undefined],
  ['/Payments/Bank', { origin: 'https://example.com' }, 403, undefined],
])('%s with %j is answered with %d, for %s to read', async (url, headers, status, readBy) => {
  // A fetch can't name another host.
  const reply = await new Promise<IncomingMessage>((done) =>
    request(address + url, { method: 'POST', headers }, done).end(),
  );
  // Discards the body; an unread reply would hold on to its connection.
  reply.resume();
  expect([reply.statusCode, reply.headers['access-control-allow-origin']]).toEqual([status, readBy]);
});

test('faults meet the next replies of their operation, then are used up', async () => {
  await control('POST', 'faults', { operation: 'GET_COMMON_DATA', times: 2, httpStatus: 500, data: 'out of order' });
  await control('POST', 'faults', { operation: 'GET_COMMON_DATA', body: '<html>' });
  // Another operation neither meets these faults nor uses them up. The four posts below then get
  // 500, 500, `<html>` and a normal reply.
  expect(await signIn('company@example.com')).toMatchObject({ StatusCode: 605 });
  expect(await post(COMMON_DATA)).toMatchObject({ status: 500, StatusCode: 606, Data: 'out of order' });
  expect(await post(COMMON_DATA)).toMatchObject({ status: 500 });
  expect(await post(COMMON_DATA)).toMatchObject({ status: 200, text: '<html>' });
  expect(await post(COMMON_DATA)).toMatchObject({ status: 200, StatusCode: 605 });
});

test('a late reply leaves the ones after it alone; a dropped one never comes', async () => {
  await control('POST', 'faults', { operation: 'GET_COMMON_DATA', delayMs: 150 });
  const order: string[] = [];
  // Both requests are under way together, and the fault falls to the one that arrives first. The
  // second overtakes it within the 150 ms.
  await Promise.all([
    post(COMMON_DATA).then(() => order.push('first')),
    post(COMMON_DATA).then(() => order.push('second')),
  ]);
  expect(order).toEqual(['second', 'first']);

  await control('POST', 'faults', { operation: 'GET_COMMON_DATA', drop: true });
  await expect(post(COMMON_DATA)).rejects.toThrow();
});

test("the clock moves the server's dates, and a reset takes everything back, each in its own world", async () => {
  // No other test may use the worlds `a` and `b`, since the reset before each test doesn't reach
  // them. With the clock at 17 May 2031, the last bill is that of the end of April.
  await control('POST', 'clock', { now: '2031-05-17T08:00:00Z' }, 'a');
  const lastBillIn = async (world: string) =>
    (await post(COMMON_DATA, undefined, { 'x-sandbox-world': world })).Data[0].LastBillDate;
  expect(await lastBillIn('a')).toBe('30-04-2031');
  expect(await lastBillIn('b')).not.toBe('30-04-2031');

  await control('POST', 'reset', {}, 'a');
  expect(await control('GET', 'journal', undefined, 'a')).toEqual([]);
  // The single post to `b` so far; the reset of `a` has left it there.
  expect(await control('GET', 'journal', undefined, 'b')).toHaveLength(1);
  expect(await lastBillIn('a')).toBe(await lastBillIn('b'));
});
