import { row, sharedLists } from '../requests/lists';
import type { Service } from '../requests/Service';

export const contractorWork: Service = {
  code: 'CMCACWRK',
  name: { EN: 'Contractor Workmanship', AR: 'جودة أعمال المقاول' },
  lists: {
    'Customer class': sharedLists['Customer Class'],
    'Complaint Category': [row('1101', 'Excavation', 'أعمال الحفر'), row('1102', 'Installation', 'أعمال التركيب')],
    // The sub-types of each category stand under its code.
    1101: [
      row('1111', 'Trench left open', 'حفرة تركت مفتوحة'),
      row('1112', 'Paving not restored', 'لم تتم إعادة الرصف'),
    ],
    1102: [row('1121', 'Leaking joint', 'تسرب من الوصلة'), row('1122', 'Meter badly placed', 'موضع العداد غير مناسب')],
  },
  // Each category has a column of its own for the sub-type.
  saves: ({ ComplaintCategory, ComplaintSubType }) => ({
    ComplaintSubType: ComplaintCategory === '1101' ? ComplaintSubType : '0',
    ComplaintSubType1: ComplaintCategory === '1102' ? ComplaintSubType : '0',
    ComplaintSubType2: '0',
  }),
};
