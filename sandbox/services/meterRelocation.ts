import type { Service } from '../requests/Service';

export const meterRelocation: Service = {
  code: 'CMSPR',
  name: { EN: 'Meter Relocation', AR: 'نقل العداد' },
};
