import { Children, createElement, type ReactNode } from 'react';
import type { TextProps, ViewProps } from 'react-native';

import type { Direction } from './text';

export const directedBox = (direction: Direction) => ({ dir: direction }) as ViewProps;

export const directedText = (direction: Direction) =>
  ({ dir: direction, style: { textAlign: direction === 'rtl' ? 'right' : 'left' } }) as TextProps;

export const linkTo = (address: string) =>
  ({ href: address, hrefAttrs: { target: '_blank', rel: 'noopener noreferrer' } }) as TextProps;

/**
 * Gives each piece of a text an element of its own. A browser that translates the page takes the bare pieces out of it,
 * where React would go on changing them unseen.
 */
export const inOwnElements = (pieces: ReactNode) =>
  Array.isArray(pieces)
    ? Children.map(pieces, (piece) =>
        typeof piece === 'string' || typeof piece === 'number' ? createElement('span', null, piece) : piece,
      )
    : pieces;
