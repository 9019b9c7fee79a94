import type { ReactNode } from 'react';
import { Linking, type TextProps, type ViewProps } from 'react-native';

import { logError } from './log';

export type Direction = 'ltr' | 'rtl';

/** Lets a part of a page run in its own direction, whatever the layout around it. */
export const directedBox = (direction: Direction): ViewProps => ({ style: { direction } });

/** In a right-to-left box "left" is the right-hand edge. */
export const directedText = (direction: Direction): TextProps => ({
  style: { direction, writingDirection: direction, textAlign: 'left' },
});

export const linkTo = (address: string): TextProps => ({
  role: 'link',
  onPress: () => void Linking.openURL(address).catch((error) => logError('A link could not be opened', error)),
});

/** Nobody but the app changes its texts on a phone. */
export const inOwnElements = (pieces: ReactNode) => pieces;
