import { arc, pie } from 'd3-shape';
import { View } from 'react-native';
import Svg, { G, Path } from 'react-native-svg';

import { colorMainWhite } from '@/ui/theme/Colors';

type Slice = { label: string; color: string; value: number };

type Props = { slices: Slice[]; size: number };

/** A circle cut by the values of its slices, which it reads out. */
export function PieChart({ slices, size }: Props) {
  const cut = pie<Slice>()
    .sort(null)
    .value(({ value }) => value);
  const draw = arc<ReturnType<typeof cut>[number]>()
    .innerRadius(0)
    .outerRadius(size / 2);
  return (
    <View accessible role="img" aria-label={slices.map(({ label, value }) => `${label}: ${value}`).join(', ')}>
      <Svg width={size} height={size}>
        <G x={size / 2} y={size / 2}>
          {cut(slices)
            .filter(({ value }) => value > 0)
            .map((slice) => (
              <Path
                key={slice.index}
                d={draw(slice)!}
                fill={slice.data.color}
                stroke={colorMainWhite}
                strokeWidth={2}
              />
            ))}
        </G>
      </Svg>
    </View>
  );
}
