import type { Form } from '@/app/server/Form';
import type { Payment } from '@/shared/paying/payBillForm';

// The utility and its bank, as they truly are. What the app learns of that is another matter.

export type Subject = 'bill' | 'both bills' | 'fee';

export type Offer = {
  subject: Subject;
  payment: Payment;
  /** What it pays off: the number of an account's bill, or the task of the fee. */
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
  /** The customer was last shown it as paid. */
  isToldPaid?: boolean;
  /** How often its fee was reported. */
  reports: number;
  /** The request has taken the report. */
  isTaken?: boolean;
};

export const ENDS = ['Success', 'success', 'Failure', 'failed', 'Cancelled', 'Declined by bank', 'Expired'];
export const isEnded = ({ status }: Transaction) => ENDS.includes(String(status));
export const isPaid = ({ status }: Transaction) => status === 'Success' || status === 'success';

/** What becomes of the next call of an operation. */
export type Fault = 'dropped' | 'reply lost' | 'refused' | 'expired' | 'late' | { odd: unknown };

type Answer = { kind: string; reply?: { StatusCode: number; Data: unknown } };
const ok = (Data: unknown): Answer => ({ kind: 'ok', reply: { StatusCode: 605, Data } });
const refused: Answer = { kind: 'refused', reply: { StatusCode: 606, Data: '' } };

const ACCOUNTS = ['1000000001', '1000000002'];
const REQUEST = 'SR-1';

export class Utility {
  transactions: Transaction[] = [];
  faults = new Map<string, Fault>();
  /** Let go the replies that are on their way. */
  late: (() => void)[] = [];
  /** The fee of a request, which settles what the first account owes. */
  request = { number: REQUEST, task: 1, isWaiting: true };
  /** The latest bill of each account, and the one whose amount the server still names. */
  bills = ACCOUNTS.map(() => ({ number: 1, named: 1 }));

  find = (id: unknown) => this.transactions.find((one) => one.id === String(id))!;

  /** What a screen that opens now would have paid. */
  offer(subject: Subject, isGuest: boolean, owedAt: number): Offer | undefined {
    const contact = { email: '', gsmNumber: '' };
    if (subject === 'fee') {
      if (isGuest || !this.request.isWaiting) return;
      const lines = [{ oldAcntNum: '', newAcntNum: ACCOUNTS[0], PayAmount: '110' }];
      const fee = { variant: 'fee', total: 110, lines, contact, task: this.task, accountId: ACCOUNTS[0] } as const;
      return { subject, debts: [this.task.TaskID], payment: { ...fee, tag: '' } };
    }
    const bills = subject === 'bill' ? this.bills.slice(0, 1) : this.bills;
    if (bills.some(({ named }) => !named)) return;
    const lines = bills.map(({ named }, i) => {
      const owed = `${named}${i}.000`;
      return { oldAcntNum: `H000000${i}`, newAcntNum: ACCOUNTS[i], PayAmount: owed, owed };
    });
    const bill = { total: 5, lines, owedAt };
    return {
      subject,
      debts: bills.map(({ named }, i) => `${i}/${named}`),
      payment: lines[1] ? { ...bill, variant: 'group', onReturn() {} } : { ...bill, variant: 'account', contact },
    };
  }

  issueBills() {
    this.bills = this.bills.map(({ number }) => ({ number: number + 1, named: number + 1 }));
  }

  /** Until then the server names the amounts of bills that have been paid. */
  bookAmounts() {
    this.bills.forEach((bill, i) => {
      if (this.transactions.some((one) => isPaid(one) && one.debts.includes(`${i}/${bill.number}`))) bill.named = 0;
    });
  }

  async answer(operation: string, form: Form, userId: number, attempt?: Attempt): Promise<Answer> {
    const fault = this.faults.get(operation);
    this.faults.delete(operation);
    const isChange = operation === 'UPDATE_PANEL_DATA';
    if (fault === 'dropped') return { kind: isChange ? 'unanswered' : 'failed' };
    if (fault === 'refused') return refused;
    if (fault === 'expired') return { kind: 'expired', reply: { StatusCode: 604, Data: '' } };
    if (typeof fault === 'object') return ok(fault.odd);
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
        if (attempt?.subject === 'fee' && !this.request.isWaiting) return refused;
        const id = String(7000001 + this.transactions.length);
        this.transactions.push({ ...attempt!, id, userId, status: 'Initiated', reports: 0 });
        return ok([{ TrackingID: id }]);
      }
      case 'GET_TRANSACTION_STATUS': {
        const { status } = this.find(form.valuesOf('TrackingId')[0]);
        return ok({ PaymentStatus: status, TotalAmount: 5, PaymentDate: '2025-01-01' });
      }
      case 'UPDATE_PANEL_DATA':
        return this.takeReport(form);
      case 'GET_PENDING_TASK':
        return ok([{ ServiceReferenceNumber: 'SR-9' }, ...(this.request.isWaiting ? [this.task] : [])]);
    }
    throw new Error(`The utility doesn't know ${operation}`);
  }

  /** Whether the request still wants a fee that this one has paid, also under the number of another task. */
  awaitsReport = ({ subject, isTaken }: Transaction) => subject === 'fee' && !isTaken && this.request.isWaiting;

  get task() {
    const { number, task } = this.request;
    return { ServiceReferenceNumber: number, TaskID: `T${task}`, ProcessId: '1', ServiceCode: 'X', Service: 'X' };
  }

  private takeReport(form: Form): Answer {
    const [taskId, data] = form.valuesOf('TaskID', 'ProcessData');
    const transaction = this.find(JSON.parse(String(data)).TrackingID);
    transaction.reports++;
    if (!this.request.isWaiting || taskId !== this.task.TaskID || !isPaid(transaction)) return refused;
    this.request.isWaiting = false;
    transaction.isTaken = true;
    return ok(REQUEST);
  }
}
