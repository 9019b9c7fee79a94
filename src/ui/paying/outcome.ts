import { Form } from '../../app/Form';
import type { PaymentDetails } from '../../app/replies/payments';
import { settleIfOverdue } from '../../app/unsettledPayments';
import { UserManager } from '../../app/UserManager';
import type { AnyScreen } from '../Screen';

export type PaymentOutcome = 'paid' | 'failed' | 'cancelled';

export function outcomeOf({ PaymentStatus }: PaymentDetails): PaymentOutcome {
  if (PaymentStatus === 'Success' || PaymentStatus === 'success') return 'paid';
  return /^\s*fail/i.test(String(PaymentStatus)) ? 'failed' : 'cancelled';
}

/** What became of a payment, or nothing when the screen has told why that isn't known. */
export async function askForPaymentDetails(screen: AnyScreen, trackingId: string, whenUnknown?: string) {
  let details: PaymentDetails | undefined;
  const unknown = () => screen._showErrorDialog(false, whenUnknown);
  const result = await screen.callServer({
    operation: 'GET_TRANSACTION_STATUS',
    form: new Form().text('TrackingId', trackingId).text('LangCode', UserManager.languageCode),
    failures: 'sessionless',
    refused: unknown,
    failed: unknown,
    onSuccess: (data) => {
      if (data && typeof data === 'object') details = data;
      else unknown();
    },
  });
  if (!details && (result === 'ok' || result === 'refused')) await settleIfOverdue(trackingId);
  return details;
}
