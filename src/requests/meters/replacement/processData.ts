import { isAmount } from '@/app/helpers/CommonUtils';
import { isSame, textOf } from '@/app/helpers/JsonHelpers';
import { UserManager } from '@/app/session/UserManager';
import { serviceTypeName } from '@/app/tables/accountCodes';
import { holderAndPlace } from '@/requests/common/accountValues';
import type { Values, WizardRequest } from '@/requests/common/wizard';

import { FULL_PAYMENT, isChangeOfService, serviceTypeBefore, type ReplacementRequest } from './entries';

/** The saved request in the words of a customer record. Its contact is the signed-in customer's, where they have one. */
export const savedRecord = ({ saved, profile }: WizardRequest): WizardRequest['customer'] => ({
  plotNumber: saved.PlotNumber,
  meterNumber: saved.MeterNumber,
  personName: saved.CustomerName,
  personNameArabic: saved.CustomerNameArabic,
  gsmNumber: UserManager.getMobileNumberWithoutCountryCode(profile.MobileNumber) || saved.GSMNumber,
  emailId: textOf(profile.EmailID) || saved.EmailID,
  crNumber: saved.CRNumber,
  civilId: saved.NationalID,
  governorate: saved.Governorate,
  willayat: saved.Villayath,
  area: saved.Area ?? saved.area ?? '',
  krookiNumber: saved.KrookyNumber,
  meterType: saved.MeterType,
});

const requestData = ({ entries, userId }: ReplacementRequest, record: WizardRequest['customer']): Values => ({
  UserId: userId,
  PlotNumber: record.plotNumber,
  MeterNumber: record.meterNumber,
  Remarks: entries.remarks,
  AccountNumber: record.accountId,
  LegacyID: record.legacyId,
  AlternateContactNumber: entries.alternateContactNumber,
  ...holderAndPlace(record, entries),
  SubAreaID: '',
  Xcordinate: record.xCoordinate,
  Ycordinate: record.yCoordinate,
  personId: record.personId,
  CustomerType: entries.CustomerType,
  ReasonType: entries.ReasonType,
  Initiatorcomments: entries.userComments,
  CurrentServiceType: serviceTypeName(serviceTypeBefore(entries)),
  ServiceType: isChangeOfService(entries.ReasonType) ? entries.requestedServiceType : '',
  KrookyNumber: record.krookiNumber,
  MeterType: record.meterType,
});

/** What the step of the documents sends. Its edit doesn't name the account. */
export const withoutInstalments = (request: ReplacementRequest) =>
  requestData(request, request.task ? savedRecord(request) : request.customer);

/** What is shown and sent as the last bill. The server gets its own current balance back under that name. */
export function lastBillOf({ task, saved, entries }: ReplacementRequest) {
  if (!task) return entries.totalOutstandingAmt;
  return isAmount(saved.CurrentOutstandingBalance) ? saved.CurrentOutstandingBalance : saved.LastOutstandingBill;
}

/** What the step of the instalments sends. */
export function withInstalments(request: ReplacementRequest): Values {
  const { task, saved, customer, entries } = request;
  const savedAccount = {
    accountId: saved.AccountNumber,
    legacyId: saved.LegacyID,
    xCoordinate: saved.Latitude,
    yCoordinate: saved.Longitude,
    personId: saved.PersonId,
  };
  const period = isSame(entries.BillPaymentMethod, FULL_PAYMENT) ? '' : entries.period?.SimpleSelectionId;
  return {
    ...requestData(request, task ? { ...savedRecord(request), ...savedAccount } : customer),
    LastOutstandingBill: lastBillOf(request),
    InstallmentPeriodMonths: period,
    BillPaymentMethod: entries.BillPaymentMethod,
    InstallmentValue: period,
  };
}
