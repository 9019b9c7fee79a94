import type { StoredDocuments } from '@/app/replies/requests';
import type { WizardRequest } from '@/requests/common/wizard';

import { opens } from './opener';
import { takes, type RowOrTask } from './wizardParams';

const disconnectionStep = (
  itemClicked: RowOrTask | undefined,
  jsonDataMainForm: WizardRequest,
  resultDocJson: StoredDocuments,
  isEditMode = false,
) => ({ itemClicked, jsonDataMainForm, resultDocJson, isEditMode, request: jsonDataMainForm });

export const supply = {
  goToComplaintAboutDisconnectionMainScreen: opens('ComplaintAboutDisconnectionMainScreen', takes.taskAsMenuItem),
  goToComplaintAboutDisconnectionPremiseScreen: opens('ComplaintAboutDisconnectionPremiseScreen', takes.jsonDataAlone),
  goToComplaintAboutDisconnectionAttachmentScreen: opens(
    'ComplaintAboutDisconnectionAttachmentScreen',
    takes.jsonDataAlone,
  ),

  goToPermanentWaterDisconnectionMainDetailsScreen: opens(
    'PermanentWaterDisconnectionMainDetailsScreen',
    takes.rowOrTask,
  ),
  goToPermanentWaterDisconnectionPremiseDetailsScreen: opens(
    'PermanentWaterDisconnectionPremiseDetailsScreen',
    disconnectionStep,
  ),
  goToPermanentWaterDisconnectionMeterDetailsScreen: opens(
    'PermanentWaterDisconnectionMeterDetailsScreen',
    disconnectionStep,
  ),
  goToPermanentWaterDisconnectionAttachmentsScreen: opens(
    'PermanentWaterDisconnectionAttachmentsScreen',
    disconnectionStep,
  ),

  goToRelocationExistingMeterMainDetailsScreen: opens('RelocationExistingMeterMainDetailsScreen', takes.rowOrTask),
  goToRelocationExistingMeterPremiseDetailsScreen: opens(
    'RelocationExistingMeterPremiseDetailsScreen',
    takes.fromMainForm,
  ),
  goToRelocationExistingMeterAttachmentsScreen: opens('RelocationExistingMeterAttachmentsScreen', takes.fromPremise),

  goToRequestForReconnectionScreen: opens('RequestForReconnectionScreen', takes.taskAsMenuItem),
  goToRequestForRelocationPremiseDetailsScreen: opens('RequestForReconnectionPremiseDetailsScreen', takes.menuItem),
  goToRequestForReconnectionAttachmentScreen: opens('RequestForReconnectionAttachmentScreen', takes.menuItem),
};
