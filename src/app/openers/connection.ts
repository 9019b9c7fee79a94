import type { Lists } from '@/app/replies/lists';
import type { SavedRequest } from '@/app/replies/savedRequest';
import type { TaskItem } from '@/app/replies/tracking';
import { CONNECTION_TYPE_TEMPORARY, PROPERTY_TYPE_NEW } from '@/app/tables/connection';
import { MODES } from '@/app/tables/modes';
import type { WizardRequest } from '@/requests/common/wizard';

import { opens, type OrEmpty } from './opener';
import { takes } from './wizardParams';

export const connection = {
  goToConnectionMainScreen: opens(
    'ConnectionMainDetailsScreen',
    (
      mode: number = MODES.MODE_SINGLE_CONNECTION,
      ProcessId = '',
      TaskID = '',
      ServiceReferenceNumber = '',
      itemClicked?: TaskItem,
    ) => ({ mode, ProcessId, TaskID, ServiceReferenceNumber, itemClicked, task: itemClicked }),
  ),
  goToBuildingPermitDetailsScreen: opens(
    'BuildingPermitDetailsScreen',
    (
      mode: number = MODES.MODE_SINGLE_CONNECTION,
      connectionType: string = CONNECTION_TYPE_TEMPORARY,
      propertyType: string = PROPERTY_TYPE_NEW,
      dropDownResponse?: Lists,
      jsonData: OrEmpty<WizardRequest> = {},
      isUserType?: string,
      isUserVerified?: boolean,
      editTaskResponseData: SavedRequest = {},
    ) => ({
      mode,
      connectionType,
      propertyType,
      dropDownResponse,
      jsonData,
      isUserType,
      isUserVerified,
      editTaskResponseData,
      request: jsonData,
    }),
  ),
  goToConnectionPremiseScreen: opens(
    'ConnectionPremiseDetailsScreen',
    (
      mode: number = MODES.MODE_SINGLE_CONNECTION,
      connectionType: string = CONNECTION_TYPE_TEMPORARY,
      propertyType: string = PROPERTY_TYPE_NEW,
      jsonData: OrEmpty<WizardRequest> = {},
      premiseType?: string,
      isUserType?: string,
      isUserVerified?: boolean,
      editTaskResponseData: SavedRequest = {},
    ) => ({
      mode,
      connectionType,
      propertyType,
      jsonData,
      premiseType,
      isUserType,
      isUserVerified,
      editTaskResponseData,
      request: jsonData,
    }),
  ),
  goToConnectionOtherDetailsScreen: opens(
    'ConnectionOtherDetailsScreen',
    (
      mode: number = MODES.MODE_SINGLE_CONNECTION,
      connectionType: string = CONNECTION_TYPE_TEMPORARY,
      propertyType: string = PROPERTY_TYPE_NEW,
      jsonData: WizardRequest | [] = [],
      premiseType?: string,
      isUserType?: string,
      isUserVerified?: boolean,
      editTaskResponseData: SavedRequest = {},
    ) => ({
      mode,
      connectionType,
      propertyType,
      jsonData,
      premiseType,
      isUserType,
      isUserVerified,
      editTaskResponseData,
      request: jsonData,
    }),
  ),
  goToNewConnectionsAttachmentScreen: opens(
    'NewConnectionsAttachmentScreen',
    (
      mode: number = MODES.MODE_SINGLE_CONNECTION,
      isConnectionTransferring?: boolean,
      jsonData: OrEmpty<WizardRequest> = {},
      socialSecurityMembership?: boolean,
      isAnyDocumentEmpty?: boolean,
      nearestElectricityConnection?: string,
      premiseType?: string,
      editTaskResponseData: SavedRequest = {},
    ) => ({
      mode,
      isConnectionTransferring,
      jsonData,
      socialSecurityMembership,
      isAnyDocumentEmpty,
      nearestElectricityConnection,
      premiseType,
      editTaskResponseData,
      request: jsonData,
    }),
  ),

  goToNewAdditionalWaterConnection: opens(
    'NewAdditionalWaterConnectionScreen',
    (isEditMode = false, menuItem?: TaskItem) => ({ isEditMode, menuItem, task: menuItem }),
  ),
  goToNewAdditionalWaterConnectionPremiseDetails: opens(
    'NewAdditionalWaterConnectionPremiseDetails',
    takes.editModeAndJsonData,
  ),
  goToNewAdditionalWaterConnectionAttachments: opens(
    'NewAdditionalWaterConnectionAttachmentsScreen',
    takes.editModeAndJsonData,
  ),
};
