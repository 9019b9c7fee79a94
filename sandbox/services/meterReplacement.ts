import type { Service } from '../requests/Service';

export const meterReplacement: Service = {
  code: 'CMMTRREP',
  name: { EN: 'Meter Replacement', AR: 'استبدال العداد' },
};
