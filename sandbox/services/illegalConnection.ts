import type { Service } from '../requests/Service';

export const illegalConnection: Service = {
  code: 'CMILLCON',
  name: { EN: 'Illegal Connection', AR: 'توصيلة غير قانونية' },
};
