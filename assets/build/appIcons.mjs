import { Resvg } from '@resvg/resvg-js';
import { readSource, writeResult } from './files.mjs';

const writePng = (file, svg, size) =>
  writeResult(`assets/images/${file}`, new Resvg(svg, { fitTo: { mode: 'width', value: size } }).render().asPng());

export const buildAppIcons = () => {
  const icon = readSource('pictures/app_icon.svg');
  const withoutCorners = icon.replace(/ rx="\d+"/, '');
  // Android cuts any shape out of the middle two thirds and paints the background itself.
  const foreground = icon.replace(/<rect [^>]+>/, '').replace('viewBox="0 0 100 100"', 'viewBox="-22 -22 144 144"');

  writePng('icon.png', withoutCorners, 1024);
  writePng('adaptive-icon.png', foreground, 1024);
  writePng('favicon.png', icon, 48);
};
