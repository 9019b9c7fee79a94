import { Form } from '@/app/server/Form';

/** The tasks to be hidden from now on; every other one is pending again. */
export const hiddenTasksForm = (userId: number, taskIds: string[]) =>
  new Form().cipherUri('UserID', userId).cipherUri('TaskList', [...new Set(taskIds)].join(','));
