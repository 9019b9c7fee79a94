import { AttachmentsTemps } from '../../../app/AttachmentsTemps';
import { roundTothirdDecimalWithoutRoundOff } from '../../../app/CommonUtils';
import type { Numeric } from '../../../app/replies/Replies';
import { Strings } from '../../../app/Strings';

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
