/*
 * Lays out a form inside a sheet: header, scrolling fields, an optional footer and the pair of
 * buttons. It holds no state and checks nothing; the owner passes the faults in and decides in
 * onSubmit whether the entries are accepted.
 */
import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { ButtonPair } from '@/ui/components/buttons/ButtonPair';
import { SheetHeader } from '@/ui/components/dialogs/SheetHeader';
import { FormArea } from '@/ui/components/fields/FormArea';
import { FormScrollView } from '@/ui/components/fields/FormScrollView';
import { colorLightestGrey } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = {
  title: string;
  /**
   * The props of FormArea apart from its children, spread onto it as they are.
   * QuotationApprovalDialog passes what useChecks returns.
   */
  faults: Omit<ComponentProps<typeof FormArea>, 'children'>;
  children: ReactNode;
  /** Stays in sight, above the buttons. */
  footer?: ReactNode;
  submitText: string;
  onSubmit: () => void;
  /**
   * Runs for the cancel button and for the header's close button alike.
   */
  onCancel: () => void;
};

/** What stands in the card of a sheet that is filled in and then accepted or cancelled. */
export function SheetForm({ title, faults, children, footer, submitText, onSubmit, onCancel }: Props) {
  return (
    <FormArea {...faults}>
      <SheetHeader title={title} onClose={onCancel} />
      <FormScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        {children}
      </FormScrollView>
      {footer && <View style={styles.footer}>{footer}</View>}
      <ButtonPair
        isWide
        back={{ text: Strings.cancel, onPress: onCancel }}
        on={{ text: submitText, onPress: onSubmit }}
      />
    </FormArea>
  );
}

/**
 * Without growth a short form keeps the sheet low; with shrinking a long one scrolls instead of
 * pushing the footer and buttons out.
 */
const styles = createStyles(() => ({
  scroll: { flexShrink: 1, flexGrow: 0 },
  content: { gap: rem(12), padding: rem(16) },
  footer: { marginBottom: rem(12), paddingTop: rem(8), paddingHorizontal: rem(16), backgroundColor: colorLightestGrey },
}));
