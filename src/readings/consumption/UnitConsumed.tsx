import { memo } from 'react';

import { fillIn, Strings } from '@/app/texts/Strings';
import { toConsumptionChart } from '@/shared/consumption/consumption';
import { ConsumptionByPeriod, type PeriodProps } from '@/shared/consumption/ConsumptionByPeriod';
import { Card } from '@/ui/components/content/Card';
import { Text } from '@/ui/components/Text';
import { colorErrorRed, colorMainApp, dotColorGraph } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';

import { averageOf, type ConsumptionSeries } from './figures';

type Props = Pick<PeriodProps, 'type' | 'onTypeChange' | 'onRetry' | 'isUnfolded'> & {
  series?: ConsumptionSeries | null;
};

const colors = [dotColorGraph, colorMainApp];

function chartOf(series: ConsumptionSeries, type: Props['type']) {
  const chart = toConsumptionChart(series, type);
  if (!chart.categories.length) return null;
  return { ...chart, series: chart.series.map((meter, i) => ({ ...meter, color: colors[i % colors.length] })) };
}

/** The bars of each month, day or hour. Those of the months have their average across them. */
export const UnitConsumed = memo(function UnitConsumed({ series, ...period }: Props) {
  const chart = series && chartOf(series, period.type);
  const level = series && chart && period.type === 1 ? { value: averageOf(series), color: '#FF0000' } : undefined;
  return (
    <Card title={Strings.unit_consumed}>
      <ConsumptionByPeriod {...period} chart={chart} level={level} showsValues />
      {level && (
        <Text style={[CommonStyles.semiBoldText, { color: colorErrorRed }]}>
          {fillIn(Strings.average_line, { amount: level.value })}
        </Text>
      )}
    </Card>
  );
});
