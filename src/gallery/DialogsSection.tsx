import { useState } from 'react';

import { Strings } from '@/app/texts/Strings';
import { ConfirmDialog } from '@/ui/components/dialogs/ConfirmDialog';
import { ErrorDialog } from '@/ui/components/dialogs/ErrorDialog';
import { InfoOkDialog } from '@/ui/components/dialogs/InfoOkDialog';
import { LoadingDialog } from '@/ui/components/dialogs/LoadingDialog';
import { SuccessDialog } from '@/ui/components/dialogs/SuccessDialog';
import { colorErrorRed } from '@/ui/theme/Colors';

import { OpenButtons } from './OpenButtons';

const names = [
  'Error',
  'Long error',
  'Network error',
  'Loading, then error',
  'Question',
  'Question with heading',
  'Success',
  'Request number',
  'Payment follows',
  'Notice',
] as const;

export function DialogsSection() {
  const [shown, setShown] = useState<(typeof names)[number] | 'Error after loading'>();
  const close = () => setShown(undefined);
  const open = (name: (typeof names)[number]) => {
    setShown(name);
    if (name === 'Loading, then error') setTimeout(() => setShown('Error after loading'), 1500);
  };
  return (
    <>
      <OpenButtons names={names} onOpen={open} />
      <ErrorDialog
        isVisible={shown === 'Error' || shown === 'Error after loading'}
        errMsg={Strings.err_msg_some_error_occurred}
        onOkClick={close}
      />
      <ErrorDialog
        isVisible={shown === 'Long error'}
        errMsg={`${Strings.contact_if_existing_user} `.repeat(12)}
        onOkClick={close}
      />
      <ErrorDialog isVisible={shown === 'Network error'} isNetworkError onOkClick={close} />
      <ConfirmDialog
        isVisible={shown === 'Question'}
        titleMsg={Strings.confirm_change_app_language}
        yesText={Strings.yes}
        cancelText={Strings.no}
        onYesClick={close}
        onCancelClick={close}
      />
      <ConfirmDialog
        isVisible={shown === 'Question with heading'}
        topTitle={Strings.delete_account}
        titleMsg={Strings.confirm_cancel_smr_msg}
        yesText={Strings.yes}
        cancelText={Strings.no}
        okBgColor={colorErrorRed}
        onYesClick={close}
        onCancelClick={close}
      />
      <SuccessDialog isVisible={shown === 'Success'} successMsg={Strings.success_msg_account_added} onOkClick={close} />
      <SuccessDialog
        isVisible={shown === 'Request number'}
        topTitle={Strings.thank_you.toUpperCase()}
        successMsg={Strings.request_complete_msg}
        showRequestNoBox
        requestNoTitle={Strings.your_request_number_is}
        requestNo="SR-2026-0012345"
        onOkClick={close}
      />
      <SuccessDialog
        isVisible={shown === 'Payment follows'}
        topTitle={Strings.thank_you.toUpperCase()}
        successMsg={Strings.request_complete_msg}
        showRequestNoBox
        requestNo="SR-2026-0012345"
        isForDirectPayment
        makePayment={close}
        onOkClick={close}
      />
      <InfoOkDialog
        isVisible={shown === 'Notice'}
        titleMsg={Strings.contact_if_existing_user}
        okText={Strings.ok}
        onOkClick={close}
      />
      <LoadingDialog isVisible={shown === 'Loading, then error'} />
    </>
  );
}
