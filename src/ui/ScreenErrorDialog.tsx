import { ErrorDialog } from './components/dialogs/ErrorDialog';
import type { AnyScreen, DialogState } from './Screen';

type Props = { screen: AnyScreen; state: DialogState };

/** Tells the errors of a screen. `ScreenFrame` holds one already. */
export function ScreenErrorDialog({ screen, state }: Props) {
  const { isErrorDialogVisible, isNetworkError, errMsg } = state;
  return (
    <ErrorDialog
      isVisible={isErrorDialogVisible}
      isNetworkError={isNetworkError}
      errMsg={errMsg}
      onOkClick={screen._manageErrorDialogClick}
    />
  );
}
