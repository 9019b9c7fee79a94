import { isSet } from '@/app/helpers/JsonHelpers';
import type { TaskItem } from '@/app/replies/tracking';
import { Form } from '@/app/server/Form';
import { UserManager } from '@/app/session/UserManager';

export const myTasksForm = (userId: number) =>
  new Form().text('Status', 'Pending').text('langCode', UserManager.languageCode).cipherUri('UserID', userId);

export const isHidden = ({ Hide }: TaskItem) => isSet(Hide);

/** Pending tasks, and hidden ones with their tick. A row with any other mark is in neither list. */
export const splitTasks = (rows: TaskItem[]) => ({
  pending: rows.filter(({ Hide }) => Hide == null),
  hidden: rows.filter(isHidden).map((row) => ({ ...row, isChecked: true })),
});
