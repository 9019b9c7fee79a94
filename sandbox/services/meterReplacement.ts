import type { CaseBalance } from '@/app/replies/meters';

import { answers, ok, type Call } from '../answers';
import { accountNumbered } from '../areas/bills';
import { accountsNumbered, balanceOf, inBaisa, inRials } from '../billing/ledger';
import { disclaimer, row } from '../requests/lists';
import type { Service, Values } from '../requests/Service';
import type { ServiceRequest } from '../seed/requests';

const CHANGE_OF_SERVICE = 1240;

/** In rials, for a new meter. A change of service is free, but the last bill must be paid. */
const METER_FEE = 15;

const isChangeOfService = ({ ReasonType }: Values) => Number(ReasonType) === CHANGE_OF_SERVICE;

const periods = [
  { SimpleSelectionId: 2451, Installments: 3, DescriptionEn: '3 Months', DescriptionAR: '3 أشهر' },
  { SimpleSelectionId: 2452, Installments: 6, DescriptionEn: '6 Months', DescriptionAR: '6 أشهر' },
  { SimpleSelectionId: 2453, Installments: 12, DescriptionEn: '12 Months', DescriptionAR: '12 شهرا' },
];

/** In rials. No period is offered whose months would come to less. */
const SMALLEST_INSTALMENT = 8;

/** An edit that names no account leaves all this as it is. */
function savedOfAccount({ AccountNumber }: Values, { store }: Call): Values {
  const [account] = accountsNumbered(store, String(AccountNumber));
  if (!account) return {};
  const { tariffType, plotArea } = account.record;
  return { TariffType: tariffType, PlotArea: plotArea, CurrentOutstandingBalance: inRials(balanceOf(account)) };
}

const fee = ({ data }: ServiceRequest) =>
  isChangeOfService(data) ? Number(data.CurrentOutstandingBalance) : METER_FEE;

function caseBalance({ fields, store, user }: Call) {
  const request = store.requests.find(({ processId }) => processId === fields.todoCaseId);
  if (!request || request.userId !== user?.profile.UserID || request.data.LegacyID !== fields.legacyAccountId)
    return ok<CaseBalance>({ isSuccess: false });
  const baisa = inBaisa(fee(request));
  const downPayment = (baisa * store.settings.MonthlyInstallmentPercentage) / 100;
  const period = periods.find(
    ({ SimpleSelectionId }) => SimpleSelectionId === Number(request.data.InstallmentPeriodMonths),
  );
  return ok<CaseBalance>({
    isSuccess: true,
    totalBalanceAmt: inRials(baisa),
    // Payments go in tens of baisa.
    minimumThresholdPayAmount: inRials(Math.ceil(downPayment / 10) * 10),
    approvedInstallments: period?.Installments ?? 0,
  });
}

export const meterReplacement: Service = {
  code: 'CMMTRREP',
  name: { EN: 'Meter Replacement', AR: 'استبدال العداد' },
  lists: {
    'Select Customer Type': [row(307, 'Owner', 'مالك'), row(308, 'Tenant', 'مستأجر')],
    'Select Reason Type': [
      row(1238, 'Stopped Meter', 'عداد متوقف'),
      row(1239, 'Damaged Meter', 'عداد تالف'),
      row(CHANGE_OF_SERVICE, 'Change of Service Type', 'تغيير نوع الخدمة'),
    ],
    'New Tariff': [row(301, 'Residential', 'سكني'), row(302, 'Commercial', 'تجاري')],
    'Bill Payment Method': [row('2449', 'Full Payment', 'دفع كامل المبلغ'), row('2450', 'Instalments', 'أقساط')],
    ...disclaimer('The supply is interrupted while the meter is replaced.', 'تنقطع المياه أثناء استبدال العداد.'),
  },
  savedNames: { Xcordinate: 'Latitude', Ycordinate: 'Longitude' },
  saves: savedOfAccount,

  sentBack: { 330: (request) => ({ LastOutstandingBill: isChangeOfService(request.data) ? fee(request) : null }) },
  fee,
  onPaid({ processId, data }, store, rials, now) {
    if (!isChangeOfService(data)) return;
    accountNumbered({ store }, String(data.AccountNumber)).payments.push({
      id: `S${processId}`,
      paidAt: now,
      baisa: inBaisa(rials),
    });
  },

  answers: answers({
    GET_INSTALMENT: ({ fields }) =>
      ok(periods.filter(({ Installments }) => Number(fields.outstandingAmount) / Installments >= SMALLEST_INSTALMENT)),
    RETRIVE_ACT_BALW_PARTIAL_PAY: caseBalance,
  }),
};
