import { useState, type ReactNode } from 'react';
import { ScrollView, type NativeScrollEvent, type StyleProp, type ViewStyle } from 'react-native';

type Props<Row> = {
  rows: Row[];
  renderRow: (row: Row, index: number) => ReactNode;
  style?: StyleProp<ViewStyle>;
};

const ROWS_AT_ONCE = 10;

/** A list inside a scrolling page. It draws more of a long list as its end comes near. */
export function GrowingList<Row>({ rows, renderRow, style }: Props<Row>) {
  const [count, setCount] = useState(ROWS_AT_ONCE);
  const drawMore = ({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) => {
    const isNearEnd = contentOffset.y + 2 * layoutMeasurement.height > contentSize.height;
    if (isNearEnd && count < rows.length) setCount(count + ROWS_AT_ONCE);
  };
  return (
    <ScrollView
      nestedScrollEnabled
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={50}
      onScroll={({ nativeEvent }) => drawMore(nativeEvent)}
      style={style}
    >
      {rows.slice(0, count).map(renderRow)}
    </ScrollView>
  );
}
