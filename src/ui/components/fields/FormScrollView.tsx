import { createContext, useRef, type RefObject } from 'react';
import { ScrollView, type ScrollViewInstance, type ScrollViewProps } from 'react-native';

export const ScrollContext = createContext<RefObject<ScrollViewInstance | null> | undefined>(undefined);

/** The scrolling part of a form, which a field with a fault moves to come into sight. */
export function FormScrollView(props: ScrollViewProps) {
  const scroll = useRef<ScrollViewInstance>(null);
  return (
    <ScrollContext value={scroll}>
      <ScrollView ref={scroll} keyboardShouldPersistTaps="handled" {...props} />
    </ScrollContext>
  );
}
