import { boolean, constantFrom, nat, oneof, record, type Arbitrary } from 'fast-check';

import { ENDS, type Fault, type Subject } from './utility';

const MINUTE = 60_000;
export const DAY = 24 * 60 * MINUTE;
export const WEEK = 7 * DAY;

/** What can happen next. The app runs in two tabs, 0 and 1. */
export type Step =
  /**
   * The customer's next tap in a tab, whatever it shows: he pays, leaves the bank's page, or reads the result. The other
   * way is only to look at what is owed, to come to the page's end, or to ask again.
   */
  | { do: 'go on'; in: number; what: Subject; agrees: boolean; isOther: boolean }
  | { do: 'go home' | 'come back' | 'restart'; in: number }
  | { do: 'enter'; as: number }
  | { do: 'wait'; time: number }
  /** At the bank, to one of the payments that are open. */
  | { do: 'status'; of: number; is: string | null }
  | { do: 'fault'; of: string; is: Fault }
  | { do: 'store fails'; at: 'get' | 'set'; times: number }
  | { do: 'late replies arrive' | 'fees are opened anew' | 'bills are issued' | 'amounts are booked' }
  /** Behind, for a moment. */
  | { do: 'clock is wrong'; by: number };

const one = <const Value>(...values: Value[]) => constantFrom(...values);

const tab = one(0, 0, 1);
const what = one<Subject>('bill', 'bill', 'both bills', 'fee', 'fee', 'bill as fee');
const payment = nat(3);
const operation = one('GET_TRANSACTION_STATUS', 'UPDATE_PANEL_DATA', 'GET_PENDING_TASK', 'PAY_BILL_LOGGED_IN_USER');
const odd = one<Fault>({ odd: null }, { odd: {} }, { odd: '' }, { odd: [{}] });
const failure = one<Fault>('dropped', 'reply lost', 'refused', 'expired', 'late', 'late');

const steps: [weight: number, step: Arbitrary<Step>][] = [
  [12, record({ do: one('go on'), in: tab, what, agrees: boolean(), isOther: boolean() })],
  [3, record({ do: one('go home', 'come back', 'restart'), in: tab })],
  [1, record({ do: one('enter'), as: one(0, 1, 2) })],
  [1, record({ do: one('wait'), time: one(MINUTE, 120 * MINUTE, WEEK, 20 * WEEK) })],
  [4, record({ do: one('status'), of: payment, is: one(...ENDS, 'Success', 'Success', 'Success') })],
  [1, record({ do: one('status'), of: payment, is: one(null, 'Pending', 'Processing', 'SUCCESS', '') })],
  [3, record({ do: one('fault'), of: operation, is: oneof(failure, odd) })],
  [1, record({ do: one('store fails'), at: one('get', 'set'), times: one(1, 2, 3) })],
  [3, record({ do: one('late replies arrive', 'fees are opened anew', 'bills are issued', 'amounts are booked') })],
  [1, record({ do: one('clock is wrong'), by: one(DAY, 30 * DAY) })],
];

export const anyStep = oneof(...steps.map(([weight, arbitrary]) => ({ weight, arbitrary })));
