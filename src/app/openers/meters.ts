import type { PanelData } from '@/app/replies/requests';
import type { TaskItem } from '@/app/replies/tracking';
import type { WizardRequest } from '@/requests/common/wizard';

import { opens, type OrEmpty } from './opener';
import { takes } from './wizardParams';

export const meters = {
  goToRequestForMeterReplacementStoppedMeterScreen: opens(
    'RequestForMeterReplacementStoppedMeterScreen',
    (ProcessId?: string, TaskID = '', ServiceReferenceNumber = '', itemClicked?: TaskItem) => ({
      ProcessId,
      TaskID,
      ServiceReferenceNumber,
      itemClicked,
      task: itemClicked,
    }),
  ),
  goToRequestForMeterReplacementPremiseDetailsScreen: opens(
    'RequestForMeterReplacementPremiseDetailsScreen',
    (jsonDataMainForm: WizardRequest, editTaskForMeterReplacementdata: OrEmpty<PanelData> = {}) => ({
      jsonDataMainForm,
      editTaskForMeterReplacementdata,
      request: jsonDataMainForm,
    }),
  ),
  goToRequestForMeterReplacementStoppedMeterAttachment: opens(
    'RequestForMeterReplacementStoppedMeterAttachment',
    (jsonDataFromPremise: WizardRequest, editTaskForMeterReplacementdata: OrEmpty<PanelData> = {}) => ({
      jsonDataFromPremise,
      editTaskForMeterReplacementdata,
      request: jsonDataFromPremise,
    }),
  ),
  gotoMeterReplacementInstallmentScreen: opens('MeterReplacementInstallmentScreen', takes.item),

  goToStolenOrMissingMeterMainDetailsScreen: opens('StolenOrMissingMeterMainDetailsScreen', takes.rowOrTask),
  goToStolenOrMissingMeterPremiseDetailsScreen: opens('StolenOrMissingMeterPremiseDetailsScreen', takes.fromMainForm),
  goToStolenOrMissingMeterAttachmentsScreen: opens('StolenOrMissingMeterAttachmentsScreen', takes.fromPremise),

  goToPermanentWaterDisconnectionScreen: opens('PermanentWaterDisconnectionScreen'),
  goToComplaintMeterReconnectionScreen: opens('ComplaintMeterReconnectionScreen'),
  goToComplaintMeterReplacementScreen: opens('MeterReplacementScreen'),
};
