import { disclaimer } from '../requests/lists';
import type { Service } from '../requests/Service';

export const permanentDisconnection: Service = {
  code: 'CMPERDIS',
  name: { EN: 'Permanent Water Disconnection', AR: 'القطع الدائم للمياه' },
  lists: disclaimer(
    'The supply will be disconnected for good and the meter removed. All amounts due must be settled first.',
    'سيتم فصل الخدمة نهائيا وإزالة العداد. يجب سداد جميع المبالغ المستحقة أولا.',
  ),
};
