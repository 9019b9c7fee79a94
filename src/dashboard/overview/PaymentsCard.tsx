import type { PaymentRow } from '@/app/replies/dashboard';
import { Strings } from '@/app/texts/Strings';
import { PaymentTile } from '@/shared/paying/PaymentTile';
import { Card, CardIsEmpty, CardWaits } from '@/ui/components/content/Card';
import { rem } from '@/ui/theme/stylesheet';

type Props = {
  /** Missing until the reply is there; null when it did not come. */
  payments?: PaymentRow[] | null;
  /** When it did not come. */
  onRetry?: () => void;
  onViewAll: () => void;
};

/** The last payments of the chosen accounts. */
export const PaymentsCard = ({ payments, onRetry, onViewAll }: Props) => (
  <Card title={Strings.payments} onViewAll={onViewAll}>
    {payments === undefined && <CardWaits height={rem(80)} />}
    {payments !== undefined && !payments?.length && <CardIsEmpty onRetry={onRetry} />}
    {payments?.map((payment, i) => (
      <PaymentTile key={i} {...payment} />
    ))}
  </Card>
);
