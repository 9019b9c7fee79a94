import type { BillDataJson } from '@/app/replies/bills';

import { readBills, readPayments, sheetRows, totalPaid, yearsOf } from './statement';
import { processData, statementHtml } from './statementDocument';

const bills = (...list: [month: string, issued: string, total: number, more?: Partial<BillDataJson>][]) =>
  readBills(
    list.map(([BillMonth, BillDate, TotalPayable, more]) => ({
      Bill: JSON.stringify({ BillMonth, BillDate, TotalPayable, MonthCharges: 7, BillId: '42', ...more }),
    })),
  );

const payments = (...list: [day: string, credit: string][]) =>
  readPayments(list.map(([DocumentDate, Credit], i) => ({ DocumentNumber: `P${i}`, DocumentDate, Credit })));

const spring = bills(['March 2024', '2024-04-01', 30.5], ['February 2024', '2024-03-01', 38]);

describe('the sheet', () => {
  test.each<[string, Parameters<typeof payments>, string[]]>([
    [
      'each payment lowers what the bill below it began',
      [
        ['12/04/2024', '-10'],
        ['02/04/2024', '-8'],
        ['20/04/2024', '-5'],
      ],
      ['20 - Apr 15.500', '12 - Apr 20.500', '09 - Apr 30.500', '02 - Apr 30.000', '09 - Mar 38.000'],
    ],
    [
      'payments on the day of a bill stand above it, the last one listed first',
      [
        ['09/04/2024', '-30.2'],
        ['09/04/2024', '0.4'],
        ['08/04/2024', '-1'],
      ],
      ['09 - Apr -0.100', '09 - Apr 0.300', '09 - Apr 30.500', '08 - Apr 37.000', '09 - Mar 38.000'],
    ],
    [
      'no balance is made up before the first bill, or after an amount that is none',
      [
        ['01/02/2024', '-3'],
        ['10/04/2024', ''],
      ],
      ['10 - Apr undefined', '09 - Apr 30.500', '09 - Mar 38.000', '01 - Feb undefined'],
    ],
  ])('%s', (_, paid, expected) => {
    expect(sheetRows(spring, payments(...paid)).map((row) => `${row.date} ${row.outstanding}`)).toEqual(expected);
  });

  test('a December bill opens the next year, and a payment before it lowers the bill of the old one', () => {
    const winter = bills(['November 2023', '2023-12-01', 20], ['December 2023', '2024-01-01', 12]);
    expect(yearsOf(winter)).toEqual(['2024', '2023']);
    expect(sheetRows(winter, payments(['03/01/2024', '-15']))).toMatchObject([
      { year: '2024', date: '09 - Jan', amount: 7, amountType: 'December Bill' },
      { year: '2024', amountType: 'Payment', outstanding: '5.000' },
      { year: '2023', amountType: 'November Bill' },
    ]);
  });

  test('the total is that of the payments alone', () => {
    const paid = payments(['10/04/2024', '-0.1'], ['11/04/2024', '-0.2'], ['12/04/2024', 'n/a']);
    expect([paid, []].map((list) => totalPaid(sheetRows(spring, list)))).toEqual(['0.300', undefined]);
  });

  test('a row without a date spoils the statement, and is not left out of it', () => {
    expect(() => payments(['', '-1'])).toThrow();
    expect(() => bills(['', '2024-01-01', 1])).toThrow();
  });
});

describe('the document', () => {
  test('orders bills by the day of issue, and takes only a minus sign from a credit', () => {
    const paid = payments(['02/04/2024', '-10'], ['20/04/2024', '15'], ['01/01/2024', '-4']);
    expect(processData(spring, paid)).toMatchObject([
      { documentNumber: 'PS P2', documentDate: '01-01-2024', credit: '4.000', balance: '4.000' },
      { documentNumber: 'BS 42', documentDate: '09-03-2024', billMonth: '02/2024', debit: '7.000', balance: '38.000' },
      { documentDate: '09-04-2024', balance: '30.500' },
      { credit: '10.000', balance: '20.500' },
      { credit: '15.000', balance: '5.500' },
    ]);
  });

  test('without payments keeps the order of the list', () => {
    expect(processData(spring, []).map(({ billMonth }) => billMonth)).toEqual(['03/2024', '02/2024']);
  });

  test('holds no markup of the server or the customer', () => {
    const rows = processData(bills(['December 2024', '2025-01-01', 1, { BillId: '<script>' }]), []);
    const html = statementHtml({ AccountName: '<img src=x>' }, rows);
    expect(html).toContain('<td>09-01-2025</td><td>12/2024</td><td></td>');
    expect(html).not.toMatch(/<script|<img|undefined/);
  });
});
