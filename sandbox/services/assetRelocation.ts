import { randomUUID } from 'node:crypto';

import { ok } from '../answers';
import { simplePdf } from '../pdf';
import { closeTask } from '../requests/lifeCycle';
import { row } from '../requests/lists';
import type { Service } from '../requests/Service';
import { sewerContractors } from '../seed/contractors';

const REJECTED = 1;

export const assetRelocation: Service = {
  code: 'WWAR',
  name: { EN: 'Sewage Asset Relocation', AR: 'نقل أصول الصرف الصحي' },
  listsNeedToken: true,
  lists: {
    'Asset Relocation Reason': [
      row(861, 'New Construction', 'بناء جديد'),
      row(862, 'Blocks an Entrance', 'يعيق مدخلاً'),
    ],
    'Where is the asset located?': [
      row(871, 'Inside the plot', 'داخل القطعة'),
      row(872, 'Outside the plot', 'خارج القطعة'),
    ],
    'Property Type': [row(1, 'Residential', 'سكني'), row(2, 'Commercial', 'تجاري')],
    'Building Type': [row(11, 'Villa', 'فيلا'), row(12, 'Block of Flats', 'بناية سكنية')],
  },
  saves: ({ AccountSearchID, AccountNumberSearch }, { store }) => ({
    AccountNumber:
      store.accounts.find(({ OldAccountNo }) => OldAccountNo === (AccountSearchID ?? AccountNumberSearch))
        ?.NewAccountNo ?? '',
  }),

  // 879 asks for a correction and any other status for the payment decision. With 880 comes the quotation.
  sentBack: {
    880: ({ number, documents }) => {
      const content = simplePdf(`Quotation for ${number}: OMR 450.000`);
      documents.OnlinerequestAttachment = [
        { Name: 'Quotation.pdf', Token: randomUUID(), type: 'application/pdf', content },
      ];
      return {};
    },
  },
  onEdit: (request) => request.data.DoyouAcceptThePayment === REJECTED && closeTask(request, 'Review Completed'),

  answers: {
    AR_GET_CONTRACTOR_LIST: () =>
      ok(
        sewerContractors.map(({ id, name, phone, email }) => ({
          ContractorId: id,
          Contractor: name,
          PhoneNumber: phone,
          ContactEmailID: email,
        })),
      ),
  },
};
