import { Strings } from '@/app/texts/Strings';
import { BarChart, type Level } from '@/ui/charts/BarChart';
import { ChartLegend } from '@/ui/charts/ChartLegend';
import { CardIsEmpty, CardWaits } from '@/ui/components/content/Card';
import { SelectField } from '@/ui/components/fields/SelectField';
import { Text } from '@/ui/components/Text';
import { colorMainApp } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import type { ConsumptionChart, ConsumptionType } from './consumption';

export type PeriodProps = {
  type: ConsumptionType;
  onTypeChange: (type: ConsumptionType) => void;
  /** Missing until the reply is there; null when there is nothing to show. */
  chart?: ConsumptionChart | null;
  /** When the reply did not come. */
  onRetry?: () => void;
  showsValues?: boolean;
  isUnfolded?: boolean;
  level?: Level;
};

const HEIGHT = 250;

const types = (): { title: string; id: ConsumptionType }[] => [
  { title: Strings.monthly, id: 1 },
  { title: Strings.daily, id: 2 },
  { title: Strings.hourly, id: 3 },
];

/** The choice of month, day or hour, over the bars of what was used in each. */
export const ConsumptionByPeriod = ({ type, onTypeChange, chart, onRetry, ...bars }: PeriodProps) => (
  <>
    <SelectField
      label={Strings.select}
      hidesLabel
      items={types()}
      keyString="title"
      value={types()[type - 1].title}
      onSelect={({ id }) => onTypeChange(id)}
    />
    {chart === undefined && <CardWaits height={rem(HEIGHT)} />}
    {chart === null && <CardIsEmpty onRetry={onRetry} />}
    {chart && (
      <>
        {chart.range !== '' && <Text style={styles.range}>{chart.range}</Text>}
        <BarChart
          key={type}
          categories={chart.categories}
          series={chart.series}
          height={rem(HEIGHT)}
          showsEndFirst
          {...bars}
        />
        <ChartLegend entries={chart.series} />
      </>
    )}
  </>
);

const styles = createStyles(({ fontRegular }) => ({
  range: {
    alignSelf: 'center',
    paddingHorizontal: rem(10),
    paddingVertical: rem(4),
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colorMainApp,
    borderRadius: rem(5),
    fontSize: rem(12),
    color: colorMainApp,
    fontFamily: fontRegular,
  },
}));
