import { memo } from 'react';

import type { SvgImageProps } from './SvgImage';

/** A browser reads the markup by itself. */
export const SvgImage = memo(function SvgImage({ svg, width, height, color }: SvgImageProps) {
  const style = `display:block;width:100%;height:100%;${color ? 'color:inherit' : ''}`;
  return (
    <div
      style={{ width, height, color, pointerEvents: 'none' }}
      dangerouslySetInnerHTML={{ __html: svg.replace('<svg', `<svg style="${style}"`) }}
    />
  );
});
