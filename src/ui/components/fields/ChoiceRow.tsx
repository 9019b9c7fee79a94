import type { ReactNode } from 'react';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';

import { pressOnSpace } from '@/platform/spaceKey';
import type { GlyphName } from '@/ui/art/glyphs';
import { Glyph } from '@/ui/components/icons/Glyph';
import type { Field } from '@/ui/forms/checks';
import { errorColorRed } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { useField } from './useField';

const marks: Record<'radio' | 'checkbox', [on: GlyphName, off: GlyphName]> = {
  radio: ['radio-button-checked', 'radio-button-unchecked'],
  checkbox: ['check-box', 'check-box-outline-blank'],
};

type Props = {
  field?: Field;
  role: 'radio' | 'checkbox';
  isOn: boolean;
  isDisabled?: boolean;
  name: string;
  color: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A mark with its label. The caller decides whether it is on. */
export function ChoiceRow({ field, role, isOn, isDisabled = false, name, color, onPress, style, children }: Props) {
  const { isInvalid, target } = useField(field, isOn);
  return (
    <Pressable
      {...target}
      role={role}
      aria-checked={isOn}
      aria-label={name}
      disabled={isDisabled}
      onPress={onPress}
      {...(!isDisabled && pressOnSpace(onPress))}
      style={({ pressed }) => [styles.row, style, pressed && styles.pressed, isDisabled && styles.locked]}
    >
      <Glyph name={marks[role][isOn ? 0 : 1]} size={rem(20)} color={isInvalid ? errorColorRed : color} />
      {children}
    </Pressable>
  );
}

const styles = createStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  locked: { opacity: 0.5 },
  pressed: { opacity: 0.6 },
}));
