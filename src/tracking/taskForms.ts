import { Form } from '../app/Form';
import { UserManager } from '../app/UserManager';

export const myTasksForm = (userId: number) =>
  new Form().text('Status', 'Pending').text('langCode', UserManager.languageCode).cipherUri('UserID', userId);

/** The tasks to be hidden from now on; every other one is pending again. */
export const hiddenTasksForm = (userId: number, taskIds: string[]) =>
  new Form().cipherUri('UserID', userId).cipherUri('TaskList', [...new Set(taskIds)].join(','));
