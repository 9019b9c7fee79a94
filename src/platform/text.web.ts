import type { TextProps } from 'react-native';

export const directed = (direction: 'ltr' | 'rtl') => ({ dir: direction }) as TextProps;

export const linkTo = (address: string) =>
  ({ href: address, hrefAttrs: { target: '_blank', rel: 'noopener noreferrer' } }) as TextProps;
