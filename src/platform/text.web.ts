import type { TextProps, ViewProps } from 'react-native';

import type { Direction } from './text';

export const directedBox = (direction: Direction) => ({ dir: direction }) as ViewProps;

export const directedText = (direction: Direction) =>
  ({ dir: direction, style: { textAlign: direction === 'rtl' ? 'right' : 'left' } }) as TextProps;

export const linkTo = (address: string) =>
  ({ href: address, hrefAttrs: { target: '_blank', rel: 'noopener noreferrer' } }) as TextProps;
