import { SvgXml } from 'react-native-svg';

export type SvgImageProps = {
  /** Markup of the app's own, never the server's. */
  svg: string;
  width: number;
  height: number;
  /** Takes the place of the markup's `currentColor`. */
  color?: string;
};

export const SvgImage = ({ svg, width, height, color }: SvgImageProps) => (
  <SvgXml xml={svg} override={{ width, height, ...(color && { color }) }} />
);
