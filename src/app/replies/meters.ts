import type { Numeric } from './Replies';

/** A time over which a last postpaid bill can be spread. */
export type InstalmentPeriod = {
  SimpleSelectionId: Numeric;
  /** How many, one a month. */
  Installments: Numeric;
  DescriptionEn: string;
  DescriptionAR: string;
};

/** What a change of service waits for, in rials, and over how many months the rest may be paid. */
export type CaseBalance = {
  isSuccess: boolean;
  totalBalanceAmt?: Numeric;
  minimumThresholdPayAmount?: Numeric;
  approvedInstallments?: Numeric | null;
};

declare module './Replies' {
  interface Replies {
    GET_INSTALMENT: InstalmentPeriod[];
    RETRIVE_ACT_BALW_PARTIAL_PAY: CaseBalance;
  }
}
