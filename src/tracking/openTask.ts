import { MyNavigation, type Caller } from '../app/MyNavigation';
import type { TaskItem } from '../app/replies/tracking';
import { MODES } from '../app/tables/modes';

const SURVEY = 151;

type Opener = readonly [open: keyof typeof MyNavigation, values: (task: TaskItem) => unknown[]];

const ids = (task: TaskItem) => [task.ProcessId, task.TaskID, task.ServiceReferenceNumber];
const taskAndEdit = (task: TaskItem) => [task, true];
const editAndTask = (task: TaskItem) => [true, task];
const taskOnly = (task: TaskItem) => [task];

/** The first screen of each service's wizard, and what tells it that it edits a request. */
export const taskOpeners: Record<string, Opener> = {
  KUNEWCON: ['goToConnectionMainScreen', (task) => [MODES.MODE_EDIT_TASK_SINGLE_CONNECTION, ...ids(task), task]],
  KUMULTNC: ['goToConnectionMainScreen', (task) => [MODES.MODE_EDIT_TASK_MULTIPLE_CONNECTION, ...ids(task), task]],
  KUNCADD: ['goToNewAdditionalWaterConnection', editAndTask],
  CMBILLDC: ['goToHighBillComplaintScreen', (task) => [...ids(task), task.InternalStatusID, task]],
  KUTRFCHG: ['goToChangeTarrifRequestMainScreen', taskAndEdit],
  CMCACWRK: ['goToComplainAboutContractorWorkmanshipScreen', ids],
  CMILLCON: ['goToIllegalWaterConnectionMainDetailsScreen', taskAndEdit],
  BRELTGC: ['goToGenericComplaintMainScreen', editAndTask],
  CMMTRREP: ['goToRequestForMeterReplacementStoppedMeterScreen', (task) => [...ids(task), task]],
  CMSMM: ['goToStolenOrMissingMeterMainDetailsScreen', taskAndEdit],
  CMCOMDC: ['goToComplaintAboutDisconnectionMainScreen', taskOnly],
  CMPERDIS: ['goToPermanentWaterDisconnectionMainDetailsScreen', taskAndEdit],
  CMSPR: ['goToRelocationExistingMeterMainDetailsScreen', taskAndEdit],
  CMCOMRC: ['goToRequestForReconnectionScreen', taskOnly],
  KUCHGOWN: ['goToRequestForChangeOwnershipMainScreen', taskOnly],
  KUVACPREMISE: ['goToReportVacantPremiseMainDetailsScreen', taskAndEdit],
  CMPAYPLN: ['goToPayPlanRequestMainScreen', taskOnly],
  CMNOCR: ['goToNocRequestMainDetailsScreen', taskAndEdit],
  BRELTNC: ['goToNewConnectionSewageMainScreen', taskAndEdit],
  BRELTNOC: ['goToNocWasteWater', taskAndEdit],
  WWAR: ['goToAssetRelocationReqDetails', taskAndEdit],
  WWRTE: ['goToTreatedRequestDetailsScreen', taskAndEdit],
  WWVEMO: ['goToVemoOrderFullfillmentRequestDetailsScreen', taskAndEdit],
  BRELTLAB: ['goToCentralLabApplicationDetails', taskAndEdit],
  WWSMR: ['goToEnterAccountNo', (task) => [MODES.MODE_SELECT_ACCOUNT_NO, task, true]],
};

/** Opens the survey or the wizard of a task. False when the service is unknown, and nothing opens. */
export function openTask(caller: Caller, task: TaskItem): boolean {
  if (task.InternalStatusID == SURVEY) {
    MyNavigation.goToSurveyFormMainScreen(caller, task);
    return true;
  }
  if (!Object.hasOwn(taskOpeners, task.ServiceCode)) return false;
  const [open, values] = taskOpeners[task.ServiceCode];
  (MyNavigation[open] as (caller: Caller, ...values: unknown[]) => void)(caller, ...values(task));
  return true;
}
