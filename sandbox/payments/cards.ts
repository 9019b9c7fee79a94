import { storePart } from '../store';

export type Card = { brand: string; number: string; expiry: string; family: 'CC' | 'DC' };
type SavedCard = Card & { userId: number; token: string };

export const savedCards = storePart((): SavedCard[] => [
  { userId: 1001, token: 'card-1', brand: 'Visa', number: '411111XXXXXX1111', expiry: '08/29', family: 'CC' },
  { userId: 1001, token: 'card-2', brand: 'Mastercard', number: '555555XXXXXX4444', expiry: '11/28', family: 'DC' },
]);

/** By the first digit of the number. */
const brands: Record<string, string> = { 4: 'Visa', 5: 'Mastercard' };

/** What is kept of a card that was typed on the payment page. */
export function typedCard(typed: string, expiry: string, family: string): Card {
  const digits = typed.replace(/\D/g, '');
  return {
    brand: brands[digits[0]] ?? 'Amex',
    number: `${digits.slice(0, 6)}XXXXXX${digits.slice(-4)}`,
    expiry,
    family: family === 'DC' ? 'DC' : 'CC',
  };
}
