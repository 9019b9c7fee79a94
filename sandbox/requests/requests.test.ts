/*
 * Runs the whole sandbox over HTTP and tests the path of a request from submission to edit, fee
 * and new task. Two made-up services are added to the catalogue: one uses most of the optional
 * hooks, the other is open to guests. call speaks to the app's endpoints with the current token,
 * while control steers the sandbox itself. Each test starts from a reset store and a fresh
 * sign-in.
 */
import { endpoints, type Operation } from '@/app/tables/endpoints';

import table from '../../config/settings.json';
import { encipher } from '../cipher';
import { PASSWORD } from '../seed/users';
import { createSandbox } from '../server';
import { services } from './catalogue';
import { closeTask, openTask } from './lifeCycle';
import type { Service } from './Service';

const ACCOUNT = '1000451207';
const once = { EN: 'Only once', AR: 'مرة واحدة' };

/** Does all that it can otherwise. */
const fountain: Service = {
  code: 'FOUNTAIN',
  name: { EN: 'Fountain', AR: 'نافورة' },
  savedNames: { Jets: 'JetCount' },
  storedNames: { Sketch: 'Drawing' },
  // An edit without Jets adds nothing here, so the Pump saved earlier survives it.
  saves: ({ Jets }) => (Jets ? { Pump: `for ${Jets}` } : {}),
  refuses: ({ NewAccountNo }, { store }) =>
    store.requests.some(({ data }) => data.AccountNumber === NewAccountNo) ? once : undefined,
  duplicates: ({ Jets }, earlier) => (Jets === earlier.data.JetCount ? once : undefined),
  sentBack: { 880: { ServiceFees: 25 } },
  feeStatuses: ['880'],
  onEdit: (request, status) => status === '880' && closeTask(request, 'Review Completed'),
  // payFee closes the old task before it calls this, so the task opened here remains. The number
  // 937 is stored as the text "937".
  onPaid: (request) => openTask(fountain, request, { internalStatusId: 937 }),
};
// serviceOf searches this same array at each call, so pushing is enough to make both services
// known to the server.
services.push(fountain, {
  code: 'DRIP',
  name: fountain.name,
  forGuests: true,
  reply: () => ({ responseMessage: 'Noted' }),
});

let sandbox: Awaited<ReturnType<typeof createSandbox>>;
let address: string;
let token: string;

const control = async (name: string, body = {}) =>
  (await fetch(`${address}/sandbox/${name}`, { method: 'POST', body: JSON.stringify(body) })).json();

async function call(operation: Operation, parts: Record<string, string | File> = {}) {
  const body = new FormData();
  // SecurityToken comes last in the spread, so no test can replace it through its parts.
  Object.entries({ ...parts, SecurityToken: table.securityToken.sandbox }).forEach(([name, value]) =>
    body.append(name, value),
  );
  const headers = { authorization: `Bearer ${token}` };
  return (await fetch(address + endpoints[operation][0], { method: 'POST', headers, body })).json();
}

const ProcessData = JSON.stringify({ AccountNumber: ACCOUNT, Jets: 3 });
/**
 * The part's name, Sketch1, decides how it is stored, not the file's name. Its digit is cut off,
 * Sketch is saved as Drawing, and the type image/png gives the name Sketch_1.png.
 */
const Sketch1 = new File(['lines'], 'FileName_1', { type: 'image/png' });
const submit = (ServiceType = 'FOUNTAIN') => call('NC_SINGLE_SUBMISSION', { ServiceType, ProcessData, Sketch1 });
/**
 * Data is the request's number here, because the fountain has no reply of its own. Status 880
 * brings the fee of 25 and is also one at which the fee is due.
 */
const submitAndSendBack = async () =>
  control('send-back', { requestNumber: (await submit()).Data, internalStatusId: 880 });

beforeAll(async () => {
  sandbox = await createSandbox();
  address = await sandbox.listen();
});
beforeEach(async () => {
  await control('reset');
  // Cleared first, so that the sign-in doesn't carry the token of the test before.
  token = '';
  token = (await call('LOGIN', { loginName: encipher('99123456'), password: encipher(PASSWORD) })).Data.Token;
});
afterAll(() => sandbox.close());

test('no two services share a code', () => {
  expect(new Set(services.map(({ code }) => code)).size).toBe(services.length);
});

test("a request comes back under its service's names, and an edit changes only what it sends", async () => {
  const { ProcessId: ProcessID, TaskID } = await submitAndSendBack();
  const edit = { ProcessID, TaskID, ProcessData: '{"remarks":"Too dear"}' };
  expect(await call('UPDATE_PANEL_DATA', edit)).toMatchObject({ StatusCode: 605 });
  // Only remarks was sent, so JetCount and Pump come from the first submission and ServiceFees
  // from the sending back. The review status shows that onEdit has closed the task.
  expect((await call('GET_PANNEL_DATE', { ProcessID })).Data).toMatchObject({
    ResultData: { JetCount: 3, Pump: 'for 3', ServiceFees: 25, Remarks: 'Too dear', ReviewStatus: 'Review Completed' },
    ResultDoc: { Drawing: [{ Name: 'Sketch_1.png' }] },
  });
  // The same edit again is turned down, since its task is gone after the first.
  expect(await call('UPDATE_PANEL_DATA', edit)).toMatchObject({ StatusCode: 606 });
});

test('the status check and the duplicate check know of earlier requests', async () => {
  const checks = async () => [
    (await call('CHECK_SERVICE_STATUS', { ServiceCode: 'FOUNTAIN', AccountNumber: ACCOUNT })).Data.ErrorMsg,
    (await call('GC_VALIDATE_SERVICE_REQUEST', { ServiceCode: 'FOUNTAIN', ProcessData })).Data[0].IsDuplicate,
  ];
  // Asked before and after the submission, so that the earlier request alone explains the change.
  expect(await checks()).toEqual(['', false]);
  await submit();
  expect(await checks()).toEqual([once.EN, true]);
});

test('a paid fee moves the request on', async () => {
  const task = await submitAndSendBack();
  await control('pay-fee', { requestNumber: task.ServiceReferenceNumber });
  expect((await call('GET_PENDING_TASK')).Data).toMatchObject([{ InternalStatusID: '937' }]);
});

test('guests have only the services that are for them', async () => {
  token = '';
  expect(await submit()).toMatchObject({ StatusCode: 604 });
  expect(await submit('DRIP')).toEqual({ StatusCode: 605, Data: { responseMessage: 'Noted' } });
});

test.each([
  ['drop', 0],
  ['loseReply', 1],
])('%s leaves no reply and %i requests', async (fault, count) => {
  await control('faults', { operation: 'NC_SINGLE_SUBMISSION', [fault]: true });
  await expect(submit()).rejects.toThrow();
  // The count tells the two faults apart: a dropped call never files its request, while a lost
  // reply comes after it was filed. The fault is set for the submission only, so this call gets
  // its answer.
  expect((await call('GET_MY_REQUESTS')).Data).toHaveLength(count);
});
