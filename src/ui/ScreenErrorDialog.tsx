import { Strings } from '../app/Strings';
import { ConfirmDialog } from './components/dialogs/ConfirmDialog';
import { ErrorDialog } from './components/dialogs/ErrorDialog';
import type { AnyScreen, DialogState } from './Screen';
import { UnansweredDialog } from './UnansweredDialog';

type Props = { screen: AnyScreen; state: DialogState };

/** Tells the errors of a screen. `ScreenFrame` holds one already. */
export function ScreenErrorDialog({ screen, state }: Props) {
  const { isErrorDialogVisible, isNetworkError, errMsg, doubt, answerResend } = state;
  return (
    <>
      <ErrorDialog
        isVisible={isErrorDialogVisible}
        isNetworkError={isNetworkError}
        errMsg={errMsg}
        onOkClick={screen._manageErrorDialogClick}
      />
      <UnansweredDialog doubt={doubt} onClose={screen._closeDoubt} />
      <ConfirmDialog
        isVisible={!!answerResend}
        titleMsg={Strings.unanswered_question}
        yesText={Strings.unanswered_send_again}
        onCancelClick={() => answerResend?.(false)}
        onYesClick={() => answerResend?.(true)}
      />
    </>
  );
}
