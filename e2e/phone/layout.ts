// There is no layout here. Views that ask get a plausible size, and scroll views are so tall that lists draw every row.
import { Dimensions } from 'react-native';

import { fire, styleOf, viewsIn, type View } from './views';

export type Size = { width: number; height: number };

const USUAL: Size = { width: 390, height: 844 };

export const WINDOW = { ...USUAL, scale: 3, fontScale: 1 };

export function resizeWindow(size = USUAL) {
  Object.assign(WINDOW, size);
  Dimensions.set({ window: { ...WINDOW }, screen: { ...WINDOW } });
}

const ROW = 60;
const ENDLESS = 1_000_000;

const told = new WeakMap<object, number>();

function heightOf(view: View): number {
  const { height, flex, position } = styleOf(view);
  if (view.type === 'RCTScrollView') return ENDLESS;
  if (typeof height === 'number') return height;
  return flex || position === 'absolute' ? WINDOW.height : ROW;
}

/** Tells new views their size, and scroll views that of their content. */
export function layOut() {
  for (const view of viewsIn()) {
    const { onLayout, onContentSizeChange } = view.props;
    if (!onLayout && !onContentSizeChange) continue;
    if (!told.has(view.identity)) {
      const { width } = styleOf(view);
      const y = view.parent!.children.indexOf(view) * ROW;
      const layout = { x: 0, y, width: typeof width === 'number' ? width : WINDOW.width, height: heightOf(view) };
      fire(view, 'onLayout', { nativeEvent: { layout }, persist() {} });
    }
    const rows = view.children.at(-1)?.children.length ?? 0;
    if (told.get(view.identity) !== rows) fire(view, 'onContentSizeChange', WINDOW.width, rows * ROW);
    told.set(view.identity, rows);
  }
}
