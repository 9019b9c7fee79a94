import { accountsNumbered } from '../billing/ledger';
import { disclaimer, sharedLists } from '../requests/lists';
import type { Service } from '../requests/Service';

export const changeOwnership: Service = {
  code: 'KUCHGOWN',
  name: { EN: 'Change of Ownership', AR: 'تغيير الملكية' },
  lists: {
    'Customer Type': sharedLists['Customer Class'],
    ...disclaimer(
      'The new owner is billed for all water used after the meter reading given here.',
      'يتحمل المالك الجديد قيمة المياه المستهلكة بعد قراءة العداد الواردة في هذا الطلب.',
    ),
  },
  savedNames: { gsmnumber: 'GSMNumber', nationalid: 'NationalID', crnumber: 'CRNumber', emailid: 'EmailID' },

  /** With the fee the account changes hands. */
  onPaid({ data }, store) {
    const [account] = accountsNumbered(store, String(data.AccountNumber));
    Object.assign(account.record, {
      personName: data.NewCustomerName,
      personNameArabic: data.NewCustomerNameArabic,
      emailId: data.newemailid,
      gsmNumber: String(data.Newgsmnumber).slice(-8),
      civilId: data.Newnationalid,
      crNumber: data.Newcrnumber,
      customerClass: String(data.CustomerClass),
    });
  },
};
