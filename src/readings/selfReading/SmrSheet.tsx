import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import formatDate, { DISPLAY_DATE_FORMAT, type DateValue } from '../../app/DateFormatter';
import { UserManager } from '../../app/UserManager';
import { ModalCard } from '../../ui/components/dialogs/ModalCard';
import { SheetHeader } from '../../ui/components/dialogs/SheetHeader';
import { rem } from '../../ui/theme/stylesheet';

export type SheetProps = { isVisible: boolean; onBackdropPress: () => void };

type Props = SheetProps & { title: string; children: ReactNode };

export function SmrSheet({ title, children, ...sheet }: Props) {
  const body = { gap: rem(12), padding: rem(15), paddingBottom: rem(15) + useSafeAreaInsets().bottom };
  return (
    <ModalCard {...sheet} label={title} placement="bottom">
      <SheetHeader title={title} onClose={sheet.onBackdropPress} />
      <ScrollView contentContainerStyle={body}>{children}</ScrollView>
    </ModalCard>
  );
}

/** In Arabic the sheets begin a date with its year, and tell no time. */
export const sheetDate = (date: DateValue, pattern = DISPLAY_DATE_FORMAT) =>
  formatDate(date, UserManager.isLangRTL() ? 'YYYY/MM/DD' : pattern);
