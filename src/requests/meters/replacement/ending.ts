import { isAmount } from '@/app/helpers/CommonUtils';
import { isSame } from '@/app/helpers/JsonHelpers';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { POSTPAID, RESIDENTIAL } from '@/app/tables/accountCodes';
import { findRow } from '@/requests/common/listRows';
import { isPayable } from '@/shared/paying/pay';

import { INSTALMENTS, isChangeOfService, isPaymentMode, serviceTypeBefore, type ReplacementRequest } from './entries';

/** The one customer type that is offered instalments. */
const INSTALMENT_CUSTOMER = 307;

/** A saved request may name the class by another code. One that chose instalments was let in as a home. */
const isResidential = ({ task, customer, saved, lists }: ReplacementRequest) =>
  isSame(task ? saved.CustomerClass : customer.customerClass, RESIDENTIAL) ||
  isSame(saved.BillPaymentMethod, INSTALMENTS) ||
  findRow(lists['Customer Class'], saved.CustomerClass)?.DisplayName === 'Residential';

/** Instalments are for a home that changes to prepaid water. */
export function qualifiesForInstalments(request: ReplacementRequest) {
  const { CustomerType, ReasonType } = request.entries;
  return (
    isResidential(request) &&
    isSame(CustomerType, INSTALMENT_CUSTOMER) &&
    isChangeOfService(ReasonType) &&
    isSame(serviceTypeBefore(request.entries), POSTPAID)
  );
}

const owedIn = ({ task, saved, entries }: ReplacementRequest) =>
  task ? saved.LastOutstandingBill : entries.totalOutstandingAmt;

/** Whether the ending can't be told without the least amount that is paid in instalments. */
export const dependsOnMinimum = (request: ReplacementRequest) =>
  request.task ? isPayable(owedIn(request)) : qualifiesForInstalments(request);

/** Where the step of the documents leads. */
export function endingOf(request: ReplacementRequest): 'instalments' | 'payment' | 'submission' {
  const amount = owedIn(request);
  const minimum = Number(AttachmentsTemps.minimumOmrForInstalment);
  if (isAmount(amount) && Number(amount) > minimum && qualifiesForInstalments(request)) return 'instalments';
  if (isPaymentMode(request)) return 'payment';
  return request.task && isPayable(amount) && Number(amount) < minimum ? 'payment' : 'submission';
}
