import { statusTable } from '@/requests/common/statusTable';

/** The place on the map can always be changed. */
export const allows = statusTable({
  new: ['reason', 'contact', 'property', 'documents'],
  879: ['reason', 'contact', 'property', 'documents'],
  other: ['paymentDecision'],
});
