import { sharedLists } from '../requests/lists';
import type { Service } from '../requests/Service';

export const disconnectionComplaint: Service = {
  code: 'CMCOMDC',
  name: { EN: 'Disconnection Complaint', AR: 'شكوى فصل الخدمة' },
  lists: { 'Customer class': sharedLists['Customer Class'] },
};
