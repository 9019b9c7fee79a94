/*
 * Runs findFee against a fake callServer that answers by operation name. One test follows a
 * payable task through to its fee, and the table breaks one condition at a time and expects
 * undefined.
 */
import { findFee } from './findFee';

/**
 * The status is a number here while findFee compares it with the text '330', so the tests also
 * rely on isSame matching the two.
 */
const task = { TaskId: 'T1', ProcessId: 'P1', InternalStatusID: 330 };

/** A reply that is left out is a call that failed. */
function feeAfter(replies: Record<string, object | undefined>) {
  // For a missing reply onSuccess is not called, yet the promise still resolves, so findFee has to
  // notice the failure by what it did not receive.
  const callServer = jest.fn(async ({ operation, onSuccess }) => replies[operation] && onSuccess(replies[operation]));
  return findFee({ callServer }, 'guid', 'SR-1');
}

test('the task is handed on with all that the report of its payment needs', async () => {
  expect(await feeAfter({ GET_TASK_ID: task, GET_PANNEL_DATE: { ResultData: { ServiceFees: '20.5' } } })).toEqual({
    task: { ...task, TaskID: 'T1', Service: 'NOC Request', ServiceCode: 'BRELTNOC', ServiceReferenceNumber: 'SR-1' },
    fee: 20.5,
  });
});

test.each([
  ['the look-up fails', undefined, { ServiceFees: 20 }],
  ['there is no task yet', { TaskId: null, ProcessId: null }, { ServiceFees: 20 }],
  ['the task asks for something else', { ...task, InternalStatusID: 247 }, { ServiceFees: 20 }],
  ['the saved request does not come', task, undefined],
  ['it names no fee', task, {}],
])('nothing is to be paid yet when %s', async (_, GET_TASK_ID, ResultData) => {
  expect(await feeAfter({ GET_TASK_ID, GET_PANNEL_DATE: ResultData && { ResultData } })).toBeUndefined();
});
