import type { TaskItem } from '@/app/replies/tracking';
import { Form } from '@/app/server/Form';
import type { WizardRequest } from '@/requests/common/wizard';

import { opens } from './opener';
import { takes, taskIn, type RowOrTask } from './wizardParams';

export const complaints = {
  goToReportWaterLeakage: opens('ReportWaterLeakageScreen'),
  goToEnterUserDetails: opens('EnterUserDetailsScreen', (waterLeakageData: Form = new Form(), type = 'WaterL') => ({
    waterLeakageData,
    type,
  })),

  goToComplainAboutContractorWorkmanshipScreen: opens(
    'ComplainAboutContractorWorkmanshipScreen',
    (ProcessId?: string, TaskID = '', ServiceReferenceNumber = '') => {
      const ids = { ProcessId, TaskID, ServiceReferenceNumber };
      return { ...ids, task: taskIn(ids, !!(ProcessId || TaskID)) };
    },
  ),
  goToComplainAboutContractorWorkmanshipPremiseDetailsScreen: opens(
    'ComplainAboutContractorWorkmanshipPremiseDetailsScreen',
    (jsonDataMainForm: WizardRequest) => ({ jsonDataMainForm, request: jsonDataMainForm }),
  ),
  goToComplainAboutContractorWorkmanshipAttachmentsScreen: opens(
    'ComplainAboutContractorWorkmanshipAttachmentsScreen',
    (jsonDataPremiseDetails: WizardRequest) => ({ jsonDataPremiseDetails, request: jsonDataPremiseDetails }),
  ),

  goToComlaintAboutVehicleMainDetailsScreen: opens('ComplaintAboutVehicleMainDetailsScreen', takes.rowOrTask),
  goToComlaintAboutVehicleLocationDetailsScreen: opens(
    'ComplaintAboutVehicleLocationDetailsScreen',
    (itemClicked: RowOrTask | undefined, jsonData: WizardRequest, isEditMode = false) => ({
      itemClicked,
      jsonData,
      isEditMode,
      request: jsonData,
    }),
  ),

  goToIllegalWaterConnectionMainDetailsScreen: opens('IllegalWaterConnectionMainDetailsScreen', takes.rowOrTask),
  goToIllegalWaterConnectionPremiseDetailsScreen: opens(
    'IllegalWaterConnectionPremiseDetailsScreen',
    takes.fromMainForm,
  ),
  goToIllegalWaterConnectionAttachmentsScreen: opens('IllegalWaterConnectionAttachmentsScreen', takes.fromPremise),

  goToOperationalIssuesScreen: opens('OperationalIssuesScreen', takes.editModeAlone),
  goToOperationalIssuesPremiseScreen: opens('OperationalIssuesPremiseScreen', takes.editModeAndJsonData),
  goToOperationalIssueComplaintDetailsScreen: opens(
    'OperationalIssueComplaintDetailsScreen',
    takes.editModeAndJsonData,
  ),

  goToReportWaterQualityScreen: opens('ReportWaterQualityMainScreen', takes.editModeAlone),
  goToReportWaterQualityPremiseDetailsScreen: opens('ReportWaterQualityPremiseDetailsScreen', takes.jsonData),
  goToReportWaterQualityComplaintDetailsScreen: opens('ReportWaterQualityComplaintDetailsScreen', takes.jsonData),

  goToGenericComplaintMainScreen: opens('GenericComplaintsMainScreen', (isEditMode = false, item?: TaskItem) => ({
    isEditMode,
    item,
    task: item,
  })),
  goToGenericComplaintPropertyDetailsScreen: opens('GenericComplaintsPropertyDetailsScreen', takes.jsonData),
  goToGenericComplaintDetailsScreen: opens('GenericComplaintsDetailsScreen', takes.jsonData),
};
