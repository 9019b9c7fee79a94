import { useEffect, useLayoutEffect, useState } from 'react';
import { createPortal } from 'react-dom';
import { View } from 'react-native';

import { onBackKey } from './backKey';
import type { CurtainProps } from './Curtain';
import { afterTap } from './tap';

/** Keys type, but neither press nor close anything. */
function holdKey(event: KeyboardEvent) {
  const isTyping = (event.target as Element).matches('input, textarea');
  const presses = event.type === 'keydown' && (event.key === 'Enter' || (event.key === ' ' && !isTyping));
  if (!presses && event.key !== 'Escape') return;
  event.preventDefault();
  event.stopPropagation();
}

export function Curtain({ style, children }: CurtainProps) {
  const [isDrawn, setDrawn] = useState(false);
  useLayoutEffect(() => afterTap(() => setDrawn(true)), []);
  useEffect(() => onBackKey(() => true), []);

  useEffect(() => {
    const until = new AbortController();
    for (const type of ['keydown', 'keyup'] as const)
      addEventListener(type, holdKey, { capture: true, signal: until.signal });
    return () => until.abort();
  }, []);

  const curtain = (
    <div style={{ position: 'fixed', inset: 0, zIndex: 9999, display: 'flex' }}>
      <View role="status" style={style}>
        {children}
      </View>
    </div>
  );
  return isDrawn && createPortal(curtain, document.body);
}
