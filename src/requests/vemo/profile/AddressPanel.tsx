import { useEffect, useRef, type ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet, View, type ViewInstance } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { ButtonPair } from '@/ui/components/buttons/ButtonPair';
import { cardStyles } from '@/ui/components/dialogs/ModalCard';
import { SheetHeader } from '@/ui/components/dialogs/SheetHeader';
import { FormScrollView } from '@/ui/components/fields/FormScrollView';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = { title: string; onClose: () => void; onSubmit: () => void; children: ReactNode };

/** A sheet that is part of its screen and no window of its own, so that the full map can open over it. */
export function AddressPanel({ title, onClose, onSubmit, children }: Props) {
  const sheet = useRef<ViewInstance>(null);
  useEffect(() => sheet.current?.focus(), []);
  return (
    <KeyboardAvoidingView
      behavior="padding"
      accessibilityViewIsModal
      style={[StyleSheet.absoluteFill, cardStyles.window, cardStyles.windowOfSheet, cardStyles.backdrop]}
    >
      <View
        ref={sheet}
        role="dialog"
        aria-label={title}
        tabIndex={-1}
        style={[cardStyles.card, cardStyles.sheet, styles.sheet]}
      >
        <SheetHeader title={title} onClose={onClose} />
        <FormScrollView style={styles.scroll} contentContainerStyle={styles.form}>
          {children}
        </FormScrollView>
        <ButtonPair
          isWide
          back={{ text: Strings.cancel, onPress: onClose }}
          on={{ text: Strings.submit, onPress: onSubmit }}
        />
      </View>
    </KeyboardAvoidingView>
  );
}

const styles = createStyles(() => ({
  sheet: { outlineWidth: 0 },
  scroll: { marginBottom: rem(12) },
  form: { padding: rem(15), gap: rem(12) },
}));
