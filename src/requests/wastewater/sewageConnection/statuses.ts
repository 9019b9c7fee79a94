import { statusTable } from '@/requests/common/statusTable';

/** The landmark and the plot's serial number can always be changed. */
export const allows = statusTable({
  new: ['serviceType', 'reason', 'contact', 'property', 'sitePlan', 'coordinates', 'discharge', 'documents'],
  none: ['payment'],
  330: ['payment'],
  937: ['contractor', 'reason', 'sitePlan'],
  821: ['workCompletion', 'reason', 'sitePlan'],
  other: ['comments', 'reason', 'contact', 'sitePlan', 'coordinates', 'discharge', 'documents'],
});
