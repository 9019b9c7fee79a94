/*
 * Takes service requests from the first lists and checks to filing, editing and reading them back.
 * The service code picks a service from the catalogue, and its optional hooks add their own
 * refusals, duplicate tests, replies and follow-ups to the shared steps. A filed request lives in
 * the store, where later calls find it by its process ID. Filing and editing check the security
 * token before they change anything.
 */
import dayjs from 'dayjs';

import { answers, forGuestsToo, NOT_OK, ok, Refusal, refuse, TOKEN_EXPIRED, type Call } from '../answers';
import { userTypeLists } from './groups';
import { surveyValues } from './survey';
import { accountsNumbered } from '../billing/ledger';
import { takeFeeReport } from '../payments/fees';
import { serviceOf } from '../requests/catalogue';
import { checkSecurityToken, closeTask, fileRequest, mergeEdit } from '../requests/lifeCycle';
import { sharedLists } from '../requests/lists';
import { linksTo, processDataOf } from '../requests/saving';

const unknownAccount = { EN: 'There is no account with this number.', AR: 'لا يوجد حساب بهذا الرقم.' };

function serviceFor(code: string, { user }: Call) {
  const service = serviceOf(code);
  // Thrown and not returned, so the handlers can use the service without testing for a refusal.
  if (!user && !service.forGuests) throw new Refusal(refuse(TOKEN_EXPIRED, 'This service is for customers.'));
  return service;
}

/** What all services share. What one of them does otherwise stands in its own file. */
export const requests = answers({
  NC_DROPDOWN: ({ fields: { ServiceCode }, user }) => {
    const asksUserTypes = ServiceCode === 'USERTYPE';
    const { lists, listsNeedToken } = serviceOf(ServiceCode);
    // The user types are built from the user, so a guest cannot get them whatever the service
    // says.
    if (!user && (asksUserTypes || listsNeedToken)) return refuse(TOKEN_EXPIRED, 'These lists are for customers.');
    return ok(asksUserTypes ? userTypeLists(user) : { ...sharedLists, ...lists });
  },

  CHECK_SERVICE_STATUS: forGuestsToo((call) => {
    const { ServiceCode, AccountNumber, LangCode } = call.fields;
    const service = serviceFor(ServiceCode, call);
    const [account] = accountsNumbered(call.store, AccountNumber);
    // The account's own refusal goes before the service's, and a service without the hook refuses
    // nothing. With no refusal the status is 1 and the message empty.
    const refusal = account ? (account.refusal ?? service.refuses?.(account, call)) : unknownAccount;
    return ok({ status: refusal ? 0 : 1, ErrorMsg: refusal?.[LangCode === 'AR' ? 'AR' : 'EN'] ?? '' });
  }),

  GC_VALIDATE_SERVICE_REQUEST: forGuestsToo((call) => {
    const { code, duplicates } = serviceFor(call.fields.ServiceCode, call);
    const sent = processDataOf(call);
    // Only requests of the same service are compared, and the first that yields words decides. A
    // service without a duplicate test never reports one.
    const [words] = call.store.requests.flatMap((one) => (one.serviceCode === code && duplicates?.(sent, one)) || []);
    return ok([{ IsDuplicate: !!words, ValidationMessageEN: words?.EN ?? '', ValidationMessageAR: words?.AR ?? '' }]);
  }),

  NC_SINGLE_SUBMISSION: forGuestsToo((call) => {
    const service = serviceFor(call.fields.ServiceType, call);
    checkSecurityToken(call);
    const request = fileRequest(service, call);
    return ok(service.reply?.(request) ?? request.number);
  }),

  UPDATE_PANEL_DATA: (call) => {
    checkSecurityToken(call);
    const { fields, store } = call;
    const request = store.requests.find(({ processId }) => processId === fields.ProcessID);
    // The task ID must be that of the task now open, so a form sent twice or late cannot edit a
    // request that has moved on.
    if (!request?.task || request.task.id !== fields.TaskID) return refuse(NOT_OK, 'This task is closed.');
    // A tracking number marks the report of a fee payment, which takes its own path: no edit is
    // merged and the task is not closed here.
    if (processDataOf(call).TrackingID) return takeFeeReport(request, call);
    const service = serviceOf(request.serviceCode);
    // Read before the task is closed, so that onEdit learns the status the customer was answering.
    const { internalStatusId } = request.task;
    mergeEdit(service, request, call);
    closeTask(request, 'Pending Review by CSR Team');
    service.onEdit?.(request, internalStatusId, call);
    return ok(request.number);
  },

  GET_PANNEL_DATE: ({ fields, store, user, address }) => {
    const request = store.requests.find(({ processId }) => processId === fields.ProcessID);
    // Another customer's request gets the same answer as one that does not exist.
    if (!request || request.userId !== user.profile.UserID) return refuse(NOT_OK, 'There is no such request.');
    const { number, processId, sentAt, status, data, documents, comments } = request;
    // The saved data is spread first, so the fixed fields after it win where names are the same.
    return ok({
      ResultData: {
        ...data,
        ...(fields.ServiceCode === 'SURVEY' && surveyValues(request)),
        CaseID: processId,
        ServiceRequestNo: number,
        CreatedDateTime: dayjs(sentAt).format('YYYY-MM-DDTHH:mm:ss'),
        ReviewStatus: status,
        InitiatorCommentLog: comments,
        CSRComments: comments,
      },
      ResultDoc: linksTo(documents, address),
    });
  },
});
