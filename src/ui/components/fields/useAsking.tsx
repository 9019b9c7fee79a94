import { useState } from 'react';
import { ActivityIndicator } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import type { AnyNeeded } from '@/ui/screen/Needed';
import { colorMainApp } from '@/ui/theme/Colors';
import { rem } from '@/ui/theme/stylesheet';

export type AskingProps = {
  /** Where the rows come from. While they have not come, a tap on the field asks for them. */
  needs?: AnyNeeded;
};

/** For a field that is typed into: a spinner stands under it in place of the dialog, which would take the focus. */
export function useAsking({ needs }: AskingProps) {
  const [isAsking, setAsking] = useState(false);
  const ask = async () => {
    if (!needs || needs.hasCome) return;
    setAsking(true);
    await needs.ensure('none');
    setAsking(false);
  };
  const spinner = isAsking && (
    <ActivityIndicator aria-label={Strings.please_wait} color={colorMainApp} style={{ marginTop: rem(8) }} />
  );
  return { ask, spinner };
}
