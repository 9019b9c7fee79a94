import { MyNavigation } from '@/app/navigation/MyNavigation';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { Service } from '@/services/Service';

export const centralLaboratory: Service = {
  code: SERVICE_CODES.laboratory,
  picture: 'ic_central_lab',
  start: (caller) => MyNavigation.goToCentralLabApplicationDetails(caller),
  reopen: (caller, task) => MyNavigation.goToCentralLabApplicationDetails(caller, task, true),
  screens: {
    CentralLabApplicationDetails: () => import('./CentralLabApplicationDetails'),
    CentralLabRequestDetailsScreen: () => import('./CentralLabRequestDetailsScreen'),
    CentralLabChainOfCustody: () => import('./CentralLabChainOfCustody'),
    CentralLabProofOfPaymentScreen: () => import('./CentralLabProofOfPaymentScreen'),
  },
};
