import type { WizardRequest } from '../../requests/common/wizard';
import type { PanelData } from '../replies/requests';
import type { TaskItem } from '../replies/tracking';
import { opens, type OrEmpty } from './opener';
import { takes } from './wizardParams';

export const meters = {
  goToRequestForMeterReplacementStoppedMeterScreen: opens(
    'RequestForMeterReplacementStoppedMeterScreen',
    (ProcessId?: string, TaskID = '', ServiceReferenceNumber = '', itemClicked: Partial<TaskItem> = {}) => ({
      ProcessId,
      TaskID,
      ServiceReferenceNumber,
      itemClicked,
    }),
  ),
  goToRequestForMeterReplacementPremiseDetailsScreen: opens(
    'RequestForMeterReplacementPremiseDetailsScreen',
    (jsonDataMainForm: WizardRequest, editTaskForMeterReplacementdata: OrEmpty<PanelData> = {}) => ({
      jsonDataMainForm,
      editTaskForMeterReplacementdata,
    }),
  ),
  goToRequestForMeterReplacementStoppedMeterAttachment: opens(
    'RequestForMeterReplacementStoppedMeterAttachment',
    (jsonDataFromPremise: WizardRequest, editTaskForMeterReplacementdata: OrEmpty<PanelData> = {}) => ({
      jsonDataFromPremise,
      editTaskForMeterReplacementdata,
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
