import type { Form } from '../../app/Form';
import { Strings } from '../../app/Strings';
import type { Screen } from '../../ui/Screen';

/** Has a one-time password sent before its screen opens. */
export const sendOtp = (screen: Pick<Screen, 'callServer' | '_showErrorDialog'>, form: Form, onSent: () => void) =>
  screen.callServer({
    operation: 'GENERATE_OTP_ENCRYPTION',
    form,
    failures: 'sessionless',
    repeat: 'after reply',
    onSuccess: (sent) =>
      Number(sent) === 1 ? onSent() : screen._showErrorDialog(false, Strings.err_msg_some_error_occurred),
  });
