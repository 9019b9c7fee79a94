/*
 * Shows customers how their requests stand: the list of requests, the open tasks, the reply
 * letters and the bill made for a request. All of it is worked out from the stored requests at
 * each call, so a change made elsewhere shows at once. The one thing written here is whether a
 * task is hidden.
 */
import dayjs from 'dayjs';

import { answers, done, NOT_OK, ok, refuse } from '../answers';
import { simplePdf } from '../pdf';
import { serviceOf, services } from '../requests/catalogue';
import { hasTask } from '../requests/lifeCycle';
import { taskItem } from '../requests/officer';
import { REPLY_LETTERS, type ServiceRequest } from '../seed/requests';

/**
 * The Record type demands an Arabic text for each status, so a status added to the requests will
 * not compile until it has one here.
 */
const statusesInArabic: Record<ServiceRequest['status'], string> = {
  'Pending Review by CSR Team': 'قيد المراجعة',
  'Return to Customer': 'معاد إلى العميل',
  'Review Completed': 'اكتملت المراجعة',
  'Payment Completed': 'اكتمل الدفع',
};

export const tracking = answers({
  // filter makes a new array, so reverse puts the last stored request first without disturbing the
  // order in the store.
  GET_MY_REQUESTS: ({ store, user }) =>
    ok(
      store.requests
        .filter(({ userId }) => userId === user.profile.UserID)
        .reverse()
        .map(({ serviceCode, number, processId, sentAt, status, data, documents }) => ({
          ServiceRequested: serviceOf(serviceCode).name.EN,
          RequestNumber: number,
          RequestedDate: dayjs(sentAt).format('YYYY-MM-DDTHH:mm:ss'),
          Status: status,
          CurrentStatusEn: status,
          CurrentStatusAR: statusesInArabic[status],
          CurrentStatus: status,
          DownloadDocumentStatus: documents[REPLY_LETTERS] ? 'Review Completed' : '',
          BillId: serviceCode === 'IBillRequest' ? processId : '',
          AccountNumber: String(data.AccountNumber ?? ''),
          XmlData: '',
          ProcessId: processId,
          DownloadDocumentLibrary: documents[REPLY_LETTERS] ? REPLY_LETTERS : '',
          serviceCode,
        })),
    ),

  // A request appears only while hasTask holds at the present moment, so the same request can be
  // listed at one call and not at another. Any language code but 'AR' gives English.
  GET_PENDING_TASK: ({ fields, store, user, now }) => {
    const language = fields.langCode === 'AR' ? 'AR' : 'EN';
    return ok(
      store.requests
        .filter((request) => hasTask(request, now) && request.userId === user.profile.UserID)
        .map((request) => taskItem(request, language)),
    );
  },

  // The list sent is the whole set of hidden tasks, not an addition to it. If 'a,b' is followed by
  // 'b', task a is shown again, because each open task of the user is set to true or false every
  // time.
  GET_UPDATE_STATUS: ({ plain, store, user }) => {
    const hidden = plain.TaskList.split(',');
    for (const { userId, task } of store.requests) {
      if (task && userId === user.profile.UserID) task.isHidden = hidden.includes(task.id);
    }
    return done;
  },

  GET_MY_SERVICE_NAMES: () =>
    ok(services.map(({ code, name }) => ({ ServiceName: name.EN, ArabicName: name.AR, ServiceCode: code }))),

  GET_INSTANT_BILL_VIEW_DATE: ({ plain, store, address }) => {
    // One name serves two needs: with a library name the caller wants links to the documents in
    // it, without one the bill itself. An unknown request or an empty library gives an empty list
    // of links, while a missing bill is refused.
    if (plain.LibraryName) {
      const answered = store.requests.find(({ processId }) => processId === plain.ProcessID);
      const letters = answered?.documents[plain.LibraryName] ?? [];
      const links = letters.map(({ Token }) => ({ DownloadAbsoluteURLExternal: `${address}/documents/${Token}` }));
      return ok([{ IntegratedDocuments: links }]);
    }
    const request = store.requests.find(({ processId }) => processId === plain.billID);
    if (!request) return refuse(NOT_OK);
    // The month comes from the day the request was sent and is used for both the answer and the
    // title in the PDF.
    const BillMonth = dayjs(request.sentAt).format('MMMM YYYY');
    return ok({
      Accountexist: true,
      AccountName: String(request.data.AccountNumber || request.number),
      BillMonth,
      FileName: `${request.number}.pdf`,
      File64: simplePdf(`Water bill, ${BillMonth}`).toString('base64'),
    });
  },
});
