/*
 * Answers the checks behind a request for a water connection: social security, debts, the site
 * plan, prepaid service and the nearest account. Most replies come from the small fixed tables
 * below, looked up by what the form sends. The store is read for the nearest account and for the
 * exemptions already requested.
 */
import { answers, ok } from '../answers';
import type { Store } from '../store';

type Plot = { KrookyNumber: string; PlotNumber: string; Area: string; latitude: string; longitude: string };

/** The plots whose site plans the reader knows: in the capital, far from it, and abroad. */
const plots: Plot[] = [
  { KrookyNumber: '1-14-022-01-214', PlotNumber: '214', Area: '600', latitude: '23.5881', longitude: '58.4075' },
  { KrookyNumber: '5-02-117-03-060', PlotNumber: '60', Area: '850', latitude: '22.9333', longitude: '57.5333' },
  { KrookyNumber: '9-00-000-00-001', PlotNumber: '1', Area: '400', latitude: '25.2048', longitude: '55.2708' },
];

/** By their national ids. */
const onSocialSecurity = ['12345678', '87654321'];
/**
 * Keyed by national id; whoever is absent owes 0.
 */
const debts: Record<string, number> = { '66778899': 84.35 };

/**
 * The count starts here and grows with the store: two matching requests make it 500.
 */
const exemptedBefore = 498;

/**
 * A request counts when its flag is '1' and it also carries a social security id.
 */
const exemptions = ({ requests }: Store) =>
  requests.filter(({ data }) => data.IsCustomerAligibleForSocialSecuPay === '1' && data.socialSecurityId);

/**
 * Sent inside an ok answer, so the caller must look at isSuccess to notice the failure.
 */
const unreadable = {
  isSuccess: 0,
  errorMsgEN: 'The Krooki could not be read. Please enter its details yourself.',
  errorMsgAR: 'تعذرت قراءة الكروكي. يرجى إدخال بياناته بنفسك.',
};

export const connection = answers({
  CHECK_CIVIL_ID: ({ fields }) => ok(onSocialSecurity.includes(fields.CID) ? 1 : 0),

  CHECK_CUSTOMER_CREDIT_SERVICE: ({ fields }) => ok({ outstandingAmount: debts[fields.CID] ?? 0 }),

  // It reads PDF files. One that names no plot it knows is taken for the first one's; pictures are too blurred.
  CHECK_KROOKI_DOCUMENT: ({ files }) => {
    const file = files.find(({ type }) => type === 'application/pdf');
    if (!file) return ok(unreadable);
    // The order of plots matters here, since the first one is the fallback.
    return ok({ isSuccess: 1, ...(plots.find(({ KrookyNumber }) => file.content.includes(KrookyNumber)) ?? plots[0]) });
  },

  // Prepaid meters are there for the capital.
  IS_REGION_PREPAID_ENABLED: ({ fields: { XCoordinate, YCoordinate, LangCode } }) => {
    // XCoordinate is compared as the latitude and YCoordinate as the longitude. The first plot, at
    // 23.5881 and 58.4075, passes both tests; the third passes the first with 25.2048 but fails
    // the second with 55.2708. A missing coordinate becomes NaN, so the service is not offered.
    const isOffered = Number(XCoordinate) > 23.4 && Number(YCoordinate) > 58;
    const reason =
      LangCode === 'AR'
        ? 'خدمة الدفع المسبق غير متوفرة في هذه المنطقة.'
        : 'Prepaid service is not available in this region.';
    return ok({ status: isOffered ? 1 : 0, ErrorMsg: isOffered ? '' : reason });
  },

  GET_GIS_WATER_LEAKAGE_DATE: ({ fields: { Xcoordinate, Ycoordinate }, store }) => {
    const distance = ({ record }: Store['accounts'][number]) =>
      Math.hypot(Number(record.xCoordinate) - Number(Xcoordinate), Number(record.yCoordinate) - Number(Ycoordinate));
    // The first of two equally near accounts wins. There is no starting value, so reduce throws if
    // the store has no accounts. Coordinates that are not numbers make the comparisons false, and
    // the first account is returned.
    const nearest = store.accounts.reduce((best, account) => (distance(account) < distance(best) ? account : best));
    return ok({ ACCOUNT_ID: nearest.record.accountId });
  },

  GET_SSB_NATIONAL_COUNT: ({ fields, store }) => {
    const granted = exemptions(store);
    return ok({
      SSBCount: exemptedBefore + granted.length,
      IsNationalCount: granted.some(({ data }) => data.NationalID === fields.NationalId) ? 1 : 0,
    });
  },
});
