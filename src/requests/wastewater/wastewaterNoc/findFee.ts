/*
 * Finds out whether a request can be paid right away, in two calls that depend on each other. The
 * first gives the task and its status, and the second uses the task's ProcessId to load the saved
 * request with the fee. Any gap on the way ends in undefined.
 */
import { isSame, textOf } from '@/app/helpers/JsonHelpers';
import type { TaskItem } from '@/app/replies/tracking';
import type { NewTask } from '@/app/replies/wastewater';
import { Form } from '@/app/server/Form';
import { Strings } from '@/app/texts/Strings';
import { savedRequestForm } from '@/shared/tasks/savedRequestForm';
import type { AnyScreen } from '@/ui/screen/Screen';

import { wastewaterNoc } from './wizard';

const PAYMENT_DUE = '330';

const silently = { offline: 'silent', failures: 'quiet' } as const;

/** The task and the fee of a request that was just sent. Nothing while the server can't name both. */
export async function findFee(
  screen: Pick<AnyScreen, 'callServer'>,
  userGuid: string | undefined,
  requestNumber: string,
) {
  // Stays undefined when the call brings no reply, which the test below treats like a task that
  // isn't there yet.
  let found: NewTask | undefined;
  await screen.callServer({
    operation: 'GET_TASK_ID',
    form: new Form().text('UserId', userGuid).text('RequestNumber', requestNumber),
    ...silently,
    expired: 'silent',
    onSuccess: (task) => (found = task),
  });
  if (!found?.ProcessId || !isSame(found.InternalStatusID, PAYMENT_DUE)) return undefined;
  // The order of the spread matters: values that the reply really has replace the defaults above
  // it, while its empty ones are filtered out and can't erase them.
  const task: Partial<TaskItem> = {
    // The payment and its report name these too.
    Service: Strings.noc_request,
    ServiceCode: wastewaterNoc.serviceCode,
    ServiceReferenceNumber: requestNumber,
    TaskID: found.TaskId ?? undefined,
    ...Object.fromEntries(Object.entries(found).filter(([, value]) => textOf(value))),
    ProcessId: found.ProcessId,
  };
  // Its payment could not be reported.
  if (!task.TaskID) return undefined;

  let fee = 0;
  await screen.callServer({
    operation: 'GET_PANNEL_DATE',
    form: savedRequestForm(wastewaterNoc.serviceCode, task.ProcessId),
    ...silently,
    // A missing fee becomes NaN, and NaN > 0 is false, so it ends like a fee of 0. The text '20.5'
    // becomes 20.5.
    onSuccess: ({ ResultData }) => (fee = Number(ResultData?.ServiceFees)),
  });
  return fee > 0 ? { task, fee } : undefined;
}
