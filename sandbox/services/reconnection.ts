import type { Service } from '../requests/Service';

export const reconnection: Service = {
  code: 'CMCOMRC',
  name: { EN: 'Reconnection', AR: 'إعادة التوصيل' },
};
