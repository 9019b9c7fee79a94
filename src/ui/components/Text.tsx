import { createContext, use, type ComponentProps, type Ref } from 'react';
// eslint-disable-next-line no-restricted-imports
import { Text as PlatformText, StyleSheet } from 'react-native';

import { UserManager } from '@/app/session/UserManager';
import { inOwnElements } from '@/platform/text';

const IsInsideText = createContext(false);

/**
 * A text that begins where the language's lines begin. Left to itself it would stay at the left on iOS, and go by
 * its first letter in the browser. A text inside another keeps the alignment of the outer one.
 */
export function Text({ style, ...given }: ComponentProps<typeof PlatformText> & { ref?: Ref<PlatformText> }) {
  const props = { ...given, children: inOwnElements(given.children) };
  if (use(IsInsideText)) return <PlatformText {...props} style={style} />;
  return (
    <IsInsideText value>
      <PlatformText {...props} style={[styles.aligned, style]} />
    </IsInsideText>
  );
}

const styles = StyleSheet.create({ aligned: { textAlign: UserManager.textAlignTextLabel } });
