import { MyNavigation } from '@/app/navigation/MyNavigation';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { AccountEntries } from '@/requests/common/steps/AccountStep';
import type { RemarksEntries } from '@/requests/common/steps/DocumentsStep';
import { SERVICE_PARTS } from '@/requests/common/submission';
import { neededWhenNew, type Wizard } from '@/requests/common/wizard';

export type Entries = AccountEntries &
  RemarksEntries & { outstanding: number; settlement: string; period: string | number };

declare module '@/app/replies/savedRequest' {
  interface SavedRequest {
    InitialSettlementAmount?: any;
    InstallmentPeriod?: any;
  }
}

export const paymentPlanDetails = AttachmentsTemps.section(() => ({ remarks: '', selectedPeriod: '' }));

/** A plan that comes back is never sent again: its initial settlement is paid. */
export const paymentPlan: Wizard<Entries> = {
  serviceCode: SERVICE_CODES.paymentPlan,
  title: 'payment_plan_request',
  lists: neededWhenNew,
  steps: [
    { title: 'main_details' },
    { title: 'premise_details', open: MyNavigation.goToPaymentPlanPremiseDetailsScreen },
    { title: 'pay_plan_details', open: MyNavigation.goToPaymentPlanDetailsScreen },
  ],
  account: { comesFirst: true, reopensOnlyOwn: true, tellsEmpty: true },
  hasCommentsPanel: true,
  payment: {
    amount: ({ saved }) => saved.InitialSettlementAmount,
    account: ({ saved }) => saved.AccountId,
    owed: ({ entries }) => entries.outstanding,
  },

  new: {
    operation: 'NC_SINGLE_SUBMISSION',
    parts: [...SERVICE_PARTS, 'ProcessType'],
    successMsg: 'request_complete_msg',
    processData: ({ customer, saved, entries }) => ({
      CustomerName: customer.personName,
      NationalID: customer.civilId,
      GSMNumber: customer.gsmNumber,
      EmailID: customer.emailId,
      CustomerNameArabic: entries.typedArabicName ?? customer.personNameArabic,
      GovernorateID: customer.governorate,
      VillayathID: customer.willayat,
      PlotNumber: '',
      PlotArea: '',
      MeterNumber: customer.meterNumber,
      Remarks: entries.remarks,
      AlternateContactNumber: entries.alternateContactNumber,
      AccountNumber: customer.accountId,
      AreaCode: customer.areaCode,
      OutstandingAmount: entries.outstanding,
      PremiseType: customer.premiseType,
      InitialSettlementAmount: entries.settlement,
      InstallmentPeriod: entries.period,
    }),
  },

  requestNoTitle: 'your_request_number_is',
};
