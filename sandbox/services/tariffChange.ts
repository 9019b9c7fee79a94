import type { Service } from '../requests/Service';

export const tariffChange: Service = {
  code: 'KUTRFCHG',
  name: { EN: 'Change of Tariff', AR: 'تغيير التعرفة' },
};
