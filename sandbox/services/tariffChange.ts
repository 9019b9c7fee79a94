import { answers, ok } from '../answers';
import { accountsNumbered, idOf } from '../billing/ledger';
import { disclaimer, row, sharedLists } from '../requests/lists';
import type { Service } from '../requests/Service';
import { citizensTariff } from '../seed/accounts';

const residential = row(301, 'Residential', 'سكني');

export const tariffChange: Service = {
  code: 'KUTRFCHG',
  name: { EN: 'Change of Tariff', AR: 'تغيير التعرفة' },
  lists: {
    'New Tariff': [
      residential,
      row(571, citizensTariff.tariffTypeName, 'سكني (للمواطنين)'),
      row(296, 'Residential (Non-Citizens)', 'سكني (لغير المواطنين)'),
      row(297, 'Non-Residential', 'غير سكني'),
    ],
    'New Tariff1': [
      residential,
      row(605, 'Commercial and Government', 'تجاري وحكومي'),
      row(606, 'Staff Housing', 'سكن الموظفين'),
    ],
    'Customer Class': [...sharedLists['Customer Class'], row(284, 'Government', 'حكومي')],
    // The last one holds.
    Disclimer: [
      ...sharedLists.Disclimer,
      ...disclaimer(
        'The new tariff applies from the first bill after the request is approved.',
        'تطبق التعرفة الجديدة ابتداء من أول فاتورة بعد الموافقة على الطلب.',
      ).Disclimer,
    ],
  },
  savedNames: { CurrentMeterReading: 'CurrentMeterReading', CurrentMeterReadingDate: 'CurrentMeterReadingDate' },
  // The current tariff is sent as a code, and comes back by its name.
  saves: ({ AccountNumber }, { store }) => {
    const [account] = accountsNumbered(store, String(AccountNumber));
    return account ? { CurrentTariff: account.record.tariffTypeName } : {};
  },
  fee: 5,
  answers: answers({
    CHANGE_TARIFF_ACCOUNT_CHECK: ({ fields, store }) => {
      const held = store.accounts.filter(
        ({ record }) => record.civilId === fields.omanid && record.tariffType === citizensTariff.tariffType,
      );
      return ok([...new Set(held.map(idOf))].map((accountId) => ({ accountId })));
    },
  }),
};
