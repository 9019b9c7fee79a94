import { forGuestsToo } from '../answers';
import { takeRequest } from '../requests/lifeCycle';
import { row } from '../requests/lists';
import type { Service } from '../requests/Service';

export const waterQuality: Service = {
  code: 'WLWTRQLT',
  name: { EN: 'Water Quality', AR: 'جودة المياه' },
  forGuests: true,
  lists: {
    'Type of Complaints': [
      row('1501', 'Colour', 'تغير اللون'),
      row('1502', 'Taste or smell', 'تغير الطعم أو الرائحة'),
      row('1503', 'Sediment', 'رواسب'),
    ],
  },
  answers: { SUBMIT_REPORT_WATER_QUALITY: forGuestsToo((call) => takeRequest(waterQuality, call)) },
};
