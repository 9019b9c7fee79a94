import type { ReactNode } from 'react';
import { View } from 'react-native';

import { UserManager } from '../app/UserManager';
import { CommonStyles } from './theme/CommonStyles';

/** Tells the browser build which side is the start. Phones know it from their own setting. */
export function LanguageDirection({ children }: { children: ReactNode }) {
  const direction = { dir: UserManager.isLangRTL() ? 'rtl' : 'ltr' };
  return (
    <View style={CommonStyles.container} {...direction}>
      {children}
    </View>
  );
}
