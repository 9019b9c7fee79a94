import { idOf } from '../billing/ledger';
import { disclaimer, row } from '../requests/lists';
import type { Service } from '../requests/Service';
import { citizensTariff } from '../seed/accounts';

const CODE = 'CMBILLDC';

const kind = (Code: number, DisplaynameEn: string, DisplaynameAr: string) => ({ Code, DisplaynameEn, DisplaynameAr });

const stillOpen = {
  EN: 'A complaint about this account is still being reviewed.',
  AR: 'توجد شكوى بخصوص هذا الحساب ما زالت قيد المراجعة.',
};

export const highBill: Service = {
  code: CODE,
  name: { EN: 'High Bill Complaint', AR: 'شكوى ارتفاع الفاتورة' },
  listsNeedToken: true,
  lists: {
    'Tariff Type': [row(301, 'Residential', 'سكني'), row(571, citizensTariff.tariffTypeName, 'سكني (للمواطنين)')],
    Highbillservicetype: [kind(1357, 'Water', 'المياه'), kind(1358, 'Wastewater', 'الصرف الصحي')],
    HighbillcomplianttypeforWater: [kind(1363, 'High Bill', 'ارتفاع الفاتورة')],
    Highbillcomplianttype: [
      kind(1364, 'Billed without a connection', 'فاتورة دون توصيلة'),
      kind(1365, 'Wrong wastewater charges', 'رسوم صرف صحي غير صحيحة'),
    ],
    ...disclaimer(
      'Bills remain due while the complaint is reviewed. What was paid too much is credited to the account.',
      'تبقى الفواتير مستحقة أثناء مراجعة الشكوى، ويضاف ما دفع بالزيادة إلى رصيد الحساب.',
    ),
  },
  savedNames: {
    HighBillProcess: 'Highbillprocess',
    Xcordinate: 'Latitude',
    Ycordinate: 'Longitude',
    Buildingnumber: 'BuildingNumber',
    Waynumber: 'WayNumber',
  },
  refuses: (account, { store }) =>
    store.requests.some(
      ({ serviceCode, status, data }) =>
        serviceCode === CODE && status !== 'Review Completed' && data.AccountNumber === idOf(account),
    )
      ? stillOpen
      : undefined,
};
