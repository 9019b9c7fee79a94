import type { ReactNode } from 'react';

import { LoadingDialog } from '@/ui/components/dialogs/LoadingDialog';
import { ModalCard } from '@/ui/components/dialogs/ModalCard';
import { FormArea } from '@/ui/components/fields/FormArea';

import type { AnyScreen, DialogState } from './Screen';
import { ScreenErrorDialog } from './ScreenErrorDialog';

type Props = {
  screen: AnyScreen;
  state: DialogState;
  isVisible: boolean;
  label: string;
  onBackdropPress: () => void;
  children: ReactNode;
};

/** The frame of a sheet that checks and calls the server by itself, with the dialogs that this takes. */
export const SheetFrame = ({ screen, state, children, ...card }: Props) => (
  <ModalCard {...card} placement="bottom">
    <FormArea fault={state.fault} onFaultGone={screen._onFaultGone} onAlertBar={screen._keepDropDownAlert}>
      {children}
      <ScreenErrorDialog screen={screen} state={state} />
      <LoadingDialog isVisible={state.isLoading} />
    </FormArea>
  </ModalCard>
);
