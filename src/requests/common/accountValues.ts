import type { AccountEntries } from './steps/AccountStep';
import type { RemarksEntries } from './steps/DocumentsStep';
import { PROCESS_PARTS, SERVICE_PARTS } from './submission';
import { pick, type Row, type Submission, type WizardRequest } from './wizard';

/** Who holds the chosen account and where it is, in the order in which several new requests say so. */
export const holderAndPlace = (customer: WizardRequest['customer'], entries: Partial<AccountEntries>): Row => ({
  CustomerName: customer.personName,
  CustomerNameArabic: entries.typedArabicName ?? customer.personNameArabic,
  GSMNumber: customer.gsmNumber,
  EmailID: customer.emailId,
  CRNumber: customer.crNumber,
  NationalID: customer.civilId,
  Governorate: customer.governorate,
  GovernorateID: customer.governorate,
  Villayath: customer.willayat,
  VillayathID: customer.willayat,
  Area: customer.area,
});

/** How a request about a meter goes out again: mostly as it was saved. Only a missing meter has a reason to change. */
export const meterCaseEdit: Omit<
  Submission<AccountEntries & RemarksEntries & { ReasonType?: unknown }>,
  'successMsg'
> = {
  operation: 'UPDATE_PANEL_DATA',
  parts: [...SERVICE_PARTS, ...PROCESS_PARTS, 'files'],
  processData: ({ saved, entries }) => ({
    ReasonType: (entries.ReasonType ?? saved.ReasonType)?.toString(),
    SecondContact: entries.alternateContactNumber,
    Remarks: entries.remarks,
    ...pick(saved, 'AccountNumber', 'LegacyID', 'AccountId', 'PersonId', 'PremiseId', 'Servicepoint'),
    ...pick(saved, 'CreatedDateTime', 'ReviewStatus', 'CustomerName'),
    CustomerNameArabic: entries.typedArabicName ?? saved.CustomerNameArabic,
    ...pick(saved, 'GSMNumber', 'EmailID', 'NationalID', 'CRNumber', 'Governorate', 'Villayath', 'PlotNumber'),
    ...pick(saved, 'MeterNumber', 'AreaCode'),
    Initiatorcomments: entries.userComments,
    area: saved.area ?? '',
  }),
};
