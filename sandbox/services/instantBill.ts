import type { Service } from '../requests/Service';

export const instantBill: Service = {
  code: 'IBillRequest',
  name: { EN: 'Instant Bill', AR: 'فاتورة فورية' },
};
