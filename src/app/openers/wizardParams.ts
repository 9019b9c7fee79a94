import type { ServiceMenuItem } from '@/app/replies/information';
import type { StoredDocuments } from '@/app/replies/requests';
import type { TaskItem } from '@/app/replies/tracking';
import type { WizardRequest } from '@/requests/common/wizard';

/** The menu's row for a new request, the task for one that was sent back. */
export type RowOrTask = ServiceMenuItem | TaskItem;

/** Only an edit has a task. A new request may have another record in its place. */
export const taskIn = (item: object | undefined, isEditMode: boolean) => (isEditMode ? (item as TaskItem) : undefined);

/**
 * The params that steps of several wizards take. Every first step is told its `task`, every later one its `request`.
 * The older names beside them are given with these routes, and hardly a step reads one; a new route needs none.
 */
export const takes = {
  // First steps
  rowOrTask: (itemClicked: RowOrTask, isEditMode = false) => ({
    itemClicked,
    isEditMode,
    task: taskIn(itemClicked, isEditMode),
  }),
  taskAsItem: (item?: TaskItem, isEditMode = false) => ({ item, isEditMode, task: item }),
  taskAsMenuItem: (menuItem?: TaskItem) => ({ menuItem, task: menuItem }),
  /** Of a request that never comes back. */
  editModeAlone: (isEditMode = false) => ({ isEditMode, task: undefined }),

  // Later steps
  item: (item: WizardRequest, isEditMode = false) => ({ item, isEditMode, request: item }),
  menuItem: (menuItem: WizardRequest) => ({ menuItem, request: menuItem }),
  jsonData: (jsonData: WizardRequest, isEditMode = false) => ({ jsonData, isEditMode, request: jsonData }),
  jsonDataAlone: (jsonData: WizardRequest) => ({ jsonData, request: jsonData }),
  editModeAndJsonData: (isEditMode = false, jsonData: WizardRequest) => ({ isEditMode, jsonData, request: jsonData }),
  fromMainForm: (
    jsonDataMainForm: WizardRequest,
    resultDocJson: StoredDocuments,
    itemClicked?: RowOrTask,
    isEditMode = false,
  ) => ({ jsonDataMainForm, resultDocJson, itemClicked, isEditMode, request: jsonDataMainForm }),
  fromPremise: (
    jsonDataFromPremise: WizardRequest,
    resultDocJson: StoredDocuments,
    itemClicked?: RowOrTask,
    isEditMode = false,
  ) => ({ jsonDataFromPremise, resultDocJson, itemClicked, isEditMode, request: jsonDataFromPremise }),
};
