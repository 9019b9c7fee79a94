import dayjs from 'dayjs';

import { ok } from '../answers';
import { accountsNumbered, inBaisa, inRials } from '../billing/ledger';
import { monthRows } from '../requests/lists';
import type { Service } from '../requests/Service';

export const paymentPlan: Service = {
  code: 'CMPAYPLN',
  name: { EN: 'Payment Plan Request', AR: 'طلب خطة دفع' },
  lists: { ' Instalment Month': monthRows },

  // However a plan comes back, all that the customer can do is to pay its initial settlement.
  feeStatuses: ['100', '330'],
  fee: ({ data }) => Number(data.InitialSettlementAmount),
  onPaid({ data, processId }, store, rials, now) {
    const [account] = accountsNumbered(store, String(data.AccountNumber));
    account.payments.push({ id: `S${processId}`, paidAt: now, baisa: inBaisa(rials) });
  },

  answers: {
    /** Equal instalments from the next month on. The last one takes what the others leave over. */
    GET_PAYMENT_PLAN_DETAILS({ fields, now }) {
      const [total, months] = [inBaisa(fields.InstalmentAmount), Number(fields.NumberofMonth)];
      const each = Math.round(total / months / 10) * 10;
      return ok(
        Array.from({ length: months }, (_, i) => ({
          Sno: i + 1,
          Month: dayjs(now)
            .add(i + 1, 'month')
            .format('MMMM YYYY'),
          Amount: inRials(i < months - 1 ? each : total - each * i),
        })),
      );
    },
  },
};
