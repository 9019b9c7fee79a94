import { secrets } from '@/platform/secrets';

import { changeNote, paymentNotes } from './paymentNotes';

const keep = (trackingId: string) => changeNote(trackingId, () => ({ trackingId, userId: 0, covers: [], begunAt: 0 }));
const ids = async () => (await paymentNotes())?.map(({ trackingId }) => trackingId);

beforeEach(() => secrets.set('PaymentNotes', ''));

test('changes at the same time undo no other', async () => {
  await Promise.all([keep('a'), keep('b'), changeNote('a', () => undefined), keep('c')]);
  expect(await ids()).toEqual(['b', 'c']);
});

test('a store that is locked for a moment loses nothing, and is not taken for an empty one', async () => {
  await keep('a');
  jest.spyOn(console, 'error').mockImplementation(() => {});
  jest.spyOn(secrets, 'get').mockRejectedValueOnce(new Error('locked')).mockRejectedValueOnce(new Error('locked'));
  await keep('b');
  expect(await ids()).toBeUndefined();
  expect(await ids()).toEqual(['a', 'b']);
});

test('a store that never answers holds nobody up, and gets the note when it does', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  jest.spyOn(console, 'error').mockImplementation(() => {});
  let answer = (_text: string) => {};
  jest.spyOn(secrets, 'get').mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const kept = keep('a');
  await jest.advanceTimersByTimeAsync(5000);
  await kept;
  const read = ids();
  await jest.advanceTimersByTimeAsync(0);
  expect(await read).toBeUndefined();
  answer('');
  jest.useRealTimers();
  expect(await ids()).toEqual(['a']);
});

test('a note that the store refuses is known all the same, and stored as soon as that takes it', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  jest.spyOn(console, 'error').mockImplementation(() => {});
  jest.spyOn(secrets, 'set').mockRejectedValueOnce(new Error('full')).mockRejectedValueOnce(new Error('full'));
  await keep('a');
  expect(await ids()).toEqual(['a']);
  await jest.advanceTimersByTimeAsync(10_000);
  jest.useRealTimers();
  expect(await secrets.get('PaymentNotes')).toContain('"a"');
});

test('a store that refuses for good is left in peace', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const refuse = jest.spyOn(secrets, 'set').mockRejectedValue(new Error('broken'));
  await keep('a');
  await jest.advanceTimersByTimeAsync(3_600_000);
  expect(jest.getTimerCount()).toBe(0);
  refuse.mockRestore();
  expect(await ids()).toEqual(['a']);
  jest.useRealTimers();
});
