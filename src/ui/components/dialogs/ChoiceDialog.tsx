import { Pressable } from 'react-native';

import type { GlyphName } from '../../art/glyphs';
import { rippling } from '../../rippling';
import { colorTextBoxGrey, colorTextHeavy } from '../../theme/Colors';
import { CommonStyles } from '../../theme/CommonStyles';
import { createStyles, rem } from '../../theme/stylesheet';
import { Glyph } from '../icons/Glyph';
import { Text } from '../Text';
import { ModalCard } from './ModalCard';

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
