import { isAmount, roundToThirdDecimal } from '@/app/helpers/CommonUtils';

const WITH_THOUSANDS = /^[1-9]\d{0,2}(,\d{3})+(\.\d*)?$/;

/** A typed top-up as it will be paid, so that no other amount is calculated. With any other comma it stays no amount. */
export function topUpAmount(typed: string) {
  const text = WITH_THOUSANDS.test(typed) ? typed.replaceAll(',', '') : typed;
  const paid = roundToThirdDecimal(text);
  return isAmount(text) && Number(paid) !== Number(text) ? paid : text;
}
