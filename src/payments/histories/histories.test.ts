import { array, assert, asyncProperty } from 'fast-check';

import { MyNavigation } from '@/app/navigation/MyNavigation';
import { Session } from '@/app/session/Session';
import { emptyUser, UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';
import { PaymentStatusScreen } from '@/payments/page/PaymentStatusScreen';
import { secrets } from '@/platform/secrets';
import { followUp } from '@/shared/paying/followUp';
import { outcomeOf, type PaymentNote } from '@/shared/paying/outcome';
import { pay } from '@/shared/paying/pay';
import { openNotes } from '@/shared/paying/paymentNotes';
import { dialogState, Screen } from '@/ui/screen/Screen';

import { anyStep, WEEK, type Step } from './steps';
import {
  areRelated,
  isEnded,
  isPaid,
  payTheSame,
  Utility,
  type Attempt,
  type Offer,
  type Transaction,
} from './utility';

// Plays generated histories of payments on the app's own code, from the tap to the store, against the truth at the
// bank. A failure prints its seed and path, and HISTORY='{"seed":1,"path":"2:3"}' npm run unit -- histories plays it
// again. With {"numRuns":10000} there are more of them.

const rules = {
  asks: 'Nothing is paid again unasked while an earlier payment for it is open, or has paid it',
  tells: 'What is paid is told to the one who paid it, and to nobody else, once',
  reports: 'A paid fee is reported until its request has taken that',
  doubts: 'Until then it is in doubt for its request',
  spares: 'Nobody is asked about a payment that has nothing to do with his own',
  frees: 'Nobody is kept from paying for ever',
};

let breach: string | undefined;
const breaks = (rule: keyof typeof rules, how: string) => (breach ??= `${rules[rule]}: ${how}`);

let utility: Utility;
let userId: number;
let now: number;
let tabs: Tab[];
let store: { text: string | null; fails?: { at: 'get' | 'set'; times: number } };

/** Whose code is running. Only a late reply lets another's go on, and brings its own back. */
let mockNow: { tab: Tab; attempt?: Attempt };

const mockCall = async (operation: string, form: never) => {
  const asker = mockNow;
  const answer = await utility.answer(operation, form, asker.tab.signedInUser, asker.attempt);
  mockNow = asker;
  return answer;
};

type Notes = ReturnType<typeof openNotes>;

jest.mock('react-native-webview', () => ({}));
jest.mock('@/platform/backKey', () => ({ onBackKey: () => () => {} }));
jest.mock('@/app/server/callServer', () => ({
  callServer: async (operation: string, form: never, _travel: unknown, isSessionOver: () => boolean) =>
    isSessionOver() ? { kind: 'replaced' } : mockCall(operation, form),
}));
// Each tab has a memory of its own, and the store in turn.
jest.mock('@/shared/paying/paymentNotes', () => ({
  ...jest.requireActual('@/shared/paying/paymentNotes'),
  paymentNotes: () => mockNow.tab.notes.paymentNotes(),
  changeNote: (...change: Parameters<Notes['changeNote']>) => mockNow.tab.notes.changeNote(...change),
}));
jest.mock('@/platform/otherTabs', () => {
  const inTurn = jest.requireActual('@/app/helpers/newQueue').newQueue();
  const amongTabs = (_name: string, work: () => Promise<unknown>) => inTurn(work);
  return { ...jest.requireActual('@/platform/otherTabs'), amongTabs };
});

function reachStore(access: 'get' | 'set') {
  if (store.fails?.at !== access || store.fails.times-- <= 0) return;
  throw new Error('The store is locked');
}

jest.useFakeTimers({ doNotFake: ['setImmediate', 'Date'] });
// No spies, which would remember the calls of all histories.
console.error = () => {};
Date.now = () => now;
UserManager.getInstance().getUserModel = async () => ({ ...emptyUser, userId: mockNow.tab.signedInUser });
secrets.get = async () => {
  reachStore('get');
  return store.text;
};
secrets.set = async (_key, text) => {
  reachStore('set');
  store.text = text;
};

/** As the dashboard does. */
class Home extends Screen {
  state = dialogState;
  render = () => null;

  componentDidMount() {
    this.follow();
  }

  follow = async (tellsNew = true) => {
    const payment = await followUp(this, tellsNew);
    if (!payment || !this.isOnTop) return;
    if (utility.find(payment.trackingId).tellings.at(-1) === 'paid')
      breaks('tells', `${payment.trackingId} is told again`);
    MyNavigation.clearStackAndGoToPaymentResult(this.caller, payment);
  };
}

/** Where something is paid, with the amounts as they were when it opened. */
class Paying extends Screen<Offer> {
  state = dialogState;
  render = () => null;
}

type Shown = Home | Paying | PaymentStatusScreen;
type Action = { type: string; payload: { count: number; routes: { name: string; params?: object }[] } };

let keys = 0;

class Tab {
  notes: Notes = openNotes();
  stack: Shown[] = [];
  /** Who has come in here, also when another tab has ended his session since. */
  userId = userId;
  session = Session.number;
  /** Whether the customer says yes to a question. */
  agrees = true;

  get signedInUser() {
    return this.session === Session.number ? this.userId : emptyUser.userId;
  }

  get top() {
    return this.stack.at(-1)!;
  }

  navigation = {
    getState: () => ({ key: 'root', routes: this.stack.map(({ props }) => props.route) }),
    navigate: (_name: string, params: { trackingId: string }) => {
      checkPayment(utility.find(params.trackingId), mockNow.attempt!);
      this.open(PaymentStatusScreen, params);
    },
    dispatch: ({ type, payload: { count, routes } }: Action) => {
      if (type === 'POP') return void this.stack.splice(-count);
      this.stack = [];
      if (routes[0].name === 'PaymentStatusScreen') this.open(PaymentStatusScreen, routes[0].params);
      else this.enter();
    },
  };

  enter() {
    this.stack = [];
    this.userId = userId;
    this.session = Session.number;
    this.open(Home);
  }

  open(Which: new (props: never) => Shown, params: object = {}) {
    const route = { key: String(++keys), name: Which.name, params };
    const screen = new Which({ navigation: this.navigation, route } as never);
    screen.setState = (change: unknown, done?: () => void) => {
      if (!this.stack.includes(screen)) return;
      const news = typeof change === 'function' ? change(screen.state) : change;
      const isTold = news?.result && news.result !== (screen.state as { result?: PaymentNote }).result;
      screen.state = { ...screen.state, ...news };
      if (isTold) checkTelling(news.result, this.userId);
      if (news?.question) this.answer(news.question);
      done?.();
    };
    this.stack.push(screen);
    screen.componentDidMount?.();
  }

  private answer({ text, answer }: { text: string; answer: (isYes: boolean) => void }) {
    const attempt = mockNow.attempt!;
    // A payment that is forgotten can't be named, and any question stands for it.
    const isLeftOpen = now - (attempt.payment.owedAt ?? now) >= WEEK;
    if (isLeftOpen || text === Strings.payment_unreadable_question) attempt.isAskedBlindly = true;
    for (const [id] of text.matchAll(/\d{7}/g)) attempt.asked.add(id);
    answer(this.agrees);
  }

  /** What is still on its way reaches nobody, and nothing is noted any more. */
  close() {
    this.stack = [];
    this.notes = { paymentNotes: async () => [], changeNote: async () => [] };
  }
}

/** The bank's page opens. */
function checkPayment(payment: Transaction, attempt: Attempt) {
  Object.assign(payment, attempt, { isOpened: true });
  for (const other of utility.transactions) {
    // Of two that were begun at the same time, the customer was asked at one.
    const isAsked = attempt.asked.has(other.id) || other.asked.has(payment.id);
    if (other === payment || !other.isOpened || isAsked || attempt.isAskedBlindly) continue;
    if (!areRelated(other, payment)) continue;
    const both = `${payment.id} after ${other.id}`;
    const isPaidAgain = isPaid(other) && payTheSame(other, payment) && !utility.isBookedInPart(other);
    if (!isEnded(other) || isPaidAgain) breaks('asks', both);
    if (other.subject === payment.subject && isPaid(other) && utility.awaitsReport(other)) breaks('doubts', both);
  }
}

function checkTelling(note: PaymentNote, to: number) {
  const payment = utility.find(note.trackingId);
  const outcome = outcomeOf(note);
  if (payment.userId !== to) breaks('tells', `${payment.id} is shown to another`);
  if (outcome === 'paid' && !isPaid(payment)) breaks('tells', `${payment.id} is shown as paid`);
  payment.tellings.push(outcome);
}

/** Acts in a tab, until nothing goes on without a new event. */
async function inTab(i: number, act: (tab: Tab) => unknown) {
  mockNow = { tab: tabs[i] };
  act(tabs[i]);
  await calm();
}

async function calm() {
  const settled = () => new Promise((done) => setImmediate(done));
  await settled();
  // The app tries again what the store has refused.
  await jest.advanceTimersByTimeAsync(20_000);
  await settled();
}

/** In every tab but one that is at the bank. */
async function enter(as: number) {
  Session.number++;
  userId = as;
  for (const i of tabs.keys()) if (!(tabs[i].top instanceof PaymentStatusScreen)) await inTab(i, (tab) => tab.enter());
}

function goOn(tab: Tab, { what, agrees, isOther }: Extract<Step, { do: 'go on' }>) {
  const { top } = tab;
  if (top instanceof PaymentStatusScreen) {
    const { result, showWebView } = top.state;
    if (showWebView) top._onPageOver(isOther);
    else if (result && outcomeOf(result) === 'unknown' && isOther) top._apiCallGetTransactionStatus();
    else if (result) top._onOkClick();
    return;
  }
  if (top instanceof Paying && top.params.subject !== what) tab.stack.pop();
  if (tab.top instanceof Home) {
    const offer = utility.offer(what, !userId, now);
    if (offer) tab.open(Paying, offer);
    if (!offer || isOther) return;
  }
  tab.agrees = agrees;
  const offer = (tab.top as Paying).params;
  mockNow = { tab, attempt: { ...offer, asked: new Set() } };
  pay(tab.top, offer.payment);
}

async function take(step: Step) {
  now++;
  switch (step.do) {
    case 'go on':
      return inTab(step.in, (tab) => goOn(tab, step));
    case 'go home':
      return inTab(step.in, (tab) => {
        if (tab.top instanceof Paying) tab.stack.pop();
        if (tab.top instanceof Home) tab.top.follow();
      });
    case 'come back':
      return inTab(step.in, ({ stack: [first] }) => first instanceof Home && first.follow(false));
    case 'restart':
      tabs[step.in].close();
      tabs[step.in] = new Tab();
      return inTab(step.in, (tab) => tab.enter());
    case 'enter':
      return enter(step.as);
    case 'wait':
      now += step.time;
      if (step.time >= WEEK) {
        for (const one of utility.transactions) one.isOld ||= one.isOpened;
        utility.bookAmounts();
        utility.issueBills();
      }
      return;
    case 'clock is wrong': {
      const waiting = utility.transactions.filter(utility.awaitsReport);
      now -= step.by;
      for (const i of tabs.keys()) await take({ do: 'come back', in: i });
      now += step.by;
      // Of a fee that a request has taken meanwhile, nobody knows when. So it has been booked.
      return utility.bookAmounts(waiting);
    }
    case 'status': {
      const open = utility.transactions.filter((one) => one.isOpened && !isEnded(one));
      if (open.length) Object.assign(open[step.of % open.length], { status: step.is, changedAt: now });
      return;
    }
    case 'fault':
      return void utility.faults.set(step.of, step.is);
    case 'store fails':
      return void (store.fails = { ...step });
    case 'late replies arrive':
      for (const arrive of utility.late.splice(0)) {
        arrive();
        await calm();
      }
      return;
    case 'fees are opened anew':
      return utility.openFeesAnew(now);
    case 'bills are issued':
      return utility.issueBills();
    case 'amounts are booked':
      return utility.bookAmounts();
  }
}

async function takeAll(...steps: Step[]) {
  for (const step of steps) {
    await take(step);
    if (breach) throw new Error(breach);
  }
}

const tap = { do: 'go on', in: 0, what: 'both bills', agrees: true, isOther: false } as const;
const goHome = { do: 'go home', in: 0 } as const;

const mayHavePaidBills = (one: Transaction) => !isEnded(one) || (isPaid(one) && one.subject !== 'fee');

/** Everything works again. What has the customer learnt when he has come home, and can he pay his next bills? */
async function checkEnd(as: number) {
  await takeAll({ do: 'enter', as });
  while (tabs[0].top instanceof PaymentStatusScreen) await takeAll(tap);
  // Only a repeated report can be found to have been taken.
  await takeAll(goHome);
  const paid = utility.transactions.filter((one) => one.isOpened && one.userId === as && isPaid(one));
  const reports = paid.map((one) => one.reports);
  await takeAll(goHome);
  paid.forEach((one, i) => {
    if (!one.tellings.includes('paid')) breaks('tells', `${one.id} never is`);
    if (utility.awaitsReport(one) && one.reports === reports[i]) breaks('reports', `${one.id} no more`);
  });

  utility.issueBills();
  const { length } = utility.transactions;
  await takeAll(tap);
  const next = utility.transactions[length];
  if (!next?.isOpened) breaks('frees', `customer ${as}`);
  // Of what others have paid he learns nothing before they come home.
  for (const one of utility.transactions.filter((one) => one.userId === as))
    if (next?.asked.has(one.id) && !mayHavePaidBills(one)) breaks('spares', `${next.id} after ${one.id}`);
  await takeAll({ do: 'late replies arrive' });
  next.status = 'Cancelled';
}

async function play(history: Step[]) {
  jest.clearAllTimers();
  breach = undefined;
  store = { text: null };
  [userId, now] = [1, Date.UTC(2026, 0)];
  utility = new Utility(now);
  tabs = [new Tab(), new Tab()];
  await takeAll({ do: 'enter', as: 1 }, ...history);

  utility.faults.clear();
  store.fails = undefined;
  await takeAll({ do: 'late replies arrive' });
  for (const as of new Set([...utility.transactions.map((one) => one.userId), 2])) await checkEnd(as);
}

test('whatever happens to payments, their rules hold', async () => {
  const again = JSON.parse(process.env.HISTORY ?? '{}');
  const histories = array(anyStep, { minLength: 5, maxLength: 30 });
  await assert(asyncProperty(histories, play), { numRuns: 1000, ...again });
}, 600_000);
