import type { ReactNode } from 'react';
import { View } from 'react-native';

import { UserManager } from '@/app/session/UserManager';
import { directedBox } from '@/platform/text';
import { CommonStyles } from '@/ui/theme/CommonStyles';

/** Says which side is the start, from the first page on: phones would begin in the direction of their own language. */
export function LanguageDirection({ children }: { children: ReactNode }) {
  const box = directedBox(UserManager.isLangRTL() ? 'rtl' : 'ltr');
  return (
    <View {...box} style={[CommonStyles.container, box.style]}>
      {children}
    </View>
  );
}
