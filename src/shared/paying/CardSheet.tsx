/*
 * Lays out a sheet from top to bottom: header, fixed part, scrolling content and a pair of
 * buttons. It holds no state: the keeper and its state go on to SheetFrame, and presses go back
 * through the two callbacks.
 */
import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { ButtonPair } from '@/ui/components/buttons/ButtonPair';
import { SheetHeader } from '@/ui/components/dialogs/SheetHeader';
import type { AnyScreen, DialogState } from '@/ui/screen/Screen';
import { SheetFrame } from '@/ui/screen/SheetFrame';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = {
  keeper: AnyScreen;
  state: DialogState;
  isVisible: boolean;
  title: string;
  confirmText: string;
  /**
   * The backdrop, the header and the cancel button share this, so the owner can't tell which of
   * them was used.
   */
  onClose: () => void;
  onConfirm: () => void;
  /** Stays above the scrolling content. */
  top?: ReactNode;
  children: ReactNode;
};

/** The frame of a sheet of cards, with the dialogs of their keeper. */
export function CardSheet({ keeper, state, isVisible, title, confirmText, onClose, onConfirm, top, children }: Props) {
  return (
    <SheetFrame screen={keeper} state={state} isVisible={isVisible} label={title} onBackdropPress={onClose}>
      <SheetHeader title={title} onClose={onClose} />
      {top}
      <ScrollView style={styles.list} contentContainerStyle={styles.content}>
        {children}
      </ScrollView>
      <ButtonPair
        isWide
        back={{ text: Strings.cancel, onPress: onClose }}
        on={{ text: confirmText, onPress: onConfirm }}
      />
    </SheetFrame>
  );
}

/**
 * Without growth the list is as high as its cards, within 90 and 540 rem units; beyond that it
 * scrolls.
 */
const styles = createStyles(() => ({
  list: { flexGrow: 0, minHeight: rem(90), maxHeight: rem(540) },
  content: { paddingHorizontal: rem(16) },
}));
