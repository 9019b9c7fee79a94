import { ErrorDialog } from './components/dialogs/ErrorDialog';
import type { DialogState, Screen } from './Screen';

/** Tells the errors of a screen. `ScreenFrame` holds one already. */
export function ScreenErrorDialog({ screen }: { screen: Screen<any, any, any> }) {
  const { isErrorDialogVisible, isNetworkError, errMsg } = screen.state as DialogState;
  return (
    <ErrorDialog
      isVisible={isErrorDialogVisible}
      isNetworkError={isNetworkError}
      errMsg={errMsg}
      onOkClick={screen._manageErrorDialogClick}
    />
  );
}
