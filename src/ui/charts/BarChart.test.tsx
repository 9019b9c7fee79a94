import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, View } from 'react-native';
import Svg, { Text as SvgText } from 'react-native-svg';

import { BarChart } from './BarChart';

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
