import dayjs from 'dayjs';

import { answers, ok } from '../answers';
import { erpCustomerOf } from '../erp/customers';
import { row } from '../requests/lists';
import { linksTo, processDataOf } from '../requests/saving';
import type { Service } from '../requests/Service';

const OFFERED_PRICE = 1.5;
const REJECTED = 1313;

export const vemoOrder: Service = {
  code: 'WWVEMO',
  name: { EN: 'VEMO Order Fulfilment', AR: 'طلب سماد فيمو' },
  listsNeedToken: true,
  lists: {
    'Payment Method': [
      row(1301, 'Online Payment', 'الدفع الإلكتروني'),
      row(1302, 'Bank Transfer', 'تحويل بنكي'),
      row(1303, 'Cheque', 'شيك'),
    ],
  },

  saves: (sent, { store, user, now }) => {
    // The report of a payment repeats nothing of the order.
    if (!sent.QuantityofBags) return {};
    const customer = erpCustomerOf(store, user?.profile.UserID);
    return {
      ...customer?.record,
      PayMethod: String(sent.PayMethod),
      WayNumber: customer?.shipTo.find(({ MapLocation }) => MapLocation === sent.Location)?.WayNumber ?? '',
      WorkOrderReviewDate: dayjs(now).format('YYYY-MM-DD HH:mm:ss'),
      Comments2: '',
    };
  },

  sentBack: {
    1364: ({ data }) => {
      const TotalAmount = Number(data.QuantityofBags) * OFFERED_PRICE;
      return { PricePerBag: OFFERED_PRICE, TotalAmount, TotalWithVAT: (TotalAmount * (100 + Number(data.VAT))) / 100 };
    },
    880: ({ data }) => ({ ServiceFees: Number(data.TotalWithVAT).toFixed(3) }),
  },
  feeStatuses: ['880'],

  onEdit: (request, _, call) => {
    if (processDataOf(call).CustomerApproveStatus === REJECTED) request.status = 'Review Completed';
  },

  answers: answers({
    GET_ELEMENT: ({ store, user, address }) => {
      const customer = erpCustomerOf(store, user.profile.UserID);
      return ok(customer ? { ResultData: customer.record, ResultDoc: linksTo(customer.documents, address) } : []);
    },
  }),
};

/** It takes no requests: its list names what a delivery site can be for. */
export const vemoProfile: Service = {
  code: 'USERPROFILE',
  name: { EN: 'VEMO Profile', AR: 'ملف فيمو' },
  listsNeedToken: true,
  lists: { USERPROFILE: ['VEMO', 'TE', 'Central Lab'].map((ServiceEn) => ({ ServiceEn })) },
};
