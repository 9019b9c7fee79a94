import type { Numeric } from './Replies';

/** One instalment. Its month is a text to show. */
export type ScheduleRow = { Sno: Numeric; Month: string; Amount: Numeric };

declare module './Replies' {
  interface Replies {
    GET_PAYMENT_PLAN_DETAILS: ScheduleRow[] | null;
  }
}
