import { I18nManager, Linking, type TextProps } from 'react-native';

/** Lets a text run in its own direction, whatever the layout around it. */
export const directed = (direction: 'ltr' | 'rtl'): TextProps => ({
  style: {
    writingDirection: direction,
    // "left" is the right-hand edge of a right-to-left layout.
    textAlign: (direction === 'rtl') === I18nManager.isRTL ? 'left' : 'right',
  },
});

export const linkTo = (address: string): TextProps => ({
  role: 'link',
  onPress: () => void Linking.openURL(address).catch(() => {}),
});
