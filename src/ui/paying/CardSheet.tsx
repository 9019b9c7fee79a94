/*
 * Draws a bottom sheet with a title, a scrolling list and a pair of buttons, leaving its contents
 * and actions to the caller. The keeper supplies the delete question and the handlers for the form
 * area, while its state drives the error and loading dialogs. These are rendered inside the modal
 * card, so they belong to the sheet and not to the screen behind it.
 */
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';

import { Strings } from '../../app/Strings';
import { AppButton } from '../components/buttons/AppButton';
import { LoadingDialog } from '../components/dialogs/LoadingDialog';
import { ModalCard } from '../components/dialogs/ModalCard';
import { SheetHeader } from '../components/dialogs/SheetHeader';
import { FormArea } from '../components/fields/FormArea';
import type { AnyScreen, DialogState } from '../Screen';
import { ScreenErrorDialog } from '../ScreenErrorDialog';
import { CommonStyles } from '../theme/CommonStyles';
import { createStyles, rem } from '../theme/stylesheet';
import type { CardKeeper } from './CardKeeper';

type Props = {
  keeper: AnyScreen & Pick<CardKeeper, '_renderDeleteQuestion'>;
  /**
   * The keeper's current state, passed as its own prop so that a change in it reaches the dialogs.
   */
  state: DialogState;
  isVisible: boolean;
  title: string;
  confirmText: string;
  /**
   * Serves the backdrop, the header and Cancel alike, so it cannot tell which of them closed the
   * sheet.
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
    <ModalCard isVisible={isVisible} label={title} placement="bottom" onBackdropPress={onClose}>
      <FormArea onFaultGone={keeper._onFaultGone} onAlertBar={keeper._keepDropDownAlert}>
        <SheetHeader title={title} onClose={onClose} />
        {top}
        <ScrollView style={styles.list} contentContainerStyle={styles.content}>
          {children}
        </ScrollView>
        <View style={styles.buttons}>
          <AppButton
            isOutlineButton
            btnText={Strings.cancel}
            btnClickEvent={onClose}
            customStyle={[CommonStyles.btnMainDialogOutline, styles.button]}
          />
          <AppButton btnText={confirmText} btnClickEvent={onConfirm} customStyle={styles.button} />
        </View>
        {keeper._renderDeleteQuestion()}
        <ScreenErrorDialog screen={keeper} state={state} />
        <LoadingDialog isVisible={state.isLoading} />
      </FormArea>
    </ModalCard>
  );
}

/**
 * The list does not grow to fill the sheet: it follows its content between rem(90) and rem(540)
 * and scrolls beyond that, which keeps the buttons below it in place.
 */
const styles = createStyles(() => ({
  list: { flexGrow: 0, minHeight: rem(90), maxHeight: rem(540) },
  content: { paddingHorizontal: rem(16) },
  buttons: { flexDirection: 'row', gap: rem(10), paddingHorizontal: rem(16), paddingBottom: rem(24) },
  button: { flex: 1, height: rem(40), borderRadius: rem(20) },
}));
