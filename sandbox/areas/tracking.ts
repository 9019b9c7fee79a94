import dayjs from 'dayjs';

import { answers, NOT_OK, ok, refuse } from '../answers';
import { simplePdf } from '../pdf';
import { serviceCodes, serviceNames } from '../seed/services';

export const tracking = answers({
  GET_MY_SERVICE_NAMES: () =>
    ok(
      serviceCodes.map((ServiceCode) => {
        const { en, ar } = serviceNames(ServiceCode);
        return { ServiceName: en, ArabicName: ar, ServiceCode };
      }),
    ),

  GET_INSTANT_BILL_VIEW_DATE: ({ plain, store, address }) => {
    if (plain.LibraryName) {
      const answered = store.requests.find(({ processId }) => processId === plain.ProcessID);
      const letters = answered?.documents[plain.LibraryName] ?? [];
      const links = letters.map(({ Token }) => ({ DownloadAbsoluteURLExternal: `${address}/documents/${Token}` }));
      return ok([{ IntegratedDocuments: links }]);
    }
    const request = store.requests.find(({ processId }) => processId === plain.billID);
    if (!request) return refuse(NOT_OK);
    const BillMonth = dayjs(request.sentAt).format('MMMM YYYY');
    return ok({
      Accountexist: true,
      AccountName: String(request.data.AccountNumber || request.number),
      BillMonth,
      File64: simplePdf(`Water bill, ${BillMonth}`).toString('base64'),
    });
  },
});
