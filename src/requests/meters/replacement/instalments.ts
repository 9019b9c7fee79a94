import { roundTothirdDecimalWithoutRoundOff } from '@/app/helpers/CommonUtils';
import type { Numeric } from '@/app/replies/Replies';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { Strings } from '@/app/texts/Strings';

/** In English in both languages. */
function ordinal(number: number) {
  const isTeen = Math.floor((number % 100) / 10) === 1;
  return `${number}${(!isTeen && ['', 'st', 'nd', 'rd'][number % 10]) || 'th'}`;
}

/** What is left of an amount after its down payment, in equal parts: number, name and amount of each. */
export function instalmentRows(amount: Numeric, count: Numeric) {
  const downPayment = (Number(amount) * Number(AttachmentsTemps.monthlyInstallmentPercentage)) / 100;
  const each = roundTothirdDecimalWithoutRoundOff((Number(amount) - downPayment) / Number(count));
  return Array.from({ length: Number(count) }, (_, i) => [i + 1, `${ordinal(i + 1)} ${Strings.instalment}`, each]);
}
