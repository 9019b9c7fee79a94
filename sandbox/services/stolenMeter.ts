import { row } from '../requests/lists';
import type { Service } from '../requests/Service';

export const stolenMeter: Service = {
  code: 'CMSMM',
  name: { EN: 'Stolen or Missing Meter', AR: 'عداد مسروق أو مفقود' },
  lists: { 'Reason type': [row(1301, 'Stolen', 'مسروق'), row(1302, 'Missing', 'مفقود')] },
};
