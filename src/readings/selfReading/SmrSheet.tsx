import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';

import formatDate, { DISPLAY_DATE_FORMAT, type DateValue } from '@/app/helpers/DateFormatter';
import { byLanguage } from '@/app/texts/byLanguage';
import { ModalCard } from '@/ui/components/dialogs/ModalCard';
import { SheetHeader } from '@/ui/components/dialogs/SheetHeader';
import { createStyles, rem } from '@/ui/theme/stylesheet';

export type SheetProps = { isVisible: boolean; onBackdropPress: () => void };

type Props = SheetProps & {
  title: string;
  /** Stays in sight while the rest scrolls. */
  foot?: ReactNode;
  children: ReactNode;
};

export function SmrSheet({ title, foot, children, ...sheet }: Props) {
  return (
    <ModalCard {...sheet} label={title} placement="bottom">
      <SheetHeader title={title} onClose={sheet.onBackdropPress} />
      <ScrollView tabIndex={0} contentContainerStyle={styles.body}>
        {children}
      </ScrollView>
      <View style={styles.foot}>{foot}</View>
    </ModalCard>
  );
}

/** In Arabic the sheets begin a date with its year, and tell no time. */
export const sheetDate = (date: DateValue, pattern = DISPLAY_DATE_FORMAT) =>
  formatDate(date, byLanguage(pattern, 'YYYY/MM/DD'));

const styles = createStyles(() => ({
  body: { gap: rem(12), paddingTop: rem(15), paddingHorizontal: rem(15) },
  foot: { gap: rem(8), paddingTop: rem(8), paddingHorizontal: rem(15), paddingBottom: rem(15) },
}));
