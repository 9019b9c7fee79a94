import AsyncStorage from '@react-native-async-storage/async-storage';

import { logError } from './log';
import type { TaskItem } from './replies/tracking';
import { UserManager } from './UserManager';

// The app can be closed, or lose its connection, between the bank's work and the result. So a payment is kept
// on the device from before its page opens until its outcome is known and a paid fee has been reported.

export type UnsettledPayment = {
  trackingId: string;
  /** 0 for a guest. */
  userId: number;
  begunAt: number;
  /** The numbers of the accounts, or of the request and its task, that it pays for. */
  covers: string[];
  /** What the report of a fee needs. */
  task?: Partial<Pick<TaskItem, 'ServiceCode' | 'ProcessId' | 'TaskID' | 'ServiceReferenceNumber'>>;
  accountId?: string;
};

const KEY = 'UnsettledPayments';
/** No bank takes longer. */
const LONGEST_PAYMENT = 60 * 60 * 1000;

async function readAll(): Promise<UnsettledPayment[]> {
  try {
    return [...JSON.parse((await AsyncStorage.getItem(KEY)) ?? '[]')];
  } catch {
    return [];
  }
}

const write = (payments: UnsettledPayment[]) =>
  AsyncStorage.setItem(KEY, JSON.stringify(payments)).catch((error) => logError('A payment was not noted', error));

/** Those that the customer has had before his eyes since the app started. */
const told = new Set<string>();

export async function keepPayment(payment: UnsettledPayment) {
  told.add(payment.trackingId);
  await write([...(await readAll()), payment]);
}

export const settlePayment = async (trackingId: string) =>
  write((await readAll()).filter((payment) => payment.trackingId !== trackingId));

/** Gives up a payment that is not paid, or of which the server knows nothing, once no bank can be at work on it. */
export const settleIfOverdue = async (trackingId: string) =>
  write((await readAll()).filter((one) => one.trackingId !== trackingId || Date.now() - one.begunAt < LONGEST_PAYMENT));

/** The user's own, and those that were made on this device without a sign-in. */
export async function unsettledPayments() {
  const payments = await readAll();
  const user = payments.length ? await UserManager.getInstance().getUserModel() : null;
  return payments.filter(({ userId }) => !userId || userId === user?.userId);
}

/** One that an earlier run of the app has left. Each is handed out once. */
export async function paymentToTell() {
  const payment = (await unsettledPayments()).find(({ trackingId }) => !told.has(trackingId));
  if (payment) told.add(payment.trackingId);
  return payment;
}
