import { outcomeOf } from './outcome';

const details = { PaymentFor: '', PaymentForAR: '', PaymentDate: '', TotalAmount: 1, Currency: 'OMR' };

test.each([
  ['Success', 'paid'],
  ['success', 'paid'],
  ['SUCCESS', 'cancelled'],
  [' Success', 'cancelled'],
  [' FAILURE', 'failed'],
  ['Not failed', 'cancelled'],
  [undefined, 'cancelled'],
])('the status %j is %s', (PaymentStatus, outcome) => {
  expect(outcomeOf({ ...details, PaymentStatus })).toBe(outcome);
});
