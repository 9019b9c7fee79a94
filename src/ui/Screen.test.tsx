/*
 * Tests how a screen turns the outcome of a server call into a result, a message or a state of
 * doubt. A small screen is rendered and its callServer is used directly, while Transport stands in
 * for XMLHttpRequest and plays the outcomes queued in fates. Each test fills that queue before it
 * calls, and then looks at the returned result or the screen's state.
 */
import NetInfo from '@react-native-community/netinfo';
import { act, render } from '@testing-library/react-native';
import { createRef } from 'react';

import { Form } from '../app/Form';
import { Strings } from '../app/Strings';
import { UserManager } from '../app/UserManager';
import { dialogState, Screen } from './Screen';
import type { CallResult, FailurePolicy, ServerCall } from './serverCall';

/**
 * Draws nothing, since the tests read the state instead of the output.
 */
class Calling extends Screen {
  state = dialogState;
  render = () => null;
}

/**
 * Either a request that gets no reply, or the HTTP status and body of one that does.
 */
type Fate = 'broken off' | 'too late' | [httpStatus: number, body: string];

const saying = (StatusCode: number, Data = ''): Fate => [200, JSON.stringify({ StatusCode, Data })];

/** What becomes of the next requests. */
let fates: Fate[];
/**
 * The mounted instance, taken from the ref anew before each test.
 */
let screen: Calling;

class Transport {
  status = 0;
  responseText = '';
  onload = () => {};
  onerror = () => {};
  ontimeout = () => {};
  open() {}
  setRequestHeader() {}
  /**
   * Takes one fate per request and answers at once. Without a reply the status stays 0 and only
   * the error or timeout handler runs; otherwise status and text must be set before onload, which
   * reads them.
   */
  send() {
    const fate = fates.shift()!;
    if (typeof fate === 'string') return fate === 'too late' ? this.ontimeout() : this.onerror();
    [this.status, this.responseText] = fate;
    this.onload();
  }
}

const printed = jest.spyOn(console, 'log').mockImplementation();
const logOut = jest.spyOn(UserManager, 'logOutUser').mockResolvedValue();

beforeEach(() => {
  // Clears the recorded calls but keeps the mocked implementations, so console.log stays silent
  // and logOutUser still resolves.
  jest.clearAllMocks();
  Object.assign(globalThis, { XMLHttpRequest: Transport });
  const ref = createRef<Calling>();
  const navigation = { navigate: jest.fn(), dispatch: jest.fn(), getState: jest.fn() };
  render(<Calling ref={ref} navigation={navigation} route={{ key: 'key', name: 'name' }} />);
  screen = ref.current!;
});

/**
 * Runs the call inside act, so the state updates it causes are applied before the test looks at
 * them.
 */
function call(what: ServerCall, ...next: Fate[]) {
  fates = next;
  return act(() => screen.callServer(what));
}

const wait = (time = 0) => act(() => new Promise<void>((resolve) => setTimeout(resolve, time)));

const some = Strings.err_msg_some_error_occurred;
const expiry = Strings.err_msg_token_expired;

// Each row gives a policy, an outcome and the expected text, where an empty text means that no
// dialog opens. Code 604 brings the expiry text even under "quiet", but not under "sessionless". A
// text in refused applies to its own code only, so 606 still gets the general one.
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

  // Tells a change whose effect is unknown from one that surely failed. A 504 page leaves it open,
  // a 413 page doesn't, and a 500 that carries a StatusCode counts as a real answer.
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
    // The doubt and the error dialog exclude each other, so exactly one of them is set.
    expect([!!screen.state.doubt, screen.state.isErrorDialogVisible]).toEqual([isInDoubt, !isInDoubt]);
  });

  test('that never left is in no doubt', async () => {
    const form = new Form().text('Remarks', 'leak');
    jest.spyOn(form, 'toFormData').mockRejectedValue(new Error('The file is gone'));
    expect(await call({ ...feedback, form })).toBe('failed');
    // Applies to one fetch only, so the last call of this test finds a connection again.
    jest.mocked(NetInfo.fetch).mockResolvedValueOnce({ isConnected: false } as never);
    expect(await call(feedback)).toBe('offline');
    expect(await call(feedback, saying(605))).toBe('ok');
  });

  test('goes out once for two taps', async () => {
    // Two replies are ready, so "busy" can't come from a missing one.
    fates = [saying(605), saying(605)];
    expect(await act(() => Promise.all([screen.callServer(feedback), screen.callServer(feedback)]))).toEqual([
      'ok',
      'busy',
    ]);
  });
});

// The order is the point: a later failure must not replace the expiry text, and after OK no new
// error may open while the logout is under way.
test('an expired session outlasts the errors that follow it, before its OK and after', async () => {
  await call({ operation: 'CHECK_CIVIL_ID' }, saying(604));
  await call({ operation: 'CHECK_CIVIL_ID' }, 'broken off');
  expect(screen.state.errMsg).toBe(expiry);
  act(screen._manageErrorDialogClick);
  act(() => screen._showErrorDialog(true));
  expect(screen.state.isErrorDialogVisible).toBe(false);
  // Lets pending timers and promises run, so a second logout would be counted as well.
  await wait();
  expect(logOut).toHaveBeenCalledTimes(1);
});

test('an error in using a reply is printed with its stack, and without the reply', async () => {
  // The SyntaxError of JSON.parse can quote the text it was given, so printing its message
  // unchanged could reveal the reply.
  const readBadly = (data: unknown) => JSON.parse(String(data));
  await call({ operation: 'CHECK_CIVIL_ID', onSuccess: readBadly }, saying(605, 'secret'));
  const output = printed.mock.calls.flat().join(' ');
  expect(output).toMatch(/SyntaxError[^]*Screen.test.tsx/);
  expect(output).not.toContain('secret');
});
