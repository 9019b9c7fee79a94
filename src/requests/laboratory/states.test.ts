import { emptyRequest, valueFor } from '@/requests/common/wizard';

import type { Entries, LabRequestData } from './entries';
import { stateOf } from './states';
import { submissionFor } from './submissions';
import { laboratory } from './wizard';

const [ONLINE, CHEQUE, WIRE] = [1032, 1033, '1047'];

/** The way through the wizard: what each header counts, and the buttons of the first two steps. */
function wayOf(request: LabRequestData) {
  const { isPayment, mayChoose, buttons } = stateOf(request);
  const [first, second, ...later] = laboratory.steps
    .filter(({ when }) => !when || when(request))
    .map(({ progress, documents }) => [valueFor(request, progress)?.join('/'), documents?.[0].part].join(' ').trim());
  return [
    isPayment ? `${first} pay_now` : first,
    [second, mayChoose && 'open', ...buttons.map((button) => button.join(':'))].filter(Boolean).join(' '),
    ...later,
  ]
    .join(' > ')
    .replace(' previous:back', '');
}

const REGISTERED = 'request_complete_msg';
const ANSWERED = 'request_re_submited_complete_msg';
const PROVEN = 'payment_attachment_sucessfully';
const HANDED_OVER = 'chain_submited';

type Row = [statuses: number[], customers: string[], methods: unknown[], way: string, success: string];

const both = ['IND', 'COR'];
const rows: Row[] = [
  [[880, 1055, 1057], both, [ONLINE], '1/2 pay_now > 2/3 pay_now:pay', ANSWERED],
  [[880, 1055, 1057], both, [CHEQUE, WIRE], '1/3 pay_now > 2/3 continue:approve', ANSWERED],
  [[1066], both, [ONLINE], '1/2 > 2/2 reject:reject approve:approve', ANSWERED],
  [[1066], both, [CHEQUE, WIRE], '1/3 > 2/2 reject:reject approve:approve', ANSWERED],
  [[821], both, [ONLINE], '1/2 > 2/3 continue:check > 3/3 PaymentAttachment', PROVEN],
  [[821], both, [CHEQUE, WIRE], '1/3 > 2/3 continue:check > 3/3 PaymentAttachment', PROVEN],
  [[1356], ['IND'], [ONLINE], '1/2 > 2/4 continue:skip > 3/4', HANDED_OVER],
  [[1356], ['IND'], [CHEQUE, WIRE], '1/3 > 2/3 continue:skip > 3/4', HANDED_OVER],
  [[1356], ['COR'], [ONLINE], '1/2 > 2/4 continue:skip > 3/4 > 4/4 POOrder', HANDED_OVER],
  [[1356], ['COR'], [CHEQUE, WIRE], '1/3 > 2/3 continue:skip > 3/4 > 4/4 POOrder', HANDED_OVER],
  [[100, 330], both, [ONLINE], '1/2 > 2/3 open reject:reject approve:approve', ANSWERED],
  [[100, 330], both, [CHEQUE, WIRE], '1/3 > 2/3 open reject:reject approve:approve', ANSWERED],
];

test.each(rows)('a task in %j of %j who pay by %j: %s', (statuses, customers, methods, way, success) => {
  for (const InternalStatusID of [...statuses, ...statuses.map(String)])
    for (const PersonType of customers)
      for (const PayMethod of methods) {
        const task = { InternalStatusID } as LabRequestData['task'];
        const request = { ...emptyRequest<Entries>(), task, profile: { PersonType }, saved: { PayMethod } };
        expect([wayOf(request), submissionFor(request).successMsg]).toEqual([way, success]);
      }
});

test.each(both)('a new request of %s is sent from its second step', (PersonType) => {
  const request = { ...emptyRequest<Entries>(), profile: { PersonType } };
  expect([wayOf(request), submissionFor(request).successMsg]).toEqual(['1/2 > 2/2 open submit:check', REGISTERED]);
});
