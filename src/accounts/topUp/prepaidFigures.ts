import { isAmount } from '@/app/helpers/CommonUtils';
import { isSet } from '@/app/helpers/JsonHelpers';
import type { PrepaidCharges } from '@/app/replies/payments';

/** No top-up is sold without them. A reply that lacks them is a look-up that failed. */
export const hasCharges = (charges?: PrepaidCharges) =>
  !!charges &&
  isSet(charges.isSuccess ?? true) &&
  (isAmount(charges.totalOutstandingAmt) || isAmount(charges.wasteWaterDeductionAmount)) &&
  (!isSet(charges.installmentActiveFlag) || isAmount(charges.installmentOutstanding));

/** Only while a debt is paid in instalments. */
export const instalmentOf = (charges?: PrepaidCharges) =>
  charges && isSet(charges.installmentActiveFlag) ? charges.installmentOutstanding : undefined;
