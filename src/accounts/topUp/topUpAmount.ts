import { isAmount, roundToThirdDecimal } from '@/app/helpers/CommonUtils';
import { readAmount } from '@/shared/paying/readAmount';

/** A typed top-up as it will be paid, so that no other amount is calculated. */
export function topUpAmount(typed: string) {
  const text = readAmount(typed);
  const paid = roundToThirdDecimal(text);
  return isAmount(text) && Number(paid) !== Number(text) ? paid : text;
}
