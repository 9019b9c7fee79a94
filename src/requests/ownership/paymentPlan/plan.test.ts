import { isWorthAPlan, split } from './plan';

test.each([
  [1000, 25, { settlement: '250.00', rest: 750 }],
  [1000.123, '30', { settlement: '300.04', rest: 700.083 }],
  [100.5, 1, { settlement: '1.01', rest: 99.49 }],
  [500, 0, { settlement: '0.00', rest: 500 }],
  [-20, 30, { settlement: '-6.00', rest: -14 }],
  [500, undefined, undefined],
  [undefined, 30, undefined],
])('a debt of %j with %j per cent first is split into %j', (outstanding, percentage, parts) => {
  expect(split({ outstanding, percentage })).toEqual(parts);
});

test.each([
  [1000, [100.001, 5], true],
  [1000, ['100.000', 200], false],
  [1000, [], false],
  [0.5, [200], false],
])('a debt of %j in instalments of %j is worth a plan: %j', (outstanding, amounts, isWorth) => {
  const rows = amounts.map((Amount, i) => ({ Sno: i + 1, Month: '', Amount }));
  expect(isWorthAPlan({ outstanding }, rows)).toBe(isWorth);
});
