import dayjs from 'dayjs';

import { seedStore } from '../store';
import { billsOf } from './bills';
import { accountsNumbered, balanceOf, inBaisa, paymentsOf, sum } from './ledger';

const accountOf = (number: string) => accountsNumbered(seedStore(), number)[0];
const total = (amounts: (number | string)[]) => sum(amounts.map(inBaisa));

describe.each(['2026-01-01T00:00', '2026-03-31T12:00'])('on %s', (time) => {
  const now = new Date(time);

  test.each(['H0451207', 'H0451399', 'H0460018', 'H0099120', 'C0020145', 'H0710002'])('%s adds up', (number) => {
    const account = accountOf(number);
    account.payments.push(
      { id: 'P1', paidAt: now, baisa: 1010 },
      { id: 'P2', paidAt: now, baisa: 5000, forCredit: 4000 },
    );
    const bills = billsOf(account, now);
    const payments = paymentsOf(account, now);

    expect(total(bills.map((bill) => bill.MonthCharges)) - sum(payments.map(({ baisa }) => baisa))).toBe(
      balanceOf(account),
    );
    expect(payments.filter(({ paidAt }) => paidAt > now)).toEqual([]);
    // As the app's statement reckons: from the latest bill, which it dates on the 9th.
    const billDay = dayjs(bills[0].BillDate).date(9);
    const since = payments.filter(({ paidAt }) => !billDay.isAfter(paidAt));
    expect(billDay.isAfter(now)).toBe(false);
    expect(inBaisa(bills[0].TotalPayable) - sum(since.map(({ baisa }) => baisa))).toBe(balanceOf(account));
    bills.forEach(({ TotalPayable, MonthCharges, ConsumptionCharges, Fees, aging, Meters: [meter] }, i) => {
      expect(total([...ConsumptionCharges, ...Fees].map(({ amount }) => amount))).toBe(inBaisa(MonthCharges));
      expect(total(Object.values(aging))).toBe(inBaisa(TotalPayable));
      expect(meter.PR_Reading).toBeGreaterThanOrEqual(0);
      expect(meter.PR_Reading).toBe(bills[i + 1]?.Meters[0].CR_Reading ?? meter.PR_Reading);
    });
  });

  test('the latest bill asks for what is owed, arrears included', () => {
    const account = accountOf('C0020145');
    const [{ TotalPayable, aging, statement }] = billsOf(account, now);
    expect(inBaisa(TotalPayable)).toBe(balanceOf(account));
    expect(Number(aging.NinetyDays)).toBeGreaterThan(0);
    expect(statement.PaymentReceived).toBe('0.000');
  });
});

test('the bills follow the clock, and leave out a month that was not read', () => {
  const bills = billsOf(accountOf('H0460018'), new Date('2025-02-10'));
  expect(bills.slice(0, 3).map(({ BillMonth, BillDate }) => [BillMonth, BillDate])).toEqual([
    ['January 2025', '2025-02-09'],
    ['November 2024', '2024-12-09'],
    ['October 2024', '2024-11-09'],
  ]);
});
