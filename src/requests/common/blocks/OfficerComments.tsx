import { useState } from 'react';
import { Pressable, View } from 'react-native';

import { isRealText } from '@/app/helpers/JsonHelpers';
import { Strings } from '@/app/texts/Strings';
import { HtmlText } from '@/ui/components/content/HtmlText';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { colorErrorRed, colorTextBoxGrey, colorTextGreyDark } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/** What the officers wrote about a request that they sent back. It opens at a touch. */
export function OfficerComments({ log, startsOpen = false }: { log?: string; startsOpen?: boolean }) {
  const [isOpen, setOpen] = useState(startsOpen);
  if (!isRealText(log)) return null;
  return (
    <View style={styles.box}>
      <Pressable role="button" aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={styles.head}>
        <Glyph name="info-outline" size={rem(20)} color={colorErrorRed} />
        <Text style={[CommonStyles.semiBoldText, styles.label]}>{Strings.officeer_comments}</Text>
        <Glyph name={isOpen ? 'keyboard-arrow-up' : 'keyboard-arrow-down'} size={rem(21)} color={colorTextGreyDark} />
      </Pressable>
      {isOpen && (
        <View style={styles.log}>
          <HtmlText html={log} />
        </View>
      )}
    </View>
  );
}

const styles = createStyles(() => ({
  box: {
    marginHorizontal: rem(15),
    marginBottom: rem(15),
    borderWidth: 1,
    borderColor: colorTextBoxGrey,
    borderRadius: rem(5),
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: rem(8), minHeight: 44, paddingHorizontal: rem(12) },
  label: { flex: 1 },
  log: { padding: rem(12), borderTopWidth: 1, borderColor: colorTextBoxGrey },
}));
