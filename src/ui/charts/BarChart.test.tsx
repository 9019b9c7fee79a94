import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, View } from 'react-native';
import Svg, { G, Rect, Text as SvgText } from 'react-native-svg';

import { BarChart } from './BarChart';
import { chartText, widthOf } from './ChartFrame';

const values = Array.from({ length: 30 }, (_, day) => (501 + 10 * day) / 1000);
const chart = { categories: values.map((_, i) => `Day ${i}`), series: [{ label: 'H1', color: 'red', values }] };

const Chart = ({ isUnfolded = false }) => <BarChart {...chart} height={250} showsValues isUnfolded={isUnfolded} />;

const valuesIn = (part: typeof screen.root) =>
  part
    .findAllByType(SvgText)
    .map(({ props }) => ({ value: Number(props.children), x: Number(props.x) }))
    .filter(({ value }) => values.includes(value));

beforeEach(() => {
  render(<Chart />);
  fireEvent(screen.UNSAFE_getAllByType(View)[0], 'layout', { nativeEvent: { layout: { width: 340 } } });
});

test('leaves out a value that the edge of the window would cut', () => {
  const scroller = screen.UNSAFE_getByType(ScrollView);
  const [, cut, next] = valuesIn(scroller);
  fireEvent.scroll(scroller, { nativeEvent: { contentOffset: { x: cut.x } } });
  expect(valuesIn(scroller)).not.toContainEqual(cut);
  expect(valuesIn(scroller)).toContainEqual(next);
});

test('unfolded, it has every value in sight', () => {
  screen.rerender(<Chart isUnfolded />);
  const inSight = screen.UNSAFE_getAllByType(Svg).flatMap((row) => {
    const [left, , width] = String(row.props.viewBox).split(' ').map(Number);
    return valuesIn(row).filter(({ x }) => width < 340 && x > left && x < left + width);
  });
  expect(inSight.map(({ value }) => value)).toEqual(values);
});

test.each([262, 302, 332])(
  'opens with a name under every bar, and none begins before the window: %i points',
  (width) => {
    const months = Array.from({ length: 12 }, (_, month) => `M${month} 26`.padEnd(6));
    const series = [{ label: 'H1', color: 'red', values: months.map(() => 40) }];
    render(<BarChart categories={months} series={series} height={250} showsEndFirst />);
    fireEvent(screen.UNSAFE_getAllByType(View)[0], 'layout', { nativeEvent: { layout: { width } } });
    const drawing = screen.UNSAFE_getByType(ScrollView).findByType(Svg);
    const [axis] = screen.UNSAFE_getAllByType(Svg);
    const edge = drawing.props.width - (width - axis.props.width);
    const bars = drawing.findAllByType(Rect).filter(({ props }) => props.x >= edge);
    const names = drawing.findAllByType(G).filter(({ props }) => props.x >= edge);
    expect(names).toHaveLength(bars.length);
    // It ends there, and reaches back by half its length and by the height of its letters.
    const { fontSize } = chartText();
    expect(names[0].props.x - widthOf(months[0]) / 2 - fontSize * 0.5).toBeGreaterThanOrEqual(edge);
  },
);
