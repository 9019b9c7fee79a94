import { disclaimer, monthRows, row } from '../requests/lists';
import type { Service } from '../requests/Service';

export const vacantPremise: Service = {
  code: 'KUVACPREMISE',
  name: { EN: 'Vacant Premise', AR: 'عقار شاغر' },
  lists: {
    'Service Type SimpleSelection': [
      row(309, 'Vacant Premise', 'عقار شاغر'),
      row(310, 'Temporary Disconnection', 'فصل مؤقت'),
      row(755, 'Move Out', 'إخلاء'),
    ],
    'Length Of Vacency': monthRows,
    ...disclaimer(
      'Water that the meter counts while the premise stands empty is billed as usual.',
      'تحتسب المياه التي يسجلها العداد أثناء شغور العقار في الفاتورة كالمعتاد.',
    ),
  },
  savedNames: { Lengthofvacency: 'LengthOfVacency' },
};
