import AsyncStorage from '@react-native-async-storage/async-storage';

import { keepPayment, paymentToTell, settleIfOverdue, unsettledPayments } from './unsettledPayments';
import { emptyUser, UserManager } from './UserManager';

const MINUTE = 60_000;

const payment = (trackingId: string, userId: number, minutesAgo = 0) => ({
  trackingId,
  userId,
  begunAt: Date.now() - minutesAgo * MINUTE,
  covers: [],
});
const leftByEarlierRun = (...payments: object[]) => AsyncStorage.setItem('UnsettledPayments', JSON.stringify(payments));

beforeEach(() => UserManager.getInstance().setUserModel({ ...emptyUser, userId: 7 }));

test("a user is told once of his own and of guests' payments, never of another's or of the one under way", async () => {
  await leftByEarlierRun(payment('other', 8), payment('own', 7), payment('guest', 0));
  await keepPayment(payment('under way', 7));
  const told = [await paymentToTell(), await paymentToTell(), await paymentToTell()];
  expect(told.map((one) => one?.trackingId)).toEqual(['own', 'guest', undefined]);
});

test('an unpaid payment is given up only when no bank can be at work on it', async () => {
  await leftByEarlierRun(payment('young', 7, 59), payment('old', 7, 61), payment('not asked', 7, 61));
  await settleIfOverdue('young');
  await settleIfOverdue('old');
  expect(await unsettledPayments()).toMatchObject([{ trackingId: 'young' }, { trackingId: 'not asked' }]);
});
