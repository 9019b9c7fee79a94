import { topUpAmount } from './topUpAmount';

test.each([
  ['20', '20'],
  ['10.55', '10.55'],
  ['10.559', '10.550'],
  ['1,200.5', '1200.5'],
  ['1,5', '1,5'],
  ['12,500', '12,500'],
  ['1,100.119', '1100.110'],
  ['', ''],
])('a top-up typed as "%s" is "%s"', (typed, amount) => {
  expect(topUpAmount(typed)).toBe(amount);
});
