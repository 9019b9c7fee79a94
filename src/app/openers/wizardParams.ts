import type { StoredDocuments } from '../replies/requests';
import type { ServiceMenuItem } from '../replies/information';
import type { TaskItem } from '../replies/tracking';

/** The menu's row for a new request, the task for one that was sent back. */
export type RowOrTask = ServiceMenuItem | TaskItem;

/** The params that steps of several wizards take. */
export const takes = {
  // First steps
  rowOrTask: (itemClicked: RowOrTask, isEditMode = false) => ({ itemClicked, isEditMode }),
  taskAsItem: (item?: TaskItem, isEditMode = false) => ({ item, isEditMode }),
  taskAsMenuItem: (menuItem: Partial<TaskItem> = {}) => ({ menuItem }),

  // Later steps: the object is the request so far
  item: (item: object, isEditMode = false) => ({ item, isEditMode }),
  menuItem: (menuItem: object = {}) => ({ menuItem }),
  jsonData: (jsonData: object, isEditMode = false) => ({ jsonData, isEditMode }),
  jsonDataAlone: (jsonData: object) => ({ jsonData }),
  editModeAndJsonData: (isEditMode = false, jsonData: object) => ({ isEditMode, jsonData }),
  fromMainForm: (
    jsonDataMainForm: object,
    resultDocJson: StoredDocuments,
    itemClicked?: RowOrTask,
    isEditMode = false,
  ) => ({ jsonDataMainForm, resultDocJson, itemClicked, isEditMode }),
  fromPremise: (
    jsonDataFromPremise: object,
    resultDocJson: StoredDocuments,
    itemClicked?: RowOrTask,
    isEditMode = false,
  ) => ({ jsonDataFromPremise, resultDocJson, itemClicked, isEditMode }),
};
