import { answers, ok } from '../answers';
import { asksOtp, row, sharedLists } from '../requests/lists';
import type { Service } from '../requests/Service';
import type { Store } from '../store';

/** By their national ids. */
const onSocialSecurity = ['12345678', '87654321'];
const debts: Record<string, number> = { '66778899': 84.35 };

const exemptedBefore = 498;

const exemptions = ({ requests }: Store) =>
  requests.filter(({ data }) => data.IsCustomerAligibleForSocialSecuPay === '1' && data.socialSecurityId);

const ownAnswers = answers({
  CHECK_CIVIL_ID: ({ fields }) => ok(onSocialSecurity.includes(fields.CID) ? 1 : 0),

  CHECK_CUSTOMER_CREDIT_SERVICE: ({ fields }) => ok({ outstandingAmount: debts[fields.CID] ?? 0 }),

  GET_GIS_WATER_LEAKAGE_DATE: ({ fields: { Xcoordinate, Ycoordinate }, store }) => {
    const distance = ({ record }: Store['accounts'][number]) =>
      Math.hypot(Number(record.xCoordinate) - Number(Xcoordinate), Number(record.yCoordinate) - Number(Ycoordinate));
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

const connection = {
  listsNeedToken: true,
  lists: {
    'Property Type': [row(201, 'New Connection', 'توصيلة جديدة')],
    'Connection Type': [row(204, 'Permanent', 'دائم')],
    'Service Type': [row(489, 'Prepaid', 'مسبق الدفع'), row(490, 'Postpaid', 'آجل الدفع')],
    'Premise Type': [...sharedLists['Premise Type'], row(574, 'Mosque', 'مسجد')],
    'Who will pay water charges': [row(572, 'Government', 'الحكومة'), row(573, 'Charity', 'جهة خيرية')],
    ...asksOtp,
  },
  savedNames: {
    isWaterChargesPayByGovt: 'IsWaterChargesPayByGovt',
    isCustomerAligibleForSocialSecuPay: 'IsCustomerAligibleForSocialSecuPay',
  },
  storedNames: {
    Resident: 'ResidentIdDoc',
    MunicipalityApproval: 'MuncipalityApproval',
    CompanyletterorPowerofAttorney: 'CompanyLetter',
  },
  feeStatuses: ['330', '2440'],
  fee: 110,
} satisfies Partial<Service>;

export const singleConnection: Service = {
  ...connection,
  code: 'KUNEWCON',
  name: { EN: 'New Connection (Single)', AR: 'توصيلة جديدة (فردية)' },
  answers: ownAnswers,
};

export const multipleConnection: Service = {
  ...connection,
  code: 'KUMULTNC',
  name: { EN: 'New Connection (Multiple)', AR: 'توصيلة جديدة (متعددة)' },
};
