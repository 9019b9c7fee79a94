import type { Form } from '@/app/server/Form';
import type { Payment } from '@/shared/paying/payBillForm';

// The utility and its bank, as they truly are. What the app learns of that is another matter.

export type Subject = 'bill' | 'both bills' | 'fee' | 'bill as fee';

export type Offer = {
  subject: Subject;
  payment: Payment;
  /** The accounts and the request that it names. */
  concerns: string[];
  /** What it pays off: bills of accounts, or the task of a fee. */
  debts: string[];
};

/** One try to pay, from the customer's tap to the bank's page. */
export type Attempt = Offer & {
  /** The payments that a question has named since the tap. */
  asked: Set<string>;
  /** The customer was asked in general, as nobody could read what had been paid. */
  isAskedBlindly?: boolean;
};

export type Transaction = Attempt & {
  id: string;
  userId: number;
  /** What the server calls it. Only these words name an end. */
  status: string | null;
  /** Its page has opened, so that money can move. */
  isOpened?: boolean;
  /** When the server first called it what it does. */
  changedAt: number;
  /** A week has gone by. The bank has ended it by then, also where the server names no end. */
  isOld?: boolean;
  /** The server would not say once what became of it. */
  wasRefused?: boolean;
  /** As what the customer was shown it, each time. */
  tellings: string[];
  /** How often its fee was reported. */
  reports: number;
  /** The request has taken the report. */
  isTaken?: boolean;
};

export const ENDS = ['Success', 'success', 'Failure', 'failed', 'Cancelled', 'Declined by bank', 'Expired'];
export const isEnded = ({ status, isOld }: Transaction) => !!isOld || ENDS.includes(String(status));
export const isPaid = ({ status }: Transaction) => status === 'Success' || status === 'success';

/** What becomes of the next call of an operation. */
export type Fault = 'dropped' | 'reply lost' | 'refused' | 'expired' | 'late' | { odd: unknown };

type Answer = { kind: string; reply?: { StatusCode: number; Data: unknown } };
const ok = (Data: unknown): Answer => ({ kind: 'ok', reply: { StatusCode: 605, Data } });
const refused: Answer = { kind: 'refused', reply: { StatusCode: 606, Data: '' } };

const ACCOUNTS = ['1000000001', '1000000002'];

/** Of each bill. Sums of them have more digits, or fewer. */
const RIALS = 4.5;

const shares = (one: string[], other: string[]) => one.some((name) => other.includes(name));
export const areRelated = (one: Offer, other: Offer) => shares(one.concerns, other.concerns);
export const payTheSame = (one: Offer, other: Offer) => shares(one.debts, other.debts);

/** Waits for its fee. */
type Request = { number: string; task: number; isWaiting: boolean };

export class Utility {
  transactions: Transaction[] = [];
  faults = new Map<string, Fault>();
  /** Let go the replies that are on their way. */
  late: (() => void)[] = [];
  requests: Partial<Record<Subject, Request>> = {
    fee: { number: 'SR-1', task: 1, isWaiting: true },
    'bill as fee': { number: 'SR-2', task: 1, isWaiting: true },
  };
  latestBill = 0;
  /** The bills whose amounts the server still names, for each account. */
  named: string[][] = ACCOUNTS.map(() => []);
  /** What the first account owed when the request was saved whose fee pays that off. */
  saved: string[] = [];
  savedAt = '';

  constructor(now: number) {
    this.issueBills();
    this.openFeesAnew(now);
  }

  find = (id: unknown) => this.transactions.find((one) => one.id === String(id))!;

  /** What a screen that opens now would have paid. */
  offer(subject: Subject, isGuest: boolean, owedAt: number): Offer | undefined {
    const contact = { email: '', gsmNumber: '' };
    const request = this.requests[subject];
    if (request) {
      if (isGuest || !request.isWaiting) return;
      const { number } = request;
      const task = { ...taskOf(request), Date: this.savedAt };
      const isBill = subject === 'bill as fee';
      // Not every screen of a fee knows its account.
      const accountId = isBill || request.task % 2 ? ACCOUNTS[0] : '';
      const owed = isBill ? sumOf(this.saved) : undefined;
      const line = { oldAcntNum: '', newAcntNum: accountId, PayAmount: owed ?? '110', owed };
      return {
        subject,
        concerns: accountId ? [number, accountId] : [number],
        debts: [task.TaskID, ...(isBill ? this.saved : [])],
        payment: { variant: 'fee', total: line.PayAmount, lines: [line], contact, task, accountId, tag: '', owedAt },
      };
    }
    const bills = subject === 'bill' ? this.named.slice(0, 1) : this.named;
    if (bills.some((named) => !named.length)) return;
    const lines = bills.map((named, i) => {
      const owed = sumOf(named);
      return { oldAcntNum: `H000000${i}`, newAcntNum: ACCOUNTS[i], PayAmount: owed, owed };
    });
    const bill = { total: 5, lines, owedAt };
    return {
      subject,
      concerns: lines.map(({ newAcntNum }) => newAcntNum),
      debts: bills.flat(),
      payment: lines[1] ? { ...bill, variant: 'group', onReturn() {} } : { ...bill, variant: 'account', contact },
    };
  }

  /** What is paid but not booked stays named beside them. */
  issueBills() {
    this.latestBill++;
    this.named = this.named.map((named, i) => [...named, `${i}/${this.latestBill}`]);
  }

  bookAmounts(among = this.transactions) {
    const booked = among.filter((one) => isPaid(one) && !this.awaitsReport(one)).flatMap((one) => one.debts);
    this.named = this.named.map((named) => named.filter((bill) => !booked.includes(bill)));
  }

  /** Whether a bill of it was paid twice, in spite of a question, and is booked for the other payment alone. */
  isBookedInPart({ debts }: Transaction) {
    const isNamed = debts.filter(isBill).map((bill) => this.named.flat().includes(bill));
    return isNamed.includes(true) && isNamed.includes(false);
  }

  /** With the amounts of today, unless nothing is owed. */
  openFeesAnew(now: number) {
    for (const request of Object.values(this.requests)) request.task++;
    if (!this.named[0].length) return;
    this.saved = this.named[0];
    this.savedAt = new Date(now).toISOString().slice(0, 10);
  }

  async answer(operation: string, form: Form, userId: number, attempt?: Attempt): Promise<Answer> {
    const fault = this.faults.get(operation);
    this.faults.delete(operation);
    const isChange = operation === 'UPDATE_PANEL_DATA';
    if (fault === 'dropped') return { kind: isChange ? 'unanswered' : 'failed' };
    const asked = operation === 'GET_TRANSACTION_STATUS' ? this.find(form.valuesOf('TrackingId')[0]) : undefined;
    // Of an old payment, an answer or a lasting refusal is its last word.
    if (fault === 'refused' && !(asked?.isOld && asked.wasRefused)) {
      if (asked) asked.wasRefused = true;
      return refused;
    }
    if (fault === 'expired') return { kind: 'expired', reply: { StatusCode: 604, Data: '' } };
    if (typeof fault === 'object' && !asked?.isOld) return ok(fault.odd);
    const answer = this.work(operation, form, userId, attempt);
    if (fault === 'reply lost') return { kind: isChange ? 'unanswered' : 'failed' };
    if (fault === 'late') await new Promise<void>((arrive) => this.late.push(arrive));
    return answer;
  }

  private work(operation: string, form: Form, userId: number, attempt?: Attempt): Answer {
    switch (operation) {
      case 'CHECK_TRANSACTION_STATUS':
        return ok({ Result: { TransactionStatus: 2 } });
      case 'PAY_BILL':
      case 'PAY_BILL_LOGGED_IN_USER': {
        if (this.requests[attempt!.subject]?.isWaiting === false) return refused;
        const id = String(7000001 + this.transactions.length);
        this.transactions.push({
          ...attempt!,
          id,
          userId,
          status: 'Initiated',
          changedAt: Date.now(),
          tellings: [],
          reports: 0,
        });
        return ok([{ TrackingID: id }]);
      }
      case 'GET_TRANSACTION_STATUS': {
        const { status, changedAt } = this.find(form.valuesOf('TrackingId')[0]);
        return ok({ PaymentStatus: status, TotalAmount: 5, PaymentDate: new Date(changedAt).toISOString() });
      }
      case 'UPDATE_PANEL_DATA':
        return this.takeReport(form);
      case 'GET_PENDING_TASK':
        return ok([
          { ServiceReferenceNumber: 'SR-9' },
          ...Object.values(this.requests)
            .filter(({ isWaiting }) => isWaiting)
            .map(taskOf),
        ]);
    }
    throw new Error(`The utility doesn't know ${operation}`);
  }

  /** Whether the request still wants a fee that this one has paid, also under the number of another task. */
  awaitsReport = ({ subject, isTaken }: Transaction) => !isTaken && !!this.requests[subject]?.isWaiting;

  private takeReport(form: Form): Answer {
    const [taskId, data] = form.valuesOf('TaskID', 'ProcessData');
    const transaction = this.find(JSON.parse(String(data)).TrackingID);
    const request = this.requests[transaction.subject]!;
    transaction.reports++;
    if (!request.isWaiting || taskId !== taskOf(request).TaskID || !isPaid(transaction)) return refused;
    request.isWaiting = false;
    transaction.isTaken = true;
    return ok(request.number);
  }
}

const isBill = (debt: string) => /^\d/.test(debt);

const sumOf = (bills: string[]) => (bills.length * RIALS).toFixed(3);

const taskOf = ({ number, task }: Request) => ({
  ServiceReferenceNumber: number,
  TaskID: `${number}/T${task}`,
  ProcessId: '1',
  ServiceCode: 'X',
  Service: 'X',
});
