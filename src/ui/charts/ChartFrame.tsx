import { scaleLinear } from 'd3-scale';
import { useRef, useState, type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import Svg, { G, Line, Text as SvgText } from 'react-native-svg';

import { colorGreyLight, colorTextNormal } from '../theme/Colors';
import { createStyles, rem, variables } from '../theme/stylesheet';

/** Where the categories and the values of a chart lie. */
export type Plot = {
  width: number;
  /** The width of one category. */
  step: number;
  x: (category: number) => number;
  y: (value: number) => number;
  /** The categories in and beside the window: no others need to be drawn. */
  near: number[];
};

type Props = {
  categories: string[];
  height: number;
  /** The largest value. */
  highest: number;
  /** The least width of a category. */
  slot: number;
  /** No more categories than these are on show at a time. */
  inView?: number;
  formatValue: (value: number) => string;
  /** What a screen reader hears after the name of a category. */
  spoken: (category: number) => string;
  /** Begins with the last categories on show when there is no room for all. */
  showsEndFirst?: boolean;
  onTouch?: (category: number) => void;
  draw: (plot: Plot) => ReactNode;
  /** Views that lie over the drawing. */
  overlay?: (plot: Plot) => ReactNode;
};

const TOP = 16;
const LONGEST_LABEL = 16;
const SLANT = -60;

export const chartText = () => ({ fontSize: rem(9), fontFamily: variables.fontRegular, fill: colorTextNormal });
export const widthOf = (text: string) => text.length * chartText().fontSize * 0.56;

const shortened = (text: string) => (text.length > LONGEST_LABEL ? `${text.slice(0, LONGEST_LABEL - 1)}…` : text);

/** The axes and the grid of a chart. It scrolls sideways when the categories need more room, and reads each one out. */
export function ChartFrame(props: Props) {
  const {
    categories,
    height,
    highest,
    inView = Infinity,
    formatValue,
    spoken,
    showsEndFirst = false,
    onTouch,
    draw,
    overlay,
  } = props;
  const [outerWidth, setOuterWidth] = useState(0);
  /** How many windows lie before the one on show. */
  const [page, setPage] = useState(showsEndFirst ? Infinity : 0);
  const scroller = useRef<ScrollView>(null);
  const text = chartText();

  const y = scaleLinear()
    .domain([0, highest || 1])
    .nice(4);
  const ticks = y.ticks(4);
  const axisWidth = Math.max(...ticks.map((tick) => widthOf(formatValue(tick)))) + 8;
  const window = outerWidth - axisWidth;
  const slot = Math.max(props.slot, window / inView);

  const labels = categories.map(shortened);
  const longest = Math.max(0, ...labels.map(widthOf));
  const count = categories.length || 1;
  const isSlanted = longest > Math.max(slot, window / count) - 4;
  // A slanted label reaches back beyond its category.
  const inset = isSlanted ? Math.max(0, (longest - slot) / 2) : 0;
  const width = Math.max(window, inset + count * slot);
  const step = (width - inset) / count;
  const x = (category: number) => inset + (category + 0.5) * step;
  const bottom = height - (isSlanted ? longest * 0.87 + 14 : text.fontSize + 12);
  y.range([bottom, TOP]);

  const scrolled = Math.min(page * window, width - window);
  const [left, right] = [Math.max(0, scrolled - window), Math.min(width, scrolled + 3 * window)];
  const near = categories.flatMap((_, i) => (x(i) > left - step && x(i) < right + step ? i : []));
  const plot = { width, step, x, y, near };

  return (
    <View style={styles.row} onLayout={({ nativeEvent }) => setOuterWidth(nativeEvent.layout.width)}>
      <View aria-hidden>
        <Svg width={axisWidth} height={height}>
          {ticks.map((tick) => (
            <SvgText key={tick} x={axisWidth - 5} y={y(tick) + text.fontSize / 3} textAnchor="end" {...text}>
              {formatValue(tick)}
            </SvgText>
          ))}
        </Svg>
      </View>
      {window > 0 && (
        <ScrollView
          ref={scroller}
          horizontal
          tabIndex={width > window ? 0 : undefined}
          scrollEventThrottle={50}
          onScroll={({ nativeEvent }) => setPage(Math.floor(nativeEvent.contentOffset.x / window))}
          onContentSizeChange={() => showsEndFirst && scroller.current?.scrollToEnd({ animated: false })}
        >
          <View aria-hidden style={{ width, paddingLeft: left }}>
            <Svg width={right - left} height={height} viewBox={`${left} 0 ${right - left} ${height}`}>
              {ticks.map((tick) => (
                <Line key={tick} x1={left} x2={right} y1={y(tick)} y2={y(tick)} stroke={colorGreyLight} />
              ))}
              {draw(plot)}
              {near.map((i) => (
                <G
                  key={i}
                  x={x(i) + (isSlanted ? text.fontSize / 3 : 0)}
                  y={bottom + text.fontSize + (isSlanted ? 0 : 4)}
                >
                  <SvgText rotation={isSlanted ? SLANT : 0} textAnchor={isSlanted ? 'end' : 'middle'} {...text}>
                    {labels[i]}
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
              aria-label={`${category}: ${spoken(i)}`}
              onStartShouldSetResponder={onTouch && (() => true)}
              onResponderRelease={onTouch && (() => onTouch(i))}
              style={[styles.category, { left: x(i) - step / 2, width: step }]}
            />
          ))}
          {overlay?.(plot)}
        </ScrollView>
      )}
    </View>
  );
}

const styles = createStyles(() => ({
  // Time and amounts run from the left in both languages.
  row: { flexDirection: 'row', direction: 'ltr' },
  category: { position: 'absolute', top: 0, bottom: 0 },
}));
