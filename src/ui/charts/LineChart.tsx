import { curveMonotoneX, line } from 'd3-shape';
import { memo, useEffect, useState } from 'react';
import { View } from 'react-native';
import { Circle, Path } from 'react-native-svg';

import { Text } from '@/ui/components/Text';
import { colorMainWhite, dotColorGraph } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { ChartFrame, type Plot } from './ChartFrame';

type Props = {
  categories: string[];
  /** One for each category. */
  values: number[];
  height: number;
  stroke?: typeof USUAL_STROKE;
  /** What a value is, in the tip of a touched point and for a screen reader. */
  describe: (value: number) => string;
};

const USUAL_STROKE = { color: 'rgb(137, 206, 249)', width: 4 };
const TIP_STAYS = 2000;
const TIP = { width: 124, height: 48 };

/** A curve through one value for each category. A touch tells a point's value. */
export const LineChart = memo(function LineChart({
  categories,
  values,
  height,
  stroke = USUAL_STROKE,
  describe,
}: Props) {
  const [tip, setTip] = useState<{ category: string }>();
  useEffect(() => {
    const timer = tip && setTimeout(() => setTip(undefined), TIP_STAYS);
    return () => clearTimeout(timer);
  }, [tip]);
  const touched = tip ? categories.indexOf(tip.category) : -1;

  const draw = ({ x, y }: Plot) => {
    const curve = line<number>((_, i) => x(i), y).curve(curveMonotoneX);
    return (
      <>
        <Path d={curve(values) ?? ''} fill="none" stroke={stroke.color} strokeWidth={stroke.width} />
        {values.map((value, i) => (
          <Circle
            key={i}
            cx={x(i)}
            cy={y(value)}
            r={3.5}
            fill={colorMainWhite}
            stroke={dotColorGraph}
            strokeWidth={2}
          />
        ))}
      </>
    );
  };

  const placeOfTip = ({ x, y, width }: Plot) => {
    const above = y(values[touched]) - rem(TIP.height) - 8;
    return {
      left: Math.max(0, Math.min(x(touched) - rem(TIP.width) / 2, width - rem(TIP.width))),
      top: above < 0 ? y(values[touched]) + 8 : above,
    };
  };

  return (
    <ChartFrame
      categories={categories}
      height={height}
      highest={Math.max(0, ...values)}
      slot={rem(18)}
      formatValue={String}
      spoken={(i) => describe(values[i])}
      onTouch={(i) => setTip({ category: categories[i] })}
      draw={draw}
      overlay={(plot) =>
        touched >= 0 && (
          <View aria-hidden style={[styles.tip, placeOfTip(plot)]}>
            <Text style={styles.tipText}>{`${categories[touched]}\n${describe(values[touched])}`}</Text>
          </View>
        )
      }
    />
  );
});

const styles = createStyles(({ fontRegular }) => ({
  tip: {
    position: 'absolute',
    width: rem(TIP.width),
    minHeight: rem(TIP.height),
    justifyContent: 'center',
    borderRadius: rem(6),
    backgroundColor: 'rgba(0, 0, 0, 0.8)',
    pointerEvents: 'none',
  },
  tipText: { fontSize: rem(11), color: colorMainWhite, fontFamily: fontRegular, textAlign: 'center' },
}));
