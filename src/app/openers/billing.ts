import type { AccountRow } from '@/app/replies/accounts';
import type { TaskItem } from '@/app/replies/tracking';
import type { WizardRequest } from '@/requests/common/wizard';

import { opens } from './opener';
import { takes } from './wizardParams';

export const billing = {
  goToHighBillComplaintScreen: opens(
    'HighBillComplaintScreen',
    (
      ProcessId = '',
      TaskID = '',
      ServiceReferenceNumber = '',
      InternalStatusID: number | string = '',
      itemData?: TaskItem,
    ) => ({ ProcessId, TaskID, ServiceReferenceNumber, InternalStatusID, itemData, task: itemData }),
  ),
  goToHighBillComplaintPremiseDetailsScreen: opens('HighBillComplaintPremiseDetailsScreen', takes.jsonDataAlone),
  goToHighBillComplaintPropertyDetailsScreen: opens('HighBillPropertyDetails', takes.jsonDataAlone),
  goToHighBillComplaintsAttachmentScreen: opens('HighBillComplaintsAttachmentScreen', takes.jsonDataAlone),
  goToUpdateLeakRepport: opens('UpdateLeakReportScreen', (itemData: WizardRequest) => ({
    itemData,
    request: itemData,
  })),

  goToRequestForInstantBillsScreen: opens('RequestForInstantBillsScreen'),
  goToRequestForInstantBillDetailsScreen: opens(
    'RequestForInstantBillDetailsScreen',
    (selectedAccountObj: AccountRow) => ({
      selectedAccountObj,
    }),
  ),

  goToChangeTarrifRequestMainScreen: opens(
    'ChangeTarrifRequestMainScreen',
    (menuItem?: TaskItem, isEditMode = false) => ({ menuItem, isEditMode, task: menuItem }),
  ),
  goToChangeTarrifRequestMeterDetailsScreen: opens(
    'ChangeTarrifRequestMeterDetailsScreen',
    (jsonData: Partial<WizardRequest> = {}) => ({ jsonData, request: jsonData }),
  ),
  goToChangeTarrifRequestPremiseDetails: opens('ChangeTarrifRequestPremiseDetails', takes.jsonDataAlone),
  goToChagneTarrifRequestAttachments: opens('ChagneTarrifRequestAttachments', takes.jsonDataAlone),
};
