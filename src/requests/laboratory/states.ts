import type { TextKey } from '@/app/texts/Strings';
import { hasStatus, isPerson, type WizardRequest } from '@/requests/common/wizard';

/** `check` judges the step before it goes on or sends; `skip` goes on at once. */
export type Action = 'back' | 'check' | 'skip' | 'pay' | 'approve' | 'reject';

type Button = [text: TextKey, action: Action];

export type LaterStep = 'custody' | 'purchase orders' | 'evidence';

type State = {
  /** Whether the first step has Pay Now. */
  isPayment?: true;
  /** Whether the collector and the payment method can be chosen. */
  mayChoose?: true;
  /** Of the samples step. */
  buttons: [Button, Button];
  /** How many its header names. */
  steps: number;
  /** What follows it. */
  then?: LaterStep[];
  form: 'request' | 'answer' | 'proof' | 'custody';
};

/** What it leaves out doesn't matter. */
type Case = { statuses: string[]; byChequeOrWire?: true; person?: true };

const PAYMENT = ['880', '1055', '1057'];
const QUOTATION = ['1066'];
const PROOF_OF_PAYMENT = ['821'];
const CHAIN_OF_CUSTODY = ['1356'];

const CHEQUE_OR_WIRE = ['1033', '1047'];

const previousAnd = (...button: Button): State['buttons'] => [['previous', 'back'], button];

const rejectOrApprove: State['buttons'] = [
  ['reject', 'reject'],
  ['approve', 'approve'],
];

const fresh: State = { mayChoose: true, buttons: previousAnd('submit', 'check'), steps: 2, form: 'request' };
const payment = { isPayment: true, steps: 3, form: 'answer' } as const;
const custody = { buttons: previousAnd('continue', 'skip'), form: 'custody' } as const;
const other: State = { mayChoose: true, buttons: rejectOrApprove, steps: 3, form: 'answer' };

// The first case that fits decides.
const sentBack: [Case, State][] = [
  [
    { statuses: PAYMENT, byChequeOrWire: true },
    { ...payment, buttons: previousAnd('continue', 'approve') },
  ],
  [{ statuses: PAYMENT }, { ...payment, buttons: previousAnd('pay_now', 'pay') }],
  [{ statuses: QUOTATION }, { buttons: rejectOrApprove, steps: 2, form: 'answer' }],
  [
    { statuses: PROOF_OF_PAYMENT },
    { buttons: previousAnd('continue', 'check'), steps: 3, then: ['evidence'], form: 'proof' },
  ],
  [
    { statuses: CHAIN_OF_CUSTODY, person: true, byChequeOrWire: true },
    { ...custody, steps: 3, then: ['custody'] },
  ],
  [
    { statuses: CHAIN_OF_CUSTODY, person: true },
    { ...custody, steps: 4, then: ['custody'] },
  ],
  [
    { statuses: CHAIN_OF_CUSTODY, byChequeOrWire: true },
    { ...custody, steps: 3, then: ['custody', 'purchase orders'] },
  ],
  [{ statuses: CHAIN_OF_CUSTODY }, { ...custody, steps: 4, then: ['custody', 'purchase orders'] }],
];

export const isPaymentByChequeOrWired = ({ saved }: WizardRequest) => CHEQUE_OR_WIRE.includes(String(saved.PayMethod));

const fits = (request: WizardRequest, { statuses, byChequeOrWire, person }: Case) =>
  hasStatus(request, ...statuses) &&
  (!byChequeOrWire || isPaymentByChequeOrWired(request)) &&
  (!person || isPerson(request));

/** What the task's status, the kind of customer and the saved payment method make of the wizard. */
export const stateOf = (request: WizardRequest): State =>
  request.task ? (sentBack.find(([one]) => fits(request, one))?.[1] ?? other) : fresh;
