import type { Form } from '../../app/Form';
import type { Screen } from '../../ui/Screen';

/** Asks whether somebody has an account with the contacts of the form. */
export const checkUserExists = (screen: Pick<Screen, 'callServer'>, form: Form, onAnswer: (exists: boolean) => void) =>
  screen.callServer<unknown>({
    operation: 'CHECK_EMAIL_PHONE_EXISTS_ENCRYPTION',
    form,
    refused: 'some error',
    expired: 'some error',
    repeat: 'after reply',
    onSuccess: (found) => onAnswer(Number(found) === 1),
  });
