import { isSame } from '@/app/helpers/JsonHelpers';
import { MyNavigation, type Caller } from '@/app/navigation/MyNavigation';
import type { TaskItem } from '@/app/replies/tracking';
import { services } from '@/services/list';

const SURVEY = 151;

/** Opens the survey or the wizard of a task. False when the service is unknown, and nothing opens. */
export function openTask(caller: Caller, task: TaskItem): boolean {
  const open = isSame(task.InternalStatusID, SURVEY)
    ? MyNavigation.goToSurveyFormMainScreen
    : services.find(({ code }) => code === task.ServiceCode)?.reopen;
  open?.(caller, task);
  return !!open;
}
