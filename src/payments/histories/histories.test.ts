import * as fc from 'fast-check';
import { AsyncLocalStorage } from 'node:async_hooks';

import { MyNavigation } from '@/app/navigation/MyNavigation';
import { Session } from '@/app/session/Session';
import { emptyUser, UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { PaymentStatusScreen } from '@/payments/page/PaymentStatusScreen';
import { secrets } from '@/platform/secrets';
import { followUp } from '@/shared/paying/followUp';
import { outcomeOf, type PaymentNote } from '@/shared/paying/outcome';
import { pay } from '@/shared/paying/pay';
import type { Payment } from '@/shared/paying/payBillForm';
import { openNotes } from '@/shared/paying/paymentNotes';
import { dialogState, Screen } from '@/ui/screen/Screen';

import {
  ACCOUNTS,
  ENDS,
  isEnded,
  isPaid,
  Utility,
  type Attempt,
  type Fault,
  type Subject,
  type Transaction,
} from './utility';

// Plays generated histories of payments on the app's own code, from the tap to the store, and holds what must be true
// of each. A failure prints its seed and path: HISTORY='{"seed":1,"path":"2:3"}' plays that history again.

type Context = { tab: Tab; attempt?: Attempt };
const mockContext = new AsyncLocalStorage<Context>();
const mockCall = (operation: string, form: never) => {
  const { attempt } = mockContext.getStore()!;
  return utility.answer(operation, form, userId, attempt);
};

jest.mock('react-native-webview', () => ({}));
jest.mock('@/app/server/callServer', () => ({
  callServer: async (operation: string, form: never, _travel: unknown, isSessionOver: () => boolean) =>
    isSessionOver() ? { kind: 'replaced' } : mockCall(operation, form),
}));
// Each tab has a memory of its own, and the store turn by turn.
jest.mock('@/shared/paying/paymentNotes', () => {
  const { openNotes } = jest.requireActual('@/shared/paying/paymentNotes');
  const notes = () => mockContext.getStore()!.tab.notes;
  return {
    openNotes,
    paymentNotes: () => notes().paymentNotes(),
    changeNote: (...change: Parameters<Notes['changeNote']>) => notes().changeNote(...change),
  };
});
jest.mock('@/platform/otherTabs', () => {
  const inTurn = jest.requireActual('@/app/helpers/newQueue').newQueue();
  return { amongTabs: (_name: string, work: () => Promise<unknown>) => inTurn(work) };
});

type Notes = ReturnType<typeof openNotes>;

let utility: Utility;
let userId: number;
let now: number;
let stored: string | null;
let storeFault: 'get' | 'set' | undefined;
let tabs: Tab[];
let broken: string[];

function failsNow(access: 'get' | 'set') {
  const fails = storeFault === access;
  if (fails) storeFault = undefined;
  return fails;
}

jest.spyOn(console, 'error').mockImplementation(() => {});
jest.spyOn(Date, 'now').mockImplementation(() => now);
jest.spyOn(UserManager.getInstance(), 'getUserModel').mockImplementation(async () => ({ ...emptyUser, userId }));
jest.spyOn(secrets, 'get').mockImplementation(async () => {
  if (failsNow('get')) throw new Error('locked');
  return stored;
});
jest.spyOn(secrets, 'set').mockImplementation(async (_key, value) => {
  if (failsNow('set')) throw new Error('full');
  stored = value;
});

/** Everything that can go on without a new event has gone on. */
const calm = () => new Promise((done) => setImmediate(done));

class Dashboard extends Screen {
  state = dialogState;
  render = () => null;

  componentDidMount() {
    this.follow();
  }

  follow = async () => {
    const payment = await followUp(this);
    if (!payment || !this.isOnTop) return;
    if (utility.find(payment.trackingId).isToldPaid) broken.push(`b: ${payment.trackingId} is told again`);
    MyNavigation.clearStackAndGoToPaymentResult(this.caller, payment);
  };
}

/** Where something is paid, with the amounts as they were when it opened. */
class Paying extends Screen<{ payment: Payment; attempt: Attempt }> {
  state = dialogState;
  render = () => null;
}

type Shown = Dashboard | Paying | PaymentStatusScreen;
type ScreenClass = new (props: never) => Shown;

let keys = 0;

class Tab {
  notes = openNotes();
  stack: Shown[] = [];
  /** Whether the customer says yes to a question. */
  agrees = true;

  get top() {
    return this.stack.at(-1)!;
  }

  navigation = {
    getState: () => ({ key: 'root', routes: this.stack.map(({ props }) => props.route) }),
    navigate: (name: string, params: { trackingId: string }) => {
      checkOpening(utility.find(params.trackingId), mockContext.getStore()!.attempt!);
      this.open(PaymentStatusScreen as never, params);
    },
    dispatch: ({
      type,
      payload,
    }: {
      type: string;
      payload: { routes: { name: string; params?: object }[]; count: number };
    }) => {
      if (type === 'POP') return void this.stack.splice(-payload.count);
      const [{ name, params }] = payload.routes;
      this.stack = [];
      this.open((name === 'PaymentStatusScreen' ? PaymentStatusScreen : Dashboard) as never, params);
    },
  };

  open(Which: ScreenClass, params: object = {}) {
    const route = { key: String(++keys), name: Which.name, params };
    const screen = new Which({ navigation: this.navigation, route } as never);
    screen.setState = (change: unknown, done?: () => void) => {
      if (!this.stack.includes(screen)) return;
      const news = typeof change === 'function' ? change(screen.state) : change;
      screen.state = { ...screen.state, ...news };
      if (news?.result) checkTelling(news.result);
      if (news?.question) this.answer(news.question);
      done?.();
    };
    this.stack.push(screen);
    screen.componentDidMount?.();
    return screen;
  }

  private answer({ text, answer }: { text: string; answer: (isYes: boolean) => void }) {
    const { attempt } = mockContext.getStore()!;
    if (text === Strings.payment_unreadable_question) attempt!.isAskedBlindly = true;
    for (const [id] of text.matchAll(/\d{7}/g)) attempt!.asked.add(id);
    answer(this.agrees);
  }
}

/** Two payments that concern the same are both made only if the customer was asked about one of them at the other. */
function checkOpening(transaction: Transaction, attempt: Attempt) {
  Object.assign(transaction, attempt, { isOpened: true });
  const accountsOf = ({ subject }: Transaction) => (subject === 'both bills' ? ACCOUNTS : [ACCOUNTS[0]]);
  for (const other of utility.transactions) {
    if (other === transaction || !other.isOpened) continue;
    if (!accountsOf(other).some((account) => accountsOf(transaction).includes(account))) continue;
    if (attempt.isAskedBlindly || attempt.asked.has(other.id) || other.asked.has(transaction.id)) continue;
    if (!isEnded(other)) broken.push(`a: ${transaction.id} is paid while ${other.id} is open`);
    if (!isPaid(other)) continue;
    if (other.debts.some((debt) => transaction.debts.includes(debt)))
      broken.push(`a: ${transaction.id} pays what ${other.id} has paid`);
    if (other.subject === 'fee' && !other.isTaken && utility.request.isWaiting)
      broken.push(`d: ${transaction.id} is paid while the fee ${other.id} waits for its request`);
  }
}

function checkTelling(note: PaymentNote) {
  const transaction = utility.find(note.trackingId);
  if (transaction.userId !== userId) broken.push(`b: ${transaction.id} is shown to another`);
  if (outcomeOf(note) !== 'paid') return;
  if (!isPaid(transaction)) broken.push(`b: ${transaction.id} is shown as paid`);
  transaction.isToldPaid = true;
}

const account = (i: number, owed: string) => ({
  oldAcntNum: `H000000${i}`,
  newAcntNum: ACCOUNTS[i],
  PayAmount: owed,
  owed,
});

/** What a screen that opens now would pay. */
function lookUp(subject: Subject): { payment: Payment; attempt: Attempt } | undefined {
  const contact = { email: '', gsmNumber: '' };
  if (subject === 'fee') {
    const { task, request } = utility;
    if (!userId || !request.isWaiting) return;
    const lines = [{ oldAcntNum: '', newAcntNum: ACCOUNTS[0], PayAmount: '110' }];
    return {
      payment: { variant: 'fee', total: 110, lines, contact, task, accountId: ACCOUNTS[0], tag: '' },
      attempt: { subject, debts: [task.TaskID], asked: new Set() },
    };
  }
  const bills = subject === 'bill' ? utility.bills.slice(0, 1) : utility.bills;
  if (bills.some(({ named }) => !named)) return;
  const lines = bills.map(({ named }, i) => account(i, `${named}${i}.000`));
  const attempt = { subject, debts: bills.map(({ named }, i) => `${i}/${named}`), asked: new Set<string>() };
  const owing = { total: 5, lines, owedAt: now };
  return subject === 'bill'
    ? { payment: { ...owing, variant: 'account', contact }, attempt }
    : { payment: { ...owing, variant: 'group', onReturn() {} }, attempt };
}

const inTab = async (i: number, act: (tab: Tab) => unknown) => {
  await mockContext.run({ tab: tabs[i] }, async () => void act(tabs[i]));
  await calm();
};

const MINUTE = 60_000;
const WEEK = 7 * 24 * 60 * MINUTE;

type Step =
  | { do: 'go on'; in: number; what: Subject; agrees: boolean; ends: boolean }
  | { do: 'end at bank'; which: number; as: string }
  | { do: 'say'; which: number; word: string | null }
  | { do: 'go home' | 'restart'; in: number }
  | { do: 'enter'; as: number }
  | { do: 'wait'; time: number }
  | { do: 'fault'; of: string; as: Fault }
  | { do: 'store fails'; to: 'get' | 'set' }
  | { do: 'late replies arrive' | 'fee is opened anew' | 'amounts are booked' };

async function enter(as: number) {
  if (as !== userId) Session.number++;
  userId = as;
  tabs.forEach((tab) => (tab.stack = []));
  for (const i of tabs.keys()) await inTab(i, (tab) => tab.open(Dashboard));
}

/** The customer's next tap, whatever the tab shows. */
function goOn(tab: Tab, { what, agrees, ends }: Extract<Step, { do: 'go on' }>) {
  const { top } = tab;
  if (top instanceof PaymentStatusScreen) {
    const { result, showWebView } = top.state;
    if (showWebView) top._onPageOver(ends);
    else if (result && outcomeOf(result) === 'unknown' && ends) top._apiCallGetTransactionStatus();
    else if (result) top._onOkClick();
    return;
  }
  if (top instanceof Paying && top.params.attempt.subject !== what) tab.stack.pop();
  if (tab.top instanceof Dashboard) {
    const params = lookUp(what);
    if (!params) return;
    tab.open(Paying as never, params);
  }
  tab.agrees = agrees;
  const { payment, attempt } = (tab.top as Paying).params;
  return mockContext.run({ tab, attempt: { ...attempt, asked: new Set() } }, () => pay(tab.top, payment));
}

async function take(step: Step) {
  switch (step.do) {
    case 'go on':
      return inTab(step.in, (tab) => goOn(tab, step));
    case 'end at bank':
    case 'say': {
      const open = utility.transactions.filter((one) => one.isOpened && !isEnded(one));
      const transaction = open[step.which % open.length];
      if (transaction) transaction.status = step.do === 'say' ? step.word : step.as;
      return;
    }
    case 'go home':
      return inTab(step.in, (tab) => {
        if (tab.top instanceof Paying) tab.stack.pop();
        if (tab.top instanceof Dashboard) tab.top.follow();
      });
    case 'restart':
      // The store was out of reach for a moment only.
      storeFault = undefined;
      await inTab(step.in, (tab) => tab.notes.paymentNotes());
      tabs[step.in] = new Tab();
      return inTab(step.in, (tab) => tab.open(Dashboard));
    case 'enter':
      return enter(step.as);
    case 'wait':
      now += step.time;
      if (step.time < WEEK) return;
      utility.issueBills();
      // Nobody pays from a screen that is a week old.
      return enter(userId);
    case 'fault':
      return void utility.faults.set(step.of, step.as);
    case 'store fails':
      return void (storeFault = step.to);
    case 'late replies arrive':
      utility.late.splice(0).forEach((arrive) => arrive());
      return calm();
    case 'fee is opened anew':
      if (utility.request.isWaiting) utility.request.task++;
      return;
    case 'amounts are booked':
      utility.bills.forEach((bill, i) => {
        const isSettled = utility.transactions.some((one) => isPaid(one) && one.debts.includes(`${i}/${bill.number}`));
        if (isSettled) bill.named = 0;
      });
  }
}

const tab = fc.constantFrom(0, 0, 1);
const which = fc.nat(3);
const one = <const Value>(...values: Value[]) => fc.constantFrom(...values);

const kinds: [weight: number, steps: fc.Arbitrary<Step>][] = [
  [
    12,
    fc.record({
      do: one('go on'),
      in: tab,
      what: one<Subject>('bill', 'bill', 'both bills', 'fee', 'fee'),
      agrees: fc.boolean(),
      ends: fc.boolean(),
    }),
  ],
  [4, fc.record({ do: one('end at bank'), which, as: one(...ENDS, 'Success', 'Success', 'Success') })],
  [1, fc.record({ do: one('say'), which, word: one(null, 'Pending', 'Processing', 'SUCCESS', '') })],
  [3, fc.record({ do: one('go home', 'restart'), in: tab })],
  [1, fc.record({ do: one('enter'), as: one(0, 1, 2) })],
  [1, fc.record({ do: one('wait'), time: one(MINUTE, 120 * MINUTE, WEEK, 20 * WEEK) })],
  [
    3,
    fc.record({
      do: one('fault'),
      of: one('GET_TRANSACTION_STATUS', 'UPDATE_PANEL_DATA', 'GET_PENDING_TASK', 'PAY_BILL_LOGGED_IN_USER'),
      as: one<Fault>(
        'dropped',
        'reply lost',
        'refused',
        'expired',
        'late',
        'late',
        { odd: null },
        { odd: {} },
        { odd: '' },
        { odd: [{}] },
      ),
    }),
  ],
  [1, fc.record({ do: one('store fails'), to: one('get', 'set') })],
  [2, fc.record({ do: one('late replies arrive', 'fee is opened anew', 'amounts are booked') })],
];
const step = fc.oneof(...kinds.map(([weight, arbitrary]) => ({ weight, arbitrary })));

async function play(history: Step[]) {
  utility = new Utility();
  [userId, now, stored, storeFault, broken] = [1, Date.UTC(2026, 0), null, undefined, []];
  tabs = [new Tab(), new Tab()];
  await enter(1);
  const hold = async (step: Step) => {
    await take(step);
    if (broken.length) throw new Error(broken.join('\n'));
  };
  for (const step of history) await hold(step);
  await checkEnd(hold);
}

const tap = { do: 'go on', in: 0, what: 'both bills', agrees: true, ends: true } as const;

/** Once everything works again, and everybody has come home. */
async function checkEnd(hold: (step: Step) => Promise<void>) {
  utility.faults.clear();
  storeFault = undefined;
  await hold({ do: 'late replies arrive' });
  for (const as of [0, 1, 2]) {
    await hold({ do: 'enter', as });
    while (tabs[0].top instanceof PaymentStatusScreen) await hold({ ...tap, ends: false });
    const own = utility.transactions.filter((one) => one.isOpened && one.userId === as);
    // A report that is repeated may be taken for the first time.
    await hold({ do: 'go home', in: 0 });
    const reports = own.map((one) => one.reports);
    await hold({ do: 'go home', in: 0 });
    own.filter(isPaid).forEach((one) => {
      if (!one.isToldPaid) broken.push(`b: ${one.id} is never told`);
      if (
        one.subject === 'fee' &&
        !one.isTaken &&
        utility.request.isWaiting &&
        one.reports === reports[own.indexOf(one)]
      )
        broken.push(`c: ${one.id} is reported no more`);
    });
    utility.issueBills();
    const { length } = utility.transactions;
    await hold(tap);
    if (!utility.transactions[length]?.isOpened) broken.push('e: nothing can be paid any more');
    else utility.transactions[length].status = 'Cancelled';
    await hold({ do: 'late replies arrive' });
  }
}

test('whatever happens to payments', async () => {
  const again = JSON.parse(process.env.HISTORY ?? '{}');
  await fc.assert(fc.asyncProperty(fc.array(step, { minLength: 5, maxLength: 30 }), play), { numRuns: 400, ...again });
});
