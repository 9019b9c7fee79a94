import { disclaimer } from '../requests/lists';
import type { Service } from '../requests/Service';

export const reconnection: Service = {
  code: 'CMCOMRC',
  name: { EN: 'Reconnection', AR: 'إعادة التوصيل' },
  lists: disclaimer(
    'The supply is reconnected once the amounts due are settled. The meter must be within reach.',
    'تتم إعادة توصيل الخدمة بعد سداد المبالغ المستحقة، ويجب أن يكون الوصول إلى العداد ممكنا.',
  ),
};
