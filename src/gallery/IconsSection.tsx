import { View } from 'react-native';

import { glyphs, type GlyphName } from '@/ui/art/glyphs';
import { CustomIcon } from '@/ui/components/icons/CustomIcon';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { colorMainApp } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { FontSizes } from '@/ui/theme/FontSizes';
import iconFont from '@/ui/theme/iconFontGlyphs.json';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { Example } from './Example';

export function IconsSection() {
  const look = { size: rem(28), color: colorMainApp };
  return (
    <>
      <Example name="CustomIcon">
        <View style={styles.icons}>
          {iconFont.icons.map(({ properties: { name } }) => (
            <View key={name} style={styles.icon}>
              <CustomIcon name={name} {...look} />
              <Text style={[CommonStyles.normalText, FontSizes.fontSize10, styles.name]}>{name}</Text>
            </View>
          ))}
        </View>
      </Example>
      <Example name="Glyph">
        <View style={styles.icons}>
          {(Object.keys(glyphs) as GlyphName[]).map((name) => (
            <View key={name} style={styles.icon}>
              <Glyph name={name} {...look} />
              <Text style={[CommonStyles.normalText, FontSizes.fontSize10, styles.name]}>{name}</Text>
            </View>
          ))}
        </View>
      </Example>
    </>
  );
}

const styles = createStyles(() => ({
  icons: { flexDirection: 'row', flexWrap: 'wrap', gap: rem(8) },
  icon: { width: rem(136), alignItems: 'center', gap: rem(4), paddingVertical: rem(6) },
  name: { textAlign: 'center' },
}));
