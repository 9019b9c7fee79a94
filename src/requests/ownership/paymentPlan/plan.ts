import { roundTo2 } from '@/app/helpers/CommonUtils';
import type { ScheduleRow } from '@/app/replies/paymentPlan';
import type { Numeric } from '@/app/replies/Replies';

/** In rials. An instalment must be more. */
const TOO_SMALL_INSTALMENT = 100;

/** What a plan starts from. Each is missing until the server has told it. */
export type Debt = { outstanding?: number; percentage?: Numeric };

export const twoDecimals = (amount: Numeric) => Number(roundTo2(amount)).toFixed(2);

/** What is paid first, and the rest that the instalments cover. Nothing while a figure is missing. */
export function split({ outstanding, percentage }: Debt) {
  if (outstanding === undefined || percentage === undefined) return undefined;
  const settlement = twoDecimals((outstanding * Number(percentage)) / 100);
  return { settlement, rest: Number((outstanding - Number(settlement)).toFixed(3)) };
}

export const isWorthAPlan = ({ outstanding = 0 }: Debt, [first]: ScheduleRow[]) =>
  outstanding >= 1 && Number(first?.Amount) > TOO_SMALL_INSTALMENT;
