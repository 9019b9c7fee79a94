import type { BookingReceiptItem } from '@/bookings/common/items';

import { BookingReceipt, type ReceiptRow } from './BookingReceipt';

export class AppointmentBookingStatusScreen extends BookingReceipt {
  readonly numberLabel = 'your_appoint_number_is';

  rowsOf(item: BookingReceiptItem): ReceiptRow[] {
    return [
      ['account_number', item.accountNumber],
      ['type_of_visit', item.typeOfVisit],
      ['governorate', item.governorate],
      ['wilayath', item.wilayat],
      ['branch_name', item.branchName],
      ['date', item.date],
      ['booking_time', item.time],
    ];
  }
}
