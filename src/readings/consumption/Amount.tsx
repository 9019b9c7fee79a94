import type { StyleProp, TextStyle } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { Text } from '@/ui/components/Text';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { FontSizes } from '@/ui/theme/FontSizes';

import { rounded, UNKNOWN } from './figures';

/** Cubic metres, or a dash while they are not known. */
export const Amount = ({ value, style }: { value?: number; style?: StyleProp<TextStyle> }) => (
  <Text style={[CommonStyles.boldText, FontSizes.fontSize20, style]}>
    {value === undefined ? UNKNOWN : rounded(value)}{' '}
    <Text style={FontSizes.fontSize16}>{Strings.cubic_metres_mark}</Text>
  </Text>
);
