import { NOT_OK, ok, Refusal, refuse, type Call } from '../answers';
import { findTransaction } from './transactions';
import { inBaisa, inRials } from '../billing/ledger';
import { serviceOf } from '../requests/catalogue';
import { feeDue, mergeEdit, payFee } from '../requests/lifeCycle';
import { processDataOf } from '../requests/saving';
import type { ServiceRequest } from '../seed/requests';

/** In baisa. */
export const feeOf = (request: ServiceRequest) => inBaisa(feeDue(serviceOf(request.serviceCode), request));

/** A request's case has the number of its process. */
export function caseNumbered({ store }: Call, caseId: string): ServiceRequest {
  const request = store.requests.find(({ processId }) => processId === caseId);
  if (!request) throw new Refusal(refuse(NOT_OK, `There is no case ${caseId}.`));
  return request;
}

/** The bank takes the money, but it is the app's report that moves the request on. */
export function takeFeeReport(request: ServiceRequest, call: Call) {
  const transaction = findTransaction(call.store, processDataOf(call).TrackingID);
  if (transaction?.status !== 'Success' || transaction.fee?.taskId !== request.task?.id)
    return refuse(NOT_OK, 'This fee is not paid.');
  const service = serviceOf(request.serviceCode);
  mergeEdit(service, request, call);
  payFee(service, request, call.store, call.now, Number(inRials(transaction.baisa)));
  return ok<string>(request.number);
}
