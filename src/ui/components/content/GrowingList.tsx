import { useRef, useState, type ReactNode } from 'react';
import { ScrollView, type StyleProp, type ViewStyle } from 'react-native';

type Props<Row> = {
  rows: Row[];
  renderRow: (row: Row, index: number) => ReactNode;
  style?: StyleProp<ViewStyle>;
};

const ROWS_AT_ONCE = 10;

/** A list inside a scrolling page. It draws more of a long list as its end comes near. */
export function GrowingList<Row>({ rows, renderRow, style }: Props<Row>) {
  const [count, setCount] = useState(ROWS_AT_ONCE);
  const measures = useRef({ offset: 0, window: 0, content: Infinity });
  // Rows that all fit never scroll, so their sizes ask for more too.
  const drawMore = (change: Partial<typeof measures.current>) => {
    const { offset, window, content } = Object.assign(measures.current, change);
    if (offset + 2 * window > content && count < rows.length) setCount(count + ROWS_AT_ONCE);
  };
  return (
    <ScrollView
      nestedScrollEnabled
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={50}
      onScroll={({ nativeEvent }) => drawMore({ offset: nativeEvent.contentOffset.y })}
      onLayout={({ nativeEvent }) => drawMore({ window: nativeEvent.layout.height })}
      onContentSizeChange={(_width, content) => drawMore({ content })}
      style={style}
    >
      {rows.slice(0, count).map(renderRow)}
    </ScrollView>
  );
}
