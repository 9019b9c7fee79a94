import { Form } from '../app/Form';
import { Strings } from '../app/Strings';
import type { CallKind } from '../app/tables/endpoints';
import { UserManager } from '../app/UserManager';
import type { Screen } from './Screen';

/** The form of `GENERATE_OTP_ENCRYPTION`. */
export const otpForm = (emailOrPhone: string, type: string) =>
  new Form()
    .text('PrefLang', UserManager.languageCode)
    .cipherUri('EmailORMobile', emailOrPhone.trim())
    .text('type', type);

/** Has a one-time password sent before its screen opens. */
export const sendOtp = (
  screen: Pick<Screen, 'callServer' | '_showErrorDialog'>,
  form: Form,
  onSent: () => void,
  call?: CallKind,
) =>
  screen.callServer({
    operation: 'GENERATE_OTP_ENCRYPTION',
    form,
    call,
    failures: 'sessionless',
    repeat: 'after reply',
    onSuccess: (sent) =>
      Number(sent) === 1 ? onSent() : screen._showErrorDialog(false, Strings.err_msg_some_error_occurred),
  });
