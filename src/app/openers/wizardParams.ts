import type { WizardRequest } from '../../requests/common/wizard';
import type { StoredDocuments } from '../replies/requests';
import type { ServiceMenuItem } from '../replies/information';
import type { TaskItem } from '../replies/tracking';
import type { OrEmpty } from './opener';

/** The menu's row for a new request, the task for one that was sent back. */
export type RowOrTask = ServiceMenuItem | TaskItem;

/** The params that steps of several wizards take. */
export const takes = {
  // First steps
  rowOrTask: (itemClicked: RowOrTask, isEditMode = false) => ({ itemClicked, isEditMode }),
  taskAsItem: (item?: TaskItem, isEditMode = false) => ({ item, isEditMode }),
  taskAsMenuItem: (menuItem: Partial<TaskItem> = {}) => ({ menuItem }),

  // Later steps
  item: (item: WizardRequest, isEditMode = false) => ({ item, isEditMode }),
  menuItem: (menuItem: OrEmpty<WizardRequest> = {}) => ({ menuItem }),
  jsonData: (jsonData: WizardRequest, isEditMode = false) => ({ jsonData, isEditMode }),
  jsonDataAlone: (jsonData: WizardRequest) => ({ jsonData }),
  editModeAndJsonData: (isEditMode = false, jsonData: WizardRequest) => ({ isEditMode, jsonData }),
  fromMainForm: (
    jsonDataMainForm: WizardRequest,
    resultDocJson: StoredDocuments,
    itemClicked?: RowOrTask,
    isEditMode = false,
  ) => ({ jsonDataMainForm, resultDocJson, itemClicked, isEditMode }),
  fromPremise: (
    jsonDataFromPremise: WizardRequest,
    resultDocJson: StoredDocuments,
    itemClicked?: RowOrTask,
    isEditMode = false,
  ) => ({ jsonDataFromPremise, resultDocJson, itemClicked, isEditMode }),
};
