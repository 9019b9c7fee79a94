import { View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { Card, CardWaits } from '@/ui/components/content/Card';
import { lazyPart } from '@/ui/screen/lazyScreen';
import { rem } from '@/ui/theme/stylesheet';

import type { toGroupDueChart } from './groupDues';

const BarChart = lazyPart(() => import('@/ui/charts/BarChart'), 'BarChart');

type Props = {
  /** Missing until the reply is there. */
  chart?: ReturnType<typeof toGroupDueChart>;
  onViewAll: () => void;
};

const HEIGHT = 250;

const inRials = (amount: number) => amount.toFixed(3);

export const GroupDuesCard = ({ chart, onViewAll }: Props) => (
  <Card title={Strings.grp_wise_due_amt} onViewAll={onViewAll}>
    <View style={{ minHeight: rem(HEIGHT) }}>
      {chart ? (
        <BarChart
          isStacked
          categories={chart.labels}
          series={chart.series}
          height={rem(HEIGHT)}
          formatValue={inRials}
        />
      ) : (
        <CardWaits height={rem(HEIGHT)} />
      )}
    </View>
  </Card>
);
