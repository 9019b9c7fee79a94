import { disclaimer, row } from '../requests/lists';
import type { Service } from '../requests/Service';

export const vehicleComplaint: Service = {
  code: 'CMVHCMPL',
  name: { EN: 'Vehicle Complaint', AR: 'شكوى مركبة' },
  forGuests: true,
  lists: {
    TypeOfViolation: [
      row(1301, 'Reckless driving', 'قيادة متهورة'),
      row(1302, 'Wrong parking', 'وقوف خاطئ'),
      row(1303, 'Tanker spilling its load', 'تسرب حمولة الصهريج'),
    ],
    ...disclaimer(
      'Please take no photos and send no complaint while you drive.',
      'يرجى عدم التقاط الصور أو إرسال الشكوى أثناء القيادة.',
    ),
  },
};
