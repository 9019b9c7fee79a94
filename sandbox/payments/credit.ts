import { balanceOf, idOf, rates } from '../billing/ledger';
import type { Account } from '../seed/accounts';
import { storePart, type Store } from '../store';
import { VAT_PERCENT } from '../vat';

// The credit of prepaid accounts, in whole baisa.

export const [SMALLEST_TOP_UP, LARGEST_TOP_UP] = [2000, 200_000];

/** Below zero the credit is a loan. Each top-up pays an instalment of an older debt, where there is one. */
type Credit = { baisa: number; instalment: number };

const credits = storePart((): Record<string, Credit> => ({
  1000451399: { baisa: 9900, instalment: 0 },
  1000530099: { baisa: -7920, instalment: 5000 },
}));

export const creditOf = (store: Store, account: Account) =>
  (credits(store)[idOf(account)] ??= { baisa: 0, instalment: 0 });

export const inCubicMetres = (baisa: number) => Number((baisa / rates.Water).toFixed(3));

/** The charges come off first, and the VAT is part of the rest. */
export function splitTopUp(store: Store, account: Account, baisa: number) {
  const charges = Math.max(0, balanceOf(account));
  const rest = baisa - charges - creditOf(store, account).instalment;
  const net = Math.round((rest * 100) / (100 + VAT_PERCENT) / 10) * 10;
  return { charges, vat: rest - net, net };
}
