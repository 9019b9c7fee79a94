import { View } from 'react-native';

import type { DisclaimerRow } from '@/app/replies/lists';
import { byLanguage } from '@/app/texts/byLanguage';
import { Strings } from '@/app/texts/Strings';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { colorErrorRed, colorTextGreyDark } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/** What the utility wants the customer to know before a request is sent. */
export function Disclaimer({ row }: { row?: DisclaimerRow }) {
  const text = byLanguage(row?.DisclimerEng, row?.DisclimerArb);
  return (
    <View style={styles.box}>
      <Glyph name="warning" size={rem(20)} color={colorErrorRed} />
      <Text style={styles.text}>
        <Text style={CommonStyles.semiBoldText}>{Strings.disclaimer}</Text>
        {'  '}
        {text}
      </Text>
    </View>
  );
}

const styles = createStyles(({ fontRegular }) => ({
  box: {
    flexDirection: 'row',
    gap: rem(10),
    margin: rem(15),
    padding: rem(12),
    borderWidth: rem(1),
    borderStyle: 'dotted',
    borderColor: colorErrorRed,
    borderRadius: rem(5),
  },
  text: { flex: 1, fontSize: rem(12), fontFamily: fontRegular, color: colorTextGreyDark },
}));
