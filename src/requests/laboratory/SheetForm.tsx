import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Strings } from '../../app/Strings';
import { AppButton } from '../../ui/components/buttons/AppButton';
import { SheetHeader } from '../../ui/components/dialogs/SheetHeader';
import { FormArea } from '../../ui/components/fields/FormArea';
import { FormScrollView } from '../../ui/components/fields/FormScrollView';
import { CommonStyles } from '../../ui/theme/CommonStyles';
import { createStyles, rem } from '../../ui/theme/stylesheet';

type Props = {
  title: string;
  faults: Omit<ComponentProps<typeof FormArea>, 'children'>;
  children: ReactNode;
  /** Stays in sight, above the buttons. */
  footer?: ReactNode;
  submitText: string;
  onSubmit: () => void;
  onCancel: () => void;
};

/** What stands in the card of a sheet that is filled in and then accepted or cancelled. */
export function SheetForm({ title, faults, children, footer, submitText, onSubmit, onCancel }: Props) {
  const paddingBottom = useSafeAreaInsets().bottom + rem(16);
  return (
    <FormArea {...faults}>
      <SheetHeader title={title} onClose={onCancel} />
      <FormScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        {children}
      </FormScrollView>
      <View style={[styles.content, { paddingTop: rem(4), paddingBottom }]}>
        {footer}
        <View style={CommonStyles.buttonRow}>
          <AppButton isOutlineButton btnText={Strings.cancel} btnClickEvent={onCancel} />
          <AppButton btnText={submitText} btnClickEvent={onSubmit} />
        </View>
      </View>
    </FormArea>
  );
}

const styles = createStyles(() => ({
  scroll: { flexShrink: 1, flexGrow: 0 },
  content: { gap: rem(12), padding: rem(16) },
}));
