import { isAmount } from '@/app/helpers/CommonUtils';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { POSTPAID, RESIDENTIAL } from '@/app/tables/accountCodes';
import { findRow } from '@/requests/common/listRows';
import { isPayable } from '@/shared/paying/pay';

import { isChangeOfService, serviceTypeBefore, type ReplacementRequest } from './entries';

/** The one customer type that is offered instalments. */
const INSTALMENT_CUSTOMER = 307;

/** A saved request may name the class by another code. */
const isResidential = ({ task, customer, saved, lists }: ReplacementRequest) =>
  Number(task ? saved.CustomerClass : customer.customerClass) === RESIDENTIAL ||
  findRow(lists['Customer Class'], saved.CustomerClass)?.DisplayName === 'Residential';

/** Instalments are for a home that changes to prepaid water. */
export function qualifiesForInstalments(request: ReplacementRequest) {
  const { CustomerType, ReasonType } = request.entries;
  return (
    isResidential(request) &&
    Number(CustomerType) === INSTALMENT_CUSTOMER &&
    isChangeOfService(ReasonType) &&
    Number(serviceTypeBefore(request.entries)) === POSTPAID
  );
}

/** Where the step of the documents leads. */
export function endingOf(request: ReplacementRequest): 'instalments' | 'payment' | 'submission' {
  const { task, saved, entries } = request;
  const amount = task ? saved.LastOutstandingBill : entries.totalOutstandingAmt;
  if (!isAmount(amount)) return 'submission';
  const minimum = Number(AttachmentsTemps.minimumOmrForInstalment);
  if (Number(amount) > minimum && qualifiesForInstalments(request)) return 'instalments';
  return task && isPayable(amount) && Number(amount) < minimum ? 'payment' : 'submission';
}
