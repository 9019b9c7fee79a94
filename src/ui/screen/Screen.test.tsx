import AsyncStorage from '@react-native-async-storage/async-storage';
import NetInfo from '@react-native-community/netinfo';
import { act, render, waitFor, type RenderResult } from '@testing-library/react-native';
import { createRef } from 'react';

import { Form } from '@/app/server/Form';
import { emptyUser, UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';

import { dialogState, Screen } from './Screen';
import type { CallResult, FailurePolicy, ServerCall } from './serverCall';

class Calling extends Screen {
  state = dialogState;
  render = () => null;
}

type Fate = 'broken off' | 'too late' | [httpStatus: number, body: string];

const saying = (StatusCode: number, Data: unknown = ''): Fate => [200, JSON.stringify({ StatusCode, Data })];

/** What becomes of the next requests. */
let fates: Fate[];
let screen: Calling;
let view: RenderResult;

class Transport {
  status = 0;
  responseText = '';
  onload = () => {};
  onerror = () => {};
  ontimeout = () => {};
  open() {}
  setRequestHeader() {}
  send() {
    const fate = fates.shift()!;
    if (typeof fate === 'string') return fate === 'too late' ? this.ontimeout() : this.onerror();
    [this.status, this.responseText] = fate;
    this.onload();
  }
}

const printed = jest.fn();
for (const kind of ['log', 'error'] as const) jest.spyOn(console, kind).mockImplementation(printed);
const logOut = jest.spyOn(UserManager, 'logOutUser').mockResolvedValue();

beforeEach(() => {
  jest.clearAllMocks();
  Object.assign(globalThis, { XMLHttpRequest: Transport });
  open();
});

let opened = 0;

function open() {
  const ref = createRef<Calling>();
  const navigation = { navigate: jest.fn(), dispatch: jest.fn(), getState: jest.fn() };
  view = render(<Calling ref={ref} navigation={navigation} route={{ key: `key-${++opened}`, name: 'name' }} />);
  screen = ref.current!;
}

const becomeUser = (userId: number) => UserManager.getInstance().setUserModel({ ...emptyUser, userId });

function call(what: ServerCall, ...next: Fate[]) {
  fates = next;
  return act(() => screen.callServer(what));
}

const wait = (time = 0) => act(() => new Promise<void>((resolve) => setTimeout(resolve, time)));

const some = Strings.err_msg_some_error_occurred;
const expiry = Strings.err_msg_token_expired;

test.each<[FailurePolicy, Fate, string]>([
  [{}, saying(606, 'Closed today'), 'Closed today'],
  [{}, saying(606, 'null'), some],
  [{}, 'broken off', some],
  [{ failures: 'plain' }, saying(606, 'Closed today'), some],
  [{ failures: 'plain' }, saying(604), expiry],
  [{ failures: 'sessionless' }, saying(604), some],
  [{ failures: 'quiet' }, saying(606, 'Closed today'), ''],
  [{ failures: 'quiet' }, [200, '<html>'], ''],
  [{ failures: 'quiet' }, saying(604), expiry],
  [{ failures: 'plain', refused: { 611: 'Taken' } }, saying(611), 'Taken'],
  [{ failures: 'plain', refused: { 611: 'Taken' } }, saying(606, 'Closed today'), some],
])('%j makes of %j: %j', async (policy, fate, told) => {
  await call({ operation: 'CHECK_CIVIL_ID', ...policy }, fate);
  expect(screen.state).toMatchObject({ errMsg: told, isErrorDialogVisible: !!told, isLoading: false });
});

describe('a change', () => {
  const feedback = { operation: 'SUBMIT_FEEDBACK' } as const;

  test.each<[Fate, CallResult]>([
    ['broken off', 'unanswered'],
    ['too late', 'unanswered'],
    [[504, '<html>Gateway Time-out'], 'unanswered'],
    [[500, '{"Message":"An error has occurred."}'], 'unanswered'],
    [[200, 'null'], 'unanswered'],
    [[413, '<html>Too large'], 'failed'],
    [[500, '{"StatusCode":606}'], 'refused'],
  ])('that meets %j is %s', async (fate, result) => {
    expect(await call(feedback, fate)).toBe(result);
    const isInDoubt = result === 'unanswered';
    expect([!!screen.state.doubt, screen.state.isErrorDialogVisible]).toEqual([isInDoubt, !isInDoubt]);
  });

  test('that never left is in no doubt', async () => {
    const form = new Form().text('Remarks', 'leak');
    jest.spyOn(form, 'toFormData').mockRejectedValue(new Error('The file is gone'));
    expect(await call({ ...feedback, form })).toBe('failed');
    jest.mocked(NetInfo.fetch).mockResolvedValueOnce({ isConnected: false } as never);
    expect(await call(feedback)).toBe('offline');
    expect(await call(feedback, saying(605))).toBe('ok');
  });

  test('goes out once for two taps', async () => {
    fates = [saying(605), saying(605)];
    expect(await act(() => Promise.all([screen.callServer(feedback), screen.callServer(feedback)]))).toEqual([
      'ok',
      'busy',
    ]);
  });
});

test.each<[ServerCall, isTold: boolean]>([
  [{ operation: 'CHECK_CIVIL_ID' }, true],
  [{ operation: 'CHECK_CIVIL_ID', repeat: 'after reply' }, true],
  [{ operation: 'CHECK_CIVIL_ID', failures: 'quiet' }, false],
  [{ operation: 'SUBMIT_FEEDBACK' }, false],
  [{ operation: 'SUBMIT_FEEDBACK', repeat: 'after failure' }, false],
])("a good reply to %j that can't be read is told as an error: %s", async (what, isTold) => {
  await call({ ...what, onSuccess: (data) => JSON.parse(String(data)) }, saying(605));
  expect(screen.state.isErrorDialogVisible).toBe(isTold);
});

test("a good reply that an async function can't read is told as an error, too", async () => {
  await call({ operation: 'CHECK_CIVIL_ID', onSuccess: async (data) => JSON.parse(String(data)) }, saying(605));
  expect(screen.state.isErrorDialogVisible).toBe(true);
});

test.each([
  ['CREATE_APPT_GUEST_USER', 605, null, 'unanswered'],
  ['MODIFY_APPOINTMENT_REQUEST', 605, 'Try later', 'unanswered'],
  ['CREATE_APPT_GUEST_USER', 605, { AppointmentNum: '' }, 'ok'],
  ['CREATE_APPT_GUEST_USER', 606, null, 'refused'],
  ['SUBMIT_FEEDBACK', 605, null, 'ok'],
] as const)('%s, answered with %d and %j, is %s', async (operation, status, data, result) => {
  expect(await call({ operation }, saying(status, data))).toBe(result);
});

describe('after a lost answer', () => {
  const feedback = { operation: 'SUBMIT_FEEDBACK' } as const;
  const card = (about: string) => ({ operation: 'Delete_Save_Card', about }) as const;
  const request = (about?: string) => ({ operation: 'NC_SINGLE_SUBMISSION', about }) as const;
  const stay = () => {};
  const signInAgain = () => becomeUser(7).then(open);

  beforeEach(() => becomeUser(100 + opened).then(open));

  test.each<[string, lost: ServerCall, between: () => unknown, next: ServerCall, isAsked: boolean]>([
    ['the same form', feedback, stay, feedback, true],
    ['the same form, opened anew', feedback, open, feedback, false],
    ['the same row of a list', card('1'), stay, card('1'), true],
    ['another row', card('1'), stay, card('2'), false],
    ['the first row, after another', card('1'), () => call(card('2'), saying(605)), card('1'), true],
    ['the same row, after a look at the list', card('1'), open, card('1'), false],
    ['another change of the same thing', card('1'), stay, request('1'), false],
    ['the same request, from a new screen', request('1'), open, request('1'), true],
    ['another request', request('1'), open, request('2'), false],
    ['a request of one screen, opened anew', request(), open, request(), false],
    ['the same request of another user', request('1'), signInAgain, request('1'), false],
  ])('%s', async (_, lost, between, next, isAsked) => {
    await call(lost, 'broken off');
    await between();
    fates = [saying(605)];
    act(() => void screen.callServer(next));
    await waitFor(() => expect([!!screen.state.question, fates.length]).toEqual([isAsked, Number(isAsked)]));
  });
});

describe.each<[string, () => Promise<unknown>]>([
  ['a log-out', () => becomeUser(0)],
  ['the next sign-in of the same user', () => becomeUser(0).then(() => becomeUser(7))],
  ["another tab's log-out", () => AsyncStorage.setItem('UserInfo', '{"userId":0}')],
  ["another tab's sign-in", () => AsyncStorage.setItem('UserInfo', '{"userId":8}')],
])('after %s', (_, endSession) => {
  beforeEach(() => becomeUser(7).then(open));

  test.each(['GET_PENDING_TASK', 'CHECK_CIVIL_ID'] as const)('a screen sends no %s', async (operation) => {
    await endSession();
    expect(await call({ operation }, saying(605))).toBe('replaced');
    expect(await screen.callQuietly(operation)).toEqual({ kind: 'replaced' });
    expect(fates).toHaveLength(1);
    expect(screen.state).toEqual(dialogState);
  });
});

test('an expired session outlasts the errors that follow it, before its OK and after', async () => {
  await call({ operation: 'CHECK_CIVIL_ID' }, saying(604));
  await call({ operation: 'CHECK_CIVIL_ID' }, 'broken off');
  expect(screen.state.errMsg).toBe(expiry);
  act(screen._manageErrorDialogClick);
  act(() => screen._showErrorDialog(true));
  expect(screen.state.isErrorDialogVisible).toBe(false);
  await wait();
  expect(logOut).toHaveBeenCalledTimes(1);
});

test.each<[string, goesOn: boolean, meanwhile: () => unknown]>([
  ['stays', true, () => {}],
  ['closes', false, () => view.unmount()],
  ['loses its session', false, () => becomeUser(0)],
])('whether its OK leads on when the screen %s meanwhile: %s', async (_, goesOn, meanwhile) => {
  await becomeUser(7);
  open();
  const follow = jest.spyOn(screen, '_onErrorDialogClosed');
  act(screen._manageErrorDialogClick);
  await meanwhile();
  await wait();
  expect(follow).toHaveBeenCalledTimes(Number(goesOn));
});

test('a reply that comes after a log-out runs nothing of its screen', async () => {
  await becomeUser(7);
  open();
  const held: Transport[] = [];
  class Slow extends Transport {
    send() {
      held.push(this);
    }
  }
  Object.assign(globalThis, { XMLHttpRequest: Slow });
  const onSuccess = jest.fn();
  const result = act(() => screen.callServer({ operation: 'CHECK_CIVIL_ID', onSuccess }));
  await wait(20);
  await becomeUser(0);
  Object.assign(held[0], { status: 200, responseText: '{"StatusCode":605,"Data":1}' }).onload();
  expect(await result).toBe('replaced');
  expect(onSuccess).not.toHaveBeenCalled();
});

test('an error in using a reply is printed with its stack, and without the reply', async () => {
  const readBadly = (data: unknown) => JSON.parse(String(data));
  await call({ operation: 'CHECK_CIVIL_ID', onSuccess: readBadly }, saying(605, 'secret'));
  const output = printed.mock.calls.flat().join(' ');
  expect(output).toMatch(/SyntaxError[^]*Screen.test.tsx/);
  expect(output).not.toContain('secret');
});
