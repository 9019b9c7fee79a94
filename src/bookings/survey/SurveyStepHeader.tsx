import { View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { Text } from '@/ui/components/Text';
import { colorMainApp, colorTextBoxGrey } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { FontSizes } from '@/ui/theme/FontSizes';
import { createStyles, rem } from '@/ui/theme/stylesheet';

export function SurveyStepHeader({ serialNo, outOf }: { serialNo: number; outOf: number }) {
  const count = `${serialNo} ${Strings.of} ${outOf}`;
  return (
    <View role="progressbar" aria-label={count} aria-valuemin={0} aria-valuenow={serialNo} aria-valuemax={outOf}>
      <Text style={[CommonStyles.normalText, FontSizes.fontSize12]}>{count}</Text>
      <View style={styles.track}>
        <View style={[styles.fill, { width: `${(100 * serialNo) / outOf}%` }]} />
      </View>
    </View>
  );
}

const styles = createStyles(() => ({
  track: { marginTop: rem(4), backgroundColor: colorTextBoxGrey },
  fill: { height: rem(4), backgroundColor: colorMainApp },
}));
