import { isAmount } from '@/app/helpers/CommonUtils';
import { textOf } from '@/app/helpers/JsonHelpers';
import type { Numeric } from '@/app/replies/Replies';
import type { SavedRequest } from '@/app/replies/savedRequest';

export const MINIMUM_BAGS = 200;

/** An order that was sent back is reckoned with this VAT, whatever the customer's own is. */
export const EDIT_VAT_PERCENT = 5;

/** In rials, not rounded: one bag, all of them, and all of them with VAT. Empty while unknown. */
export type Figures = { netprice: Numeric; totalPriceOMR: Numeric; price: Numeric };

export const isPrice = (amount: unknown) => Number(amount) > 0;

/** Whole, and no longer than the server can count. */
export const isNumberOfBags = (quantity: string) => /^\d{1,9}$/.test(quantity);

/** Binary reckoning makes 399.59999999999997 of 333 times 1.2. */
const inDecimal = (amount: number) => Number(amount.toPrecision(14));

type Order = { quantity: string; itemPrice: Numeric; vatPercent?: Numeric; saved: SavedRequest };

/** A saved order keeps its price of a bag, and its totals as long as it keeps its quantity. */
export function figuresOf({ quantity, itemPrice, vatPercent, saved }: Order): Figures {
  const netprice = [saved.PricePerBag, itemPrice].find(isPrice) ?? '';
  if (quantity === textOf(saved.QuantityofBags) && isPrice(saved.TotalAmount)) {
    const price = isPrice(saved.TotalWithVAT) ? String(saved.TotalWithVAT) : '';
    return { netprice, totalPriceOMR: saved.TotalAmount, price };
  }
  if (!netprice || !isNumberOfBags(quantity)) return { netprice, totalPriceOMR: '', price: '' };
  const total = inDecimal(Number(quantity) * Number(netprice));
  const price = isAmount(vatPercent) ? inDecimal(total + (Number(vatPercent) / 100) * total) : '';
  return { netprice, totalPriceOMR: total, price };
}
