import { accountLabel, isSameAccount, numberOfAccount } from '@/app/helpers/accountNumbers';
import { textOf } from '@/app/helpers/JsonHelpers';
import type { AccountRow } from '@/app/replies/accounts';
import type { SavedRequest } from '@/app/replies/savedRequest';

import type { AccountEntries } from './steps/AccountStep';
import type { RemarksEntries } from './steps/DocumentsStep';
import { PROCESS_PARTS, SERVICE_PARTS } from './submission';
import { pick, type Submission, type Values, type WizardRequest } from './wizard';

export const savedNumbers = ({ LegacyID, AccountNumber }: SavedRequest) => ({
  OldAccountNo: LegacyID,
  NewAccountNo: AccountNumber,
});

/** The account of a saved request, while it is one of the customer's. */
export const ownAccountOf = (saved: SavedRequest, accounts: AccountRow[]) =>
  accounts.find((row) => isSameAccount(row, savedNumbers(saved)));

/** The same, or else the account as it was saved, if the request names one. */
export const accountOf = (saved: SavedRequest, accounts: AccountRow[]): AccountRow | undefined =>
  ownAccountOf(saved, accounts) ?? (accountLabel(savedNumbers(saved)) ? savedNumbers(saved) : undefined);

/** By which the server is asked for the bills and the debt of the account that a request is about. */
export const billedNumberOf = ({ task, saved, customer }: WizardRequest) =>
  textOf(task ? numberOfAccount(savedNumbers(saved)) : customer.accountId);

/** By which requests to the wastewater side name an account: its old number, wherever that is known. */
export const searchIdOf = ({ OldAccountNo, NewAccountNo }: AccountRow = {}) =>
  textOf(OldAccountNo) || textOf(NewAccountNo);

/** Who holds the chosen account and where it is, in the order in which several new requests say so. */
export const holderAndPlace = (customer: WizardRequest['customer'], entries: Partial<AccountEntries>): Values => ({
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
