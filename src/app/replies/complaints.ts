import type { RequestNumber } from './requests';

declare module './Replies' {
  interface Replies {
    REPORT_WATER_LEAKAGE: RequestNumber;
    REPORT_WATER_LEAKAGE_GUEST_USER: RequestNumber;
    REPORT_WASTWATER_SUBMIT_DETAILS: RequestNumber;
    SUBMIT_OPERATIONAL_ISSUES: RequestNumber;
    SUBMIT_REPORT_WATER_QUALITY: RequestNumber;
  }
}
