/*
 * Lays out a modal card with one pressable row for each entry of `choices`. A press calls that
 * entry's own `onPress` and changes nothing here, so the card stays up until `isVisible` turns
 * false. LanguageChoiceDialog and MediaSourceDialog supply such entries.
 */
import { Pressable } from 'react-native';

import type { GlyphName } from '@/ui/art/glyphs';
import { rippling } from '@/ui/components/buttons/rippling';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { colorTextBoxGrey, colorTextHeavy } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { ModalCard } from './ModalCard';

/**
 * `text` is also the React key of its row, so two choices of one dialog must not share a text.
 */
type Choice = { text: string; icon?: GlyphName; onPress: () => void };

type Props = {
  isVisible: boolean;
  label: string;
  choices: Choice[];
  onBackdropPress?: () => void;
};

/** A short list of things to choose from. It leaves closing to the screen. */
export function ChoiceDialog({ isVisible, label, choices, onBackdropPress }: Props) {
  return (
    <ModalCard isVisible={isVisible} label={label} width={180} onBackdropPress={onBackdropPress}>
      {choices.map(({ text, icon, onPress }, i) => (
        <Pressable
          key={text}
          role="button"
          onPress={onPress}
          {...rippling({ color: colorTextBoxGrey }, [styles.row, i > 0 && styles.separated], styles.pressed)}
        >
          {icon && <Glyph name={icon} size={rem(24)} color={colorTextHeavy} />}
          <Text style={[CommonStyles.semiBoldText, styles.text]}>{text}</Text>
        </Pressable>
      ))}
    </ModalCard>
  );
}

/**
 * A row is at least 44 high whatever `rem(48)` comes to: 40 gives 44, and 52 stays 52. It is a
 * minimum, so a text that wraps can make the row taller.
 */
const styles = createStyles(() => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rem(12),
    minHeight: Math.max(44, rem(48)),
    paddingHorizontal: rem(16),
    paddingVertical: rem(8),
  },
  separated: { borderTopWidth: 1, borderTopColor: colorTextBoxGrey },
  pressed: { backgroundColor: colorTextBoxGrey },
  text: { flexShrink: 1 },
}));
