import type { Service } from '../requests/Service';

export const highBill: Service = {
  code: 'CMBILLDC',
  name: { EN: 'High Bill Complaint', AR: 'شكوى ارتفاع الفاتورة' },
};
