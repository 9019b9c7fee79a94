import { Fragment, memo } from 'react';
import { Line, Rect, Text as SvgText } from 'react-native-svg';

import { colorMainWhite } from '@/ui/theme/Colors';
import { rem } from '@/ui/theme/stylesheet';

import { ChartFrame, chartText, widthOf, type Plot } from './ChartFrame';

export type BarSeries = {
  label: string;
  color: string;
  /** One for each category. */
  values: number[];
  /** Where bars side by side each have a colour of their own. */
  colors?: string[];
};

/** A dashed line across the bars. */
export type Level = { value: number; color: string };

type Props = {
  categories: string[];
  series: BarSeries[];
  /** The series of a category stand on each other in place of side by side. */
  isStacked?: boolean;
  height: number;
  formatValue?: (value: number) => string;
  showsEndFirst?: boolean;
  isUnfolded?: boolean;
  inView?: number;
  /** Over each bar. */
  showsValues?: boolean;
  level?: Level;
};

const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);

/** Bars over categories. */
export const BarChart = memo(function BarChart(props: Props) {
  const { series, isStacked = false, formatValue = String, showsValues, level, ...frame } = props;
  const valuesAt = (category: number) => series.map(({ values }) => values[category]);
  const tops = frame.categories.map((_, i) => (isStacked ? sum(valuesAt(i)) : Math.max(...valuesAt(i))));
  const widestValue = showsValues
    ? Math.max(0, ...series.flatMap(({ values }) => values.map(formatValue).map(widthOf)))
    : 0;

  const spoken = (category: number) =>
    series
      .filter(({ values }) => values[category])
      .map(({ label, values }) => `${label} ${formatValue(values[category])}`.trim())
      .join(', ') || formatValue(0);

  const stackedBars = ({ x, y, step }: Plot, category: number) => {
    const width = Math.min(step * 0.6, rem(44));
    return valuesAt(category).map((value, position, values) => {
      const from = sum(values.slice(0, position));
      const place = { x: x(category) - width / 2, width, y: y(from + value), height: y(from) - y(from + value) };
      return value > 0 && <Rect key={position} {...place} fill={series[position].color} stroke={colorMainWhite} />;
    });
  };

  const groupedBars = ({ x, y, step, isCut }: Plot, category: number) => {
    const room = Math.max(Math.min((step * 0.8) / series.length, rem(16)), widestValue);
    const width = Math.min(room, rem(20)) * 0.86;
    return valuesAt(category).map((value, position) => {
      const middle = x(category) + (position - (series.length - 1) / 2) * room;
      const top = y(Math.max(0, value));
      const half = widthOf(formatValue(value)) / 2;
      const { color, colors } = series[position];
      return (
        <Fragment key={position}>
          <Rect x={middle - width / 2} width={width} y={top} height={y(0) - top} fill={colors?.[category] ?? color} />
          {showsValues && !isCut(middle - half, middle + half) && (
            <SvgText x={middle} y={top - 4} textAnchor="middle" {...chartText()}>
              {formatValue(value)}
            </SvgText>
          )}
        </Fragment>
      );
    });
  };

  return (
    <ChartFrame
      {...frame}
      highest={Math.max(0, level?.value ?? 0, ...tops)}
      slot={isStacked ? rem(52) : Math.max(rem(22), series.length * Math.max(rem(6), widestValue) + rem(8))}
      formatValue={formatValue}
      spoken={spoken}
      draw={(plot) => (
        <>
          {plot.near.map((category) => (
            <Fragment key={category}>{(isStacked ? stackedBars : groupedBars)(plot, category)}</Fragment>
          ))}
          {level && (
            <Line
              x1={0}
              x2={plot.width}
              y1={plot.y(level.value)}
              y2={plot.y(level.value)}
              stroke={level.color}
              strokeWidth={2}
              strokeDasharray="1 3"
            />
          )}
        </>
      )}
    />
  );
});
