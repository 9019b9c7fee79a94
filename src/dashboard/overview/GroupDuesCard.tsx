import { Strings } from '@/app/texts/Strings';
import { BarChart } from '@/ui/charts/BarChart';
import { Card, CardWaits } from '@/ui/components/content/Card';
import { rem } from '@/ui/theme/stylesheet';

import type { toGroupDueChart } from './groupDues';

type Props = {
  /** Missing until the reply is there. */
  chart?: ReturnType<typeof toGroupDueChart>;
  onViewAll: () => void;
};

const HEIGHT = 250;

const inRials = (amount: number) => amount.toFixed(3);

export const GroupDuesCard = ({ chart, onViewAll }: Props) => (
  <Card title={Strings.grp_wise_due_amt} onViewAll={onViewAll}>
    {chart ? (
      <BarChart isStacked categories={chart.labels} series={chart.series} height={rem(HEIGHT)} formatValue={inRials} />
    ) : (
      <CardWaits height={rem(HEIGHT)} />
    )}
  </Card>
);
