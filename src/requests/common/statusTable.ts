import type { WizardRequest } from './wizard';

/** By the task's InternalStatusID. 'none' is a task without one, and 'other' any that the table doesn't name. */
type Table<Subject> = Record<'new' | 'other', Subject[]> & { none?: Subject[]; [status: number]: Subject[] };

/** Makes a wizard's question "may the customer see to this now?" of a table of what each status allows. */
export const statusTable =
  <Subject extends string>(table: Table<Subject>) =>
  ({ task }: WizardRequest, subject: Subject): boolean => {
    const status = task ? String(task.InternalStatusID ?? 'none') : 'new';
    const [, allowed = table.other] = Object.entries(table).find(([name]) => name === status) ?? [];
    return allowed.includes(subject);
  };
