import { isSet } from '@/app/helpers/JsonHelpers';
import { Form } from '@/app/server/Form';
import { UserManager } from '@/app/session/UserManager';
import type { CallKind } from '@/app/tables/endpoints';
import { Strings } from '@/app/texts/Strings';
import type { Screen } from '@/ui/screen/Screen';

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
    onSuccess: (sent) => (isSet(sent) ? onSent() : screen._showErrorDialog(false, Strings.err_msg_some_error_occurred)),
  });
