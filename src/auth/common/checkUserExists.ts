import { isSet } from '@/app/helpers/JsonHelpers';
import type { Form } from '@/app/server/Form';
import type { Screen } from '@/ui/screen/Screen';

/** Asks whether somebody has an account with the contacts of the form. */
export const checkUserExists = (screen: Pick<Screen, 'callServer'>, form: Form, onAnswer: (exists: boolean) => void) =>
  screen.callServer({
    operation: 'CHECK_EMAIL_PHONE_EXISTS_ENCRYPTION',
    form,
    failures: 'sessionless',
    repeat: 'after reply',
    onSuccess: (found) => onAnswer(isSet(found)),
  });
