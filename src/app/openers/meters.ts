import type { TaskItem } from '../replies/tracking';
import { opens } from './opener';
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
    (jsonDataMainForm: object, editTaskForMeterReplacementdata: object = {}) => ({
      jsonDataMainForm,
      editTaskForMeterReplacementdata,
    }),
  ),
  goToRequestForMeterReplacementStoppedMeterAttachment: opens(
    'RequestForMeterReplacementStoppedMeterAttachment',
    (jsonDataFromPremise: object, editTaskForMeterReplacementdata: object = {}) => ({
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
