import type { PaymentRow } from '../../app/replies/dashboard';
import { Strings } from '../../app/Strings';
import { Card, CardIsEmpty, CardWaits } from '../../ui/components/content/Card';
import { PaymentTile } from '../../ui/paying/PaymentTile';
import { rem } from '../../ui/theme/stylesheet';

type Props = {
  /** Missing until the reply is there. */
  payments?: PaymentRow[];
  onViewAll: () => void;
};

/** The last payments of the chosen accounts. */
export const PaymentsCard = ({ payments, onViewAll }: Props) => (
  <Card title={Strings.payments} onViewAll={onViewAll}>
    {!payments && <CardWaits height={rem(80)} />}
    {payments?.length === 0 && <CardIsEmpty />}
    {payments?.map((payment, i) => (
      <PaymentTile key={i} {...payment} />
    ))}
  </Card>
);
