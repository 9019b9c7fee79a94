import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Section } from '@/ui/components/content/Section';
import { Text } from '@/ui/components/Text';
import { colorMainBlue } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/** A section of facts, which bring their own distances. */
export const Block = ({ title, children }: { title?: string; children: ReactNode }) => (
  <Section title={title}>
    <View style={styles.facts}>{children}</View>
  </Section>
);

export const Subheading = ({ text }: { text: string }) => (
  <Text role="heading" style={[CommonStyles.semiBoldText, styles.subheading]}>
    {text}
  </Text>
);

const styles = createStyles(() => ({
  facts: { marginTop: -rem(12) },
  subheading: { marginTop: rem(16), color: colorMainBlue },
}));
