import type { TaskItem } from '../replies/tracking';
import { opens } from './opener';

export const laboratory = {
  goToCentralLabApplicationDetails: opens(
    'CentralLabApplicationDetails',
    (jsonData?: TaskItem, isEditMode = false) => ({ jsonData, isEditMode }),
  ),
  goToCentralLabRequestDetailsScreen: opens('CentralLabRequestDetailsScreen', (itemData: object) => ({ itemData })),
  goToCentralLabProofOfPaymentScreen: opens('CentralLabProofOfPaymentScreen', (itemData: object) => ({ itemData })),
  goToCentralLabChainOfCustody: opens('CentralLabChainOfCustody', (itemData: object) => ({ itemData })),
};
