import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { Service } from '@/services/Service';

export const centralLaboratory: Service = {
  code: 'BRELTLAB',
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
