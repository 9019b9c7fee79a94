import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Star } from '@/ui/components/fields/FieldLabel';
import { Text } from '@/ui/components/Text';
import { colorLightestGrey, colorMainBlue, colorMainWhite } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = { title?: string; isMandatory?: boolean; children: ReactNode };

/** A group of fields of a step, under a heading when it has one. */
export const Section = ({ title, isMandatory, children }: Props) => (
  <View style={styles.section}>
    {title && (
      <Text role="heading" style={[CommonStyles.semiBoldText, styles.title]}>
        {title}
        {isMandatory && <Star />}
      </Text>
    )}
    {children}
  </View>
);

const styles = createStyles(() => ({
  section: {
    padding: rem(15),
    gap: rem(12),
    backgroundColor: colorMainWhite,
    borderBottomWidth: rem(8),
    borderColor: colorLightestGrey,
  },
  title: { color: colorMainBlue },
}));
