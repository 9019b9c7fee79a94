import { MyNavigation } from '@/app/navigation/MyNavigation';
import { MENU_IDS } from '@/app/navigation/serviceMenu';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { Service } from '@/services/Service';

export const contractorWork: Service = {
  code: SERVICE_CODES.contractorWork,
  menuId: MENU_IDS.CONTRACT_WORK,
  picture: 'ic_dash_option_contractor_work_type',
  start: (caller) => MyNavigation.goToComplainAboutContractorWorkmanshipScreen(caller),
  reopen: (caller, task) =>
    MyNavigation.goToComplainAboutContractorWorkmanshipScreen(
      caller,
      task.ProcessId,
      task.TaskID,
      task.ServiceReferenceNumber,
    ),
  screens: {
    ComplainAboutContractorWorkmanshipAttachmentsScreen: () =>
      import('./ComplainAboutContractorWorkmanshipAttachmentsScreen'),
    ComplainAboutContractorWorkmanshipPremiseDetailsScreen: () =>
      import('./ComplainAboutContractorWorkmanshipPremiseDetailsScreen'),
    ComplainAboutContractorWorkmanshipScreen: () => import('./ComplainAboutContractorWorkmanshipScreen'),
  },
};
