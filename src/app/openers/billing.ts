import type { TaskItem } from '../replies/tracking';
import { opens } from './opener';
import { takes } from './wizardParams';

const highBillStep = (
  jsonData: object,
  Disclimer: object[] = [],
  editTaskResponseDataHighBill: object = {},
  isUpdateLeakageReport = '',
  itemData: Partial<TaskItem> = {},
) => ({ jsonData, Disclimer, editTaskResponseDataHighBill, isUpdateLeakageReport, itemData });

export const billing = {
  goToHighBillComplaintScreen: opens(
    'HighBillComplaintScreen',
    (
      ProcessId = '',
      TaskID = '',
      ServiceReferenceNumber = '',
      InternalStatusID: number | string = '',
      itemData: Partial<TaskItem> = {},
    ) => ({ ProcessId, TaskID, ServiceReferenceNumber, InternalStatusID, itemData }),
  ),
  goToHighBillComplaintPremiseDetailsScreen: opens(
    'HighBillComplaintPremiseDetailsScreen',
    (
      customerInfoServiceArray: object = {},
      Disclimer: object[] = [],
      editTaskResponseDataHighBill: object = {},
      isUpdateLeakageReport = '',
      itemData: Partial<TaskItem> = {},
    ) => ({ customerInfoServiceArray, Disclimer, editTaskResponseDataHighBill, isUpdateLeakageReport, itemData }),
  ),
  goToHighBillComplaintPropertyDetailsScreen: opens('HighBillPropertyDetails', highBillStep),
  goToHighBillComplaintsAttachmentScreen: opens('HighBillComplaintsAttachmentScreen', highBillStep),
  goToUpdateLeakRepport: opens('UpdateLeakReportScreen', (itemData: object) => ({ itemData })),

  goToRequestForInstantBillsScreen: opens('RequestForInstantBillsScreen'),
  goToRequestForInstantBillDetailsScreen: opens('RequestForInstantBillDetailsScreen', (selectedAccountObj: object) => ({
    selectedAccountObj,
  })),

  goToChangeTarrifRequestMainScreen: opens(
    'ChangeTarrifRequestMainScreen',
    (menuItem?: TaskItem, isEditMode = false) => ({ menuItem, isEditMode }),
  ),
  goToChangeTarrifRequestMeterDetailsScreen: opens(
    'ChangeTarrifRequestMeterDetailsScreen',
    (jsonData: object = {}) => ({ jsonData }),
  ),
  goToChangeTarrifRequestPremiseDetails: opens('ChangeTarrifRequestPremiseDetails', takes.jsonDataAlone),
  goToChagneTarrifRequestAttachments: opens('ChagneTarrifRequestAttachments', takes.jsonDataAlone),
};
