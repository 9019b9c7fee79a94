import { scaleLinear } from 'd3-scale';
import { useRef, useState, type ReactNode } from 'react';
import { ScrollView, View, type ScrollViewInstance } from 'react-native';
import Svg, { G, Line, Text as SvgText } from 'react-native-svg';

import { directedBox } from '@/platform/text';
import { colorGreyLight, colorTextNormal } from '@/ui/theme/Colors';
import { createStyles, rem, variables } from '@/ui/theme/stylesheet';

/** Where the categories and the values of a chart lie. */
export type Plot = {
  width: number;
  /** The width of one category. */
  step: number;
  x: (category: number) => number;
  y: (value: number) => number;
  /** The categories in and beside the window: no others need to be drawn. */
  near: number[];
  /** An edge of the window runs through a text that stood there. Half a number reads as another, so it is left out. */
  isCut: (from: number, to: number) => boolean;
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
  /** For a picture, which can't scroll: the categories that have no room go on in further rows. */
  isUnfolded?: boolean;
  onTouch?: (category: number) => void;
  draw: (plot: Plot) => ReactNode;
  /** Views that lie over the drawing. */
  overlay?: (plot: Plot) => ReactNode;
};

/** Time and amounts run from there in both languages. */
const fromTheLeft = directedBox('ltr');

const TOP = 16;
const LONGEST_LABEL = 16;
const SLANT = -60;

export const chartText = () => ({ fontSize: rem(9), fontFamily: variables.fontRegular, fill: colorTextNormal });
export const widthOf = (text: string) => text.length * chartText().fontSize * 0.56;

/** How far a slanted text of that length reaches sideways. */
const slantedWidthOf = (length: number) => length / 2 + chartText().fontSize * 0.6;

const shortened = (text: string) => (text.length > LONGEST_LABEL ? `${text.slice(0, LONGEST_LABEL - 1)}…` : text);

/** The positions of so many things, in rows of about the same length. */
function inRows(count: number, longest: number) {
  const length = Math.ceil(count / Math.ceil(count / longest));
  const all = Array.from({ length: count }, (_, i) => i);
  return all.filter((i) => i % length === 0).map((first) => all.slice(first, first + length));
}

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
    isUnfolded,
    onTouch,
    draw,
    overlay,
  } = props;
  const [outerWidth, setOuterWidth] = useState(0);
  const [offset, setOffset] = useState(showsEndFirst ? Infinity : 0);
  const scroller = useRef<ScrollViewInstance>(null);
  const text = chartText();

  const y = scaleLinear()
    .domain([0, highest || 1])
    .nice(4);
  const ticks = y.ticks(4);
  const axisWidth = Math.max(...ticks.map((tick) => widthOf(formatValue(tick)))) + 8;
  const window = outerWidth - axisWidth;
  const labels = categories.map(shortened);
  const longest = Math.max(0, ...labels.map(widthOf));
  // Where the last ones show first, the window begins with a whole one, and with its whole name.
  const least = Math.max(props.slot, window / inView, showsEndFirst ? slantedWidthOf(longest) : 0);
  const slot = showsEndFirst && !isUnfolded && window > least ? window / Math.floor(window / least) : least;

  const count = categories.length || 1;
  const isSlanted = longest > Math.max(slot, window / count) - 4;
  // Slanted names reach into each other's room. The first and the last one need some of their own.
  const inset = isSlanted ? Math.max(0, (slantedWidthOf(longest) - slot) / 2) : 0;
  const width = Math.max(window, count * slot + 2 * inset);
  const step = (width - 2 * inset) / count;
  const x = (category: number) => inset + (category + 0.5) * step;
  const bottom = height - (isSlanted ? longest * 0.87 + 14 : text.fontSize + 12);
  y.range([bottom, TOP]);

  const axis = (
    <View aria-hidden>
      <Svg width={axisWidth} height={height}>
        {ticks.map((tick) => (
          <SvgText key={tick} x={axisWidth - 5} y={y(tick) + text.fontSize / 3} textAnchor="end" {...text}>
            {formatValue(tick)}
          </SvgText>
        ))}
      </Svg>
    </View>
  );

  const renderLabel = ({ x, isCut }: Plot, i: number) => {
    const length = widthOf(labels[i]);
    const half = (isSlanted ? slantedWidthOf(length) : length) / 2;
    if (isCut(x(i) - half, x(i) + half)) return null;
    return (
      <G key={i} x={x(i) + (isSlanted ? half : 0)} y={bottom + text.fontSize + (isSlanted ? 0 : 4)}>
        <SvgText rotation={isSlanted ? SLANT : 0} textAnchor={isSlanted ? 'end' : 'middle'} {...text}>
          {labels[i]}
        </SvgText>
      </G>
    );
  };

  const renderPart = (plot: Plot, left: number, right: number) => (
    <Svg width={right - left} height={height} viewBox={`${left} 0 ${right - left} ${height}`}>
      {ticks.map((tick) => (
        <Line key={tick} x1={left} x2={right} y1={y(tick)} y2={y(tick)} stroke={colorGreyLight} />
      ))}
      {draw(plot)}
      {plot.near.map((i) => renderLabel(plot, i))}
    </Svg>
  );

  if (isUnfolded && window > 0 && width > window) {
    const rows = inRows(count, Math.max(1, Math.floor((window - 2 * inset) / step)));
    return (
      <View {...fromTheLeft}>
        {rows.map((near) => {
          const left = near[0] * step;
          return (
            <View key={left} style={styles.row}>
              {axis}
              {renderPart({ width, step, x, y, near, isCut: () => false }, left, left + window)}
            </View>
          );
        })}
      </View>
    );
  }

  const scrolled = Math.max(0, Math.min(offset, width - window));
  const page = Math.floor(scrolled / window) * window;
  const [left, right] = [Math.max(0, page - window), Math.min(width, page + 3 * window)];
  const near = categories.flatMap((_, i) => (x(i) > left - step && x(i) < right + step ? i : []));
  const edges = [scrolled, scrolled + window].filter((edge) => edge >= 1 && edge <= width - 1);
  const isCut = (from: number, to: number) => edges.some((edge) => from < edge && edge < to);
  const plot = { width, step, x, y, near, isCut };

  return (
    <View {...fromTheLeft} onLayout={({ nativeEvent }) => setOuterWidth(nativeEvent.layout.width)}>
      <View style={styles.row}>
        {axis}
        {window > 0 && (
          <ScrollView
            ref={scroller}
            horizontal
            tabIndex={width > window ? 0 : undefined}
            scrollEventThrottle={50}
            onScroll={({ nativeEvent }) => setOffset(nativeEvent.contentOffset.x)}
            onContentSizeChange={() => showsEndFirst && scroller.current?.scrollToEnd({ animated: false })}
          >
            <View aria-hidden style={{ width, paddingLeft: left }}>
              {renderPart(plot, left, right)}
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
    </View>
  );
}

const styles = createStyles(() => ({
  row: { flexDirection: 'row' },
  category: { position: 'absolute', top: 0, bottom: 0 },
}));
