import type { PaymentScreenTag } from '@/app/openers/payments';

/** What the screen of a fee shows and asks, beside the amount. */
type FeeKind = {
  /** A transfer in place of a card, where the task allows it too. */
  takesTransfers?: boolean;
  showsAccount?: boolean;
  /** Hidden, the profile's e-mail address and number are sent. */
  contact?: 'checked' | 'shown';
  /** A down payment may be paid in place of the whole. */
  hasInstalments?: boolean;
};

export const feeKinds: Record<PaymentScreenTag, FeeKind> = {
  '': { takesTransfers: true, showsAccount: true, contact: 'checked' },
  NCS_NCM: { showsAccount: true, contact: 'checked' },
  NOC_WASTE_WATER: {},
  NOC_WASTE_WATER_DIRECT: {},
  CENTRAL_LAB_INDIVIDUAL: {},
  CENTRAL_LAB_COR: {},
  MeterReplacementInstalment: { contact: 'shown', hasInstalments: true },
};
