import { scaleBand, scaleLinear } from 'd3-scale';
import { stack } from 'd3-shape';
import { memo, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import Svg, { G, Line, Rect, Text as SvgText } from 'react-native-svg';

import { colorGreyLight, colorMainWhite, colorTextNormal } from '../theme/Colors';
import { createStyles, rem, variables } from '../theme/stylesheet';

export type BarSeries = {
  label: string;
  color: string;
  /** One for each category. */
  values: number[];
};

type Props = {
  categories: string[];
  series: BarSeries[];
  /** The series of a category stand on each other in place of side by side. */
  isStacked?: boolean;
  height: number;
  formatValue?: (value: number) => string;
  /** Begins with the last categories on show when there is no room for all. */
  showsEndFirst?: boolean;
};

const TOP = 10;
const LONGEST_LABEL = 16;
const SLANT = -60;

/** Bars over categories. It scrolls sideways when they need more room, and reads out the values of each category. */
export const BarChart = memo(function BarChart(props: Props) {
  const { categories, series, isStacked = false, height, formatValue = String, showsEndFirst = false } = props;
  const [width, setWidth] = useState(0);
  const scroller = useRef<ScrollView>(null);

  const fontSize = rem(9);
  const widthOf = (text: string) => text.length * fontSize * 0.56;
  const labels = categories.map((text) =>
    text.length > LONGEST_LABEL ? `${text.slice(0, LONGEST_LABEL - 1)}…` : text,
  );
  const longest = Math.max(0, ...labels.map(widthOf));

  const sums = categories.map((_, i) => series.map(({ values }) => values[i]).reduce(isStacked ? add : larger, 0));
  const y = scaleLinear()
    .domain([0, Math.max(...sums, 0) || 1])
    .nice(4);
  const ticks = y.ticks(4);
  const axisWidth = Math.max(...ticks.map((tick) => widthOf(formatValue(tick)))) + 8;

  const slot = isStacked ? rem(52) : Math.max(rem(22), series.length * rem(6) + rem(8));
  const plotWidth = Math.max(width - axisWidth, categories.length * slot);
  const x = scaleBand<number>()
    .domain(categories.map((_, i) => i))
    .range([0, plotWidth])
    .padding(isStacked ? 0.4 : 0.2);

  const isSlanted = longest > x.step() - 4;
  const bottom = height - (isSlanted ? longest * 0.87 + 14 : fontSize + 12);
  y.range([bottom, TOP]);

  const bars = isStacked ? stackedBars(series, categories.length) : groupedBars(series);
  const band = Math.min(x.bandwidth(), isStacked ? rem(44) : series.length * rem(16));
  const startOf = (i: number) => x(i)! + (x.bandwidth() - band) / 2;

  return (
    <View style={styles.row} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <View aria-hidden>
        <Svg width={axisWidth} height={height}>
          {ticks.map((tick) => (
            <SvgText key={tick} x={axisWidth - 5} y={y(tick) + fontSize / 3} textAnchor="end" {...textLook(fontSize)}>
              {formatValue(tick)}
            </SvgText>
          ))}
        </Svg>
      </View>
      {width > 0 && (
        <ScrollView
          ref={scroller}
          horizontal
          tabIndex={plotWidth > width - axisWidth ? 0 : undefined}
          onContentSizeChange={() => showsEndFirst && scroller.current?.scrollToEnd({ animated: false })}
        >
          <View aria-hidden>
            <Svg width={plotWidth} height={height}>
              {ticks.map((tick) => (
                <Line key={tick} x1={0} x2={plotWidth} y1={y(tick)} y2={y(tick)} stroke={colorGreyLight} />
              ))}
              {bars.map(({ category, x: at, width: share, from, to, color }, i) => (
                <Rect
                  key={i}
                  x={startOf(category) + at * band}
                  width={share * band}
                  y={y(to)}
                  height={y(from) - y(to)}
                  fill={color}
                  stroke={colorMainWhite}
                  strokeWidth={isStacked ? 1 : 0}
                />
              ))}
              {labels.map((text, i) => (
                <G
                  key={i}
                  x={x(i)! + x.bandwidth() / 2 + (isSlanted ? fontSize / 3 : 0)}
                  y={bottom + fontSize + (isSlanted ? 0 : 4)}
                >
                  <SvgText
                    rotation={isSlanted ? SLANT : 0}
                    textAnchor={isSlanted ? 'end' : 'middle'}
                    {...textLook(fontSize)}
                  >
                    {text}
                  </SvgText>
                </G>
              ))}
            </Svg>
          </View>
          {categories.map((category, i) => (
            <View
              key={i}
              accessible
              role="img"
              aria-label={`${category}: ${spokenValues(series, i, formatValue)}`}
              style={[styles.category, { left: i * x.step(), width: x.step() }]}
            />
          ))}
        </ScrollView>
      )}
    </View>
  );
});

const add = (a: number, b: number) => a + b;
const larger = (a: number, b: number) => Math.max(a, b);

const textLook = (fontSize: number) => ({ fontSize, fontFamily: variables.fontRegular, fill: colorTextNormal });

const spokenValues = (series: BarSeries[], category: number, formatValue: (value: number) => string) =>
  series
    .filter(({ values }) => values[category] > 0)
    .map(({ label, values }) => `${label} ${formatValue(values[category])}`.trim())
    .join(', ') || formatValue(0);

/** Its place and width are shares of the category's band. */
type Bar = { category: number; x: number; width: number; from: number; to: number; color: string };

const groupedBars = (series: BarSeries[]): Bar[] =>
  series.flatMap(({ values, color }, position) =>
    values.map((to, category) => ({
      category,
      x: position / series.length,
      width: 0.86 / series.length,
      from: 0,
      to,
      color,
    })),
  );

function stackedBars(series: BarSeries[], count: number): Bar[] {
  const layers = stack<number, number>()
    .keys(series.map((_, i) => i))
    .value((category, position) => series[position].values[category])(Array.from({ length: count }, (_, i) => i));
  return layers.flatMap((layer, position) =>
    layer
      .map(([from, to], category) => ({ category, x: 0, width: 1, from, to, color: series[position].color }))
      .filter(({ from, to }) => to > from),
  );
}

const styles = createStyles(() => ({
  // Time and amounts run from the left in both languages.
  row: { flexDirection: 'row', direction: 'ltr' },
  category: { position: 'absolute', top: 0, bottom: 0 },
}));
