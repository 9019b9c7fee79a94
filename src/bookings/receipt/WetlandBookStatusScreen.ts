import { localDate, SHOWN_DATE } from '@/bookings/common/dates';
import type { BookingReceiptItem } from '@/bookings/common/items';

import { BookingReceipt, type ReceiptRow } from './BookingReceipt';

export class WetlandBookStatusScreen extends BookingReceipt {
  readonly numberLabel = 'booking_id';

  rowsOf(item: BookingReceiptItem): ReceiptRow[] {
    return [
      ['visit_reason', item.VisitReason],
      ['no_of_visitores', item.NoOfVisitors],
      ['booking_visitor_name', item.OrgName],
      ['date', localDate(item.date, SHOWN_DATE, SHOWN_DATE)],
      ['booking_time', item.time],
    ];
  }
}
