import { View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { colorErrorRed } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

export const NoCards = () => (
  <View style={styles.notice}>
    <Glyph name="info-outline" size={rem(36)} color={colorErrorRed} />
    <Text style={[CommonStyles.semiBoldText, styles.text]}>{Strings.no_data_found}</Text>
  </View>
);

const styles = createStyles(() => ({
  notice: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: rem(10), padding: rem(24) },
  text: { color: colorErrorRed },
}));
