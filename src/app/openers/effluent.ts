import type { TaskItem } from '@/app/replies/tracking';
import type { WizardRequest } from '@/requests/common/wizard';

import { opens } from './opener';
import { takes } from './wizardParams';

export const effluent = {
  goToAssetRelocationReqDetails: opens('AssetRelocationReqDetails', takes.taskAsItem),
  goToAssetRelocationAppDetails: opens(
    'AssetRelocationApplicationDetails',
    (item: WizardRequest, isEditMode = false, EditTask?: TaskItem) => ({ item, isEditMode, EditTask, request: item }),
  ),
  goToAssetRelocationPropertyDetails: opens('AssetRelocationPropertyDetails', takes.item),
  goToAssetRelocationAttachment: opens('AssetRelocationAttachments', takes.item),

  goToTreatedRequestDetailsScreen: opens('TreatedRequestDetailsScreen', takes.taskAsItem),
  goToTreatedApplicatDetailsScreen: opens('TreatedApplicatDetailsScreen', takes.item),
  goToTreatedPropertyDetailsScreen: opens('TreatedPropertyDetailsScreen', takes.item),
  goToTreatedAttachmentsScreen: opens('TreatedAttachmentsScreen', takes.item),
};
