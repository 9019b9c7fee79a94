import { View } from 'react-native';

import { Text } from '@/ui/components/Text';
import {
  colorCountryCodeBox,
  colorMainApp,
  colorMainBlue,
  colorMainWhite,
  colorTextBoxGrey,
  colorTextNormal,
} from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { FontSizes } from '@/ui/theme/FontSizes';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = { title?: string; serialNo: number; outOf: number };

/** Which step of a wizard this is. */
export function StepProgressHeader({ title, serialNo, outOf }: Props) {
  return (
    <View style={styles.header}>
      <View style={styles.band}>
        <View style={[CommonStyles.column, styles.row]}>
          <Text role="heading" aria-level={2} style={[CommonStyles.semiBoldText, FontSizes.fontSize14, styles.title]}>
            {title}
          </Text>
          <View style={styles.circle}>
            <Text style={styles.count}>{`${serialNo}/${outOf}`}</Text>
          </View>
        </View>
      </View>
      <View
        role="progressbar"
        aria-label={title}
        aria-valuemin={0}
        aria-valuenow={serialNo}
        aria-valuemax={outOf}
        style={styles.track}
      >
        <View style={[styles.fill, { width: `${(100 * serialNo) / outOf}%` }]} />
      </View>
    </View>
  );
}

const styles = createStyles(() => ({
  header: { zIndex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: rem(48),
    paddingHorizontal: rem(15),
    paddingVertical: rem(6),
  },
  band: {
    backgroundColor: colorMainWhite,
    elevation: 3,
    shadowColor: colorTextBoxGrey,
    shadowOpacity: 0.2,
    shadowOffset: { width: 0, height: 4 },
    shadowRadius: 3,
  },
  title: { flex: 1, color: colorMainBlue, paddingEnd: rem(12) },
  circle: {
    width: rem(30),
    height: rem(30),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: rem(0.8),
    borderColor: colorTextBoxGrey,
    borderRadius: rem(15),
  },
  count: { fontSize: rem(11), color: colorTextNormal, textAlign: 'center' },
  track: { height: rem(8), backgroundColor: colorCountryCodeBox },
  fill: { height: rem(8), backgroundColor: colorMainApp },
}));
