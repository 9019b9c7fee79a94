import { View } from 'react-native';

import type { RequestCounts } from '@/app/replies/dashboard';
import { byLanguage } from '@/app/texts/byLanguage';
import { Strings } from '@/app/texts/Strings';
import { ChartLegend } from '@/ui/charts/ChartLegend';
import { PieChart } from '@/ui/charts/PieChart';
import { Card, CardIsEmpty, CardWaits } from '@/ui/components/content/Card';
import { SelectField } from '@/ui/components/fields/SelectField';
import { colorMainApp, myRequestGrey, redThemeColor } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

export type RequestPeriod = 1 | 2 | 3;

type Props = {
  period: RequestPeriod;
  onPeriodChange: (period: RequestPeriod) => void;
  /** Missing until the reply is there; null when it did not come. */
  counts?: RequestCounts | null;
  /** When it did not come. */
  onRetry?: () => void;
  onViewAll: () => void;
};

const SIZE = 170;

const periods = (): { title: string; id: RequestPeriod }[] => [
  { title: Strings.all_time, id: 1 },
  { title: Strings.this_month, id: 2 },
  { title: Strings.this_week, id: 3 },
];

/** How far the customer's requests have come. */
export const MyRequestCard = ({ period, onPeriodChange, counts, onRetry, onViewAll }: Props) => (
  <Card title={Strings.my_requests} onViewAll={onViewAll}>
    <View style={styles.period}>
      <SelectField
        label={Strings.request_type}
        hidesLabel
        items={periods()}
        keyString="title"
        value={periods()[period - 1].title}
        onSelect={({ id }) => onPeriodChange(id)}
      />
    </View>
    {counts === undefined && <CardWaits height={rem(SIZE)} />}
    {counts && Number(counts.TotalCount) !== 0 ? (
      <Pie {...counts} />
    ) : (
      counts !== undefined && <CardIsEmpty text={Strings.zero_request_found} onRetry={onRetry} />
    )}
  </Card>
);

function Pie({ Completed, Pending, Cancelled }: RequestCounts) {
  const slices = [
    { label: Strings.completed, color: colorMainApp, value: Number(Completed) },
    { label: Strings.pending, color: redThemeColor, value: Number(Pending) },
    { label: Strings.cancelled, color: myRequestGrey, value: Number(Cancelled) },
  ];
  const withCount = ({ label, color, value }: (typeof slices)[number]) => ({ label: `${label}: ${value}`, color });
  return (
    <View style={styles.pie}>
      <PieChart slices={slices} size={rem(SIZE)} />
      <ChartLegend entries={byLanguage(slices, slices.map(withCount))} style={styles.legend} />
    </View>
  );
}

const styles = createStyles(() => ({
  period: { alignSelf: 'flex-end', width: rem(150) },
  pie: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: rem(16), paddingVertical: rem(8) },
  legend: { flexDirection: 'column', flexShrink: 1 },
}));
