/*
 * Draws a pressable box that acts as one radio button of a group. It keeps no state: the props
 * decide its colour, and the children are a function so that their text can follow that colour.
 */
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';

import { pressOnSpace } from '@/platform/spaceKey';
import { colorMainWhite, colorTextGreyDark, redshade } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = {
  label: string;
  isSelected: boolean;
  isActive: boolean;
  onPress: () => void;
  /**
   * Applied over the outline but under the selected look, so a caller can change the border
   * without losing the fill of a chosen box.
   */
  style?: StyleProp<ViewStyle>;
  /** Draws its texts in the colour that its state asks for. */
  children: (color: string) => ReactNode;
};

/** A day or a slot: outlined when it can be had, filled when it is chosen, else faded. */
export function Choice({ label, isSelected, isActive, onPress, style, children }: Props) {
  // The space key handler is added only while the choice is active, to match the disabled press.
  const color = isActive ? redshade : colorTextGreyDark;
  return (
    <Pressable
      role="radio"
      aria-label={label}
      aria-checked={isSelected}
      disabled={!isActive}
      onPress={onPress}
      {...(isActive && pressOnSpace(onPress))}
      style={({ pressed }) => [
        choiceStyles.box,
        { borderColor: color },
        style,
        isSelected && choiceStyles.selected,
        (pressed || !isActive) && choiceStyles.faded,
      ]}
    >
      {children(isSelected ? colorMainWhite : color)}
    </Pressable>
  );
}

/**
 * The selected look sets a solid border in case the caller's style chose another.
 */
export const choiceStyles = createStyles(() => ({
  box: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    padding: rem(6),
    borderWidth: 1,
    borderColor: redshade,
    borderRadius: rem(8),
  },
  selected: { backgroundColor: redshade, borderColor: redshade, borderStyle: 'solid' },
  faded: { opacity: 0.5 },
}));
