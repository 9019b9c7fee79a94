/** A request that the utility sent back to the customer. Wizards take the whole record as their parameter. */
export type TaskItem = {
  TaskID: string;
  ProcessId: string;
  ServiceReferenceNumber: string;
  ServiceCode: string;
  Service: string;
  Date: string;
  Status: string;
  Hide: number | string | null;
  InternalStatusID: number | string;
  BaseReference?: string;
  Requester?: string;
  ContactNo?: string;
  Governorate?: string;
  Wilayat?: string;
  /** The tick of a hidden row in the sheet of pending tasks. */
  isChecked?: boolean;
};

export const isHidden = ({ Hide }: TaskItem) => Hide == 1;

/** Pending tasks, and hidden ones with their tick. A row with any other mark is in neither list. */
export const splitTasks = (rows: TaskItem[]) => ({
  pending: rows.filter(({ Hide }) => Hide == null),
  hidden: rows.filter(isHidden).map((row) => ({ ...row, isChecked: true })),
});
