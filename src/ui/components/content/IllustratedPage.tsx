import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Picture, type PictureName } from '@/ui/art/Picture';
import { Text } from '@/ui/components/Text';
import { colorMainBlue } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = { heading?: string; picture: PictureName; text?: string; children: ReactNode };

/** A short form under a picture that says what it is about. */
export const IllustratedPage = ({ heading, picture, text, children }: Props) => (
  <View style={styles.page}>
    {!!heading && (
      <Text role="heading" style={[CommonStyles.semiBoldText, styles.heading]}>
        {heading}
      </Text>
    )}
    <Picture name={picture} width={rem(300)} height={rem(80)} style={styles.picture} />
    {!!text && <Text style={[CommonStyles.normalText, styles.text]}>{text}</Text>}
    {children}
  </View>
);

const styles = createStyles(() => ({
  page: { gap: rem(20), paddingHorizontal: rem(24), paddingTop: rem(24) },
  heading: { fontSize: rem(16), color: colorMainBlue, textAlign: 'center' },
  picture: { alignSelf: 'center' },
  text: { textAlign: 'center', lineHeight: rem(20) },
}));
