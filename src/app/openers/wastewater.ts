import type { DisclaimerRow } from '@/app/replies/lists';
import type { PanelData, StoredDocuments } from '@/app/replies/requests';
import type { SavedRequest } from '@/app/replies/savedRequest';
import type { TaskItem } from '@/app/replies/tracking';
import type { WizardRequest } from '@/requests/common/wizard';

import { opens } from './opener';
import { takes, taskIn, type RowOrTask } from './wizardParams';

const nocStep = (
  menuItem: RowOrTask | undefined,
  disclaimer: DisclaimerRow | undefined,
  processData: WizardRequest,
  isEditMode = false,
  resultDataJson?: SavedRequest,
  resultDocJson?: StoredDocuments,
) => ({ menuItem, disclaimer, processData, isEditMode, resultDataJson, resultDocJson, request: processData });

export const wastewater = {
  goToNocRequestMainDetailsScreen: opens('NocRequestMainDetailsScreen', (menuItem: RowOrTask, isEditMode = false) => ({
    menuItem,
    isEditMode,
    task: taskIn(menuItem, isEditMode),
  })),
  goToNocRequestLocationDetailsScreen: opens('NocRequestLocationDetailsScreen', nocStep),
  goToNocRequestAttachmentsScreen: opens('NocRequestAttachmentsScreen', nocStep),

  goToNewConnectionSewageMainScreen: opens('NewConnectionSewageMainScreen', takes.taskAsItem),
  goToNewConnectionSewagePeroprtyDetailsScreen: opens(
    'NewConnectionSewagePropertyDetails',
    (jsonData: WizardRequest, panelData: PanelData, isEditMode = false) => ({
      jsonData,
      panelData,
      isEditMode,
      request: jsonData,
    }),
  ),
  goToNewConnectionSewageCalculateDischargeFlow: opens('NewConnectionSewageCalculateDischargeFlow', takes.jsonData),

  goToNocWasteWater: opens('NocWasteWaterMainScreen', takes.taskAsItem),
  goToNocWasterWaterApplicationDetails: opens('NocWasteWaterAppDetailsScreen', takes.jsonData),
  goToNocSpecialRequestScreen: opens('NocWasteWaterSpecialRequestScreen', takes.jsonData),
  goToNocWaterConnnectionMapScreen: opens('NocWaterConnectionMapScreen', takes.jsonData),
  goToNocWaterAttachmentScreen: opens('NocWasteWaterAttachmentsScreen', takes.jsonData),
  goToSewageConnectionSendBack: opens('SewageConnectionSendBackScreen', (item: TaskItem) => ({ item })),
};
