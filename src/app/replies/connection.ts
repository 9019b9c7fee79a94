type ExemptionCount = { SSBCount: number; IsNationalCount: number };

declare module './Replies' {
  interface Replies {
    /** 0 when the ID is not on social security. */
    CHECK_CIVIL_ID: Numeric;
    CHECK_CUSTOMER_CREDIT_SERVICE: { outstandingAmount: number };
    /** The account nearest to a place. */
    GET_GIS_WATER_LEAKAGE_DATE: { ACCOUNT_ID: Numeric | null };
    GET_SSB_NATIONAL_COUNT: ExemptionCount;
    /** What is still to be paid for earlier connections. */
    GetPrepaidPostpaidOutstanding: Numeric | null;
  }
}
