import { memo, useState } from 'react';

import { Strings } from '@/app/texts/Strings';
import { LineChart } from '@/ui/charts/LineChart';
import { Card, CardIsEmpty, CardWaits } from '@/ui/components/content/Card';
import { rem } from '@/ui/theme/stylesheet';

import { monthsOfYear, type ConsumptionSeries } from './figures';
import { MonthBox, PeriodBoxes, YearBox } from './PeriodBoxes';

export type YearProps = {
  year: number;
  onYearChange: (year: number) => void;
  /** The months of that year. Missing while they are on their way; null when they did not come. */
  months?: ConsumptionSeries | null;
  /** When they did not come. */
  onRetry?: () => void;
};

type Props = YearProps & {
  /** Of the months. */
  shownYear: number;
  onError: (message: string) => void;
};

const HEIGHT = 250;

const describe = (value: number) => `${Strings.consumption}: ${value}`;

/** A range of months of one year as a curve. */
export const YearlyMonthAnalysis = memo(function YearlyMonthAnalysis(props: Props) {
  const { year, onYearChange, months, onRetry, shownYear, onError } = props;
  const [[from, to], setRange] = useState([0, new Date().getMonth()]);
  const choose = (first: number, last: number) =>
    first > last ? onError(Strings.invalid_month_range) : setRange([first, last]);
  return (
    <Card title={Strings.yearly_month_analysis}>
      <PeriodBoxes>
        <MonthBox label={Strings.from_text} value={from} onChange={(month) => choose(month, to)} />
        <MonthBox label={Strings.to_text} value={to} onChange={(month) => choose(from, month)} />
        <YearBox label={Strings.year} value={year} onChange={onYearChange} />
      </PeriodBoxes>
      {months === undefined && <CardWaits height={rem(HEIGHT)} />}
      {months !== undefined && !months?.length && <CardIsEmpty onRetry={onRetry} />}
      {!!months?.length && (
        <LineChart {...monthsOfYear(months, shownYear, from, to)} height={rem(HEIGHT)} describe={describe} />
      )}
    </Card>
  );
});
