import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';

import { rippling } from '@/ui/components/buttons/rippling';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { colorGreyLight, colorMainBlue, colorMainWhite, colorRippleBlue, colorTextHeavy } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type AccordionEntry = {
  title: string;
  /** Stands before the title, such as an icon or a number. */
  before?: ReactNode;
  /** Drawn only while the entry is open. */
  renderBody: () => ReactNode;
};

type Props = {
  entries: readonly AccordionEntry[];
  /** The positions of the open entries, which the screen keeps. */
  openEntries: readonly number[];
  onChange: (openEntries: number[]) => void;
};

/** A list of cards whose texts open on a tap, one at a time. */
export function Accordion({ entries, openEntries, onChange }: Props) {
  return (
    <View style={styles.list}>
      {entries.map((entry, position) => {
        const isOpen = openEntries.includes(position);
        return (
          <AccordionCard key={position} {...entry} isOpen={isOpen} onPress={() => onChange(isOpen ? [] : [position])} />
        );
      })}
    </View>
  );
}

type CardProps = AccordionEntry & { isOpen: boolean; onPress: () => void };

/** One of them, for a list in which several can be open. */
export const AccordionCard = ({ title, before, renderBody, isOpen, onPress }: CardProps) => (
  <View style={styles.card}>
    <Pressable
      role="button"
      aria-expanded={isOpen}
      aria-label={title}
      onPress={onPress}
      {...rippling({ color: colorRippleBlue }, styles.header, styles.pressed)}
    >
      {before}
      <Text style={styles.title}>{title}</Text>
      <Glyph name={`keyboard-arrow-${isOpen ? 'up' : 'down'}`} size={rem(22)} color={colorMainBlue} />
    </Pressable>
    {isOpen && <View style={styles.body}>{renderBody()}</View>}
  </View>
);

const styles = createStyles(({ fontSemiBold }) => ({
  list: { gap: rem(10) },
  card: {
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: colorGreyLight,
    borderRadius: rem(8),
    backgroundColor: colorMainWhite,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rem(10),
    minHeight: Math.max(48, rem(48)),
    paddingHorizontal: rem(14),
    paddingVertical: rem(10),
  },
  pressed: { opacity: 0.7 },
  title: { flex: 1, fontSize: rem(13), color: colorTextHeavy, fontFamily: fontSemiBold },
  body: { paddingHorizontal: rem(14), paddingTop: rem(4), paddingBottom: rem(16) },
}));
