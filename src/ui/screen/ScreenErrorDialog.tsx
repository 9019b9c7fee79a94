import { ConfirmDialog } from '@/ui/components/dialogs/ConfirmDialog';
import { ErrorDialog } from '@/ui/components/dialogs/ErrorDialog';

import type { AnyScreen, DialogState } from './Screen';
import { UnansweredDialog } from './UnansweredDialog';

type Props = { screen: AnyScreen; state: DialogState };

/** Tells the errors of a screen. `ScreenFrame` holds one already. */
export function ScreenErrorDialog({ screen, state }: Props) {
  const { isErrorDialogVisible, isNetworkError, errMsg, doubt, question } = state;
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
        isVisible={!!question}
        titleMsg={question?.text ?? ''}
        yesText={question?.yesText}
        cancelText={question?.noText}
        onCancelClick={() => question?.answer(false)}
        onYesClick={() => question?.answer(true)}
      />
    </>
  );
}
