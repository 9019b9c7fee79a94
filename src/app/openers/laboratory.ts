import type { LabRequestData } from '../../requests/laboratory/entries';
import type { TaskItem } from '../replies/tracking';
import { opens } from './opener';

export const laboratory = {
  goToCentralLabApplicationDetails: opens(
    'CentralLabApplicationDetails',
    (jsonData?: TaskItem, isEditMode = false) => ({ jsonData, isEditMode }),
  ),
  goToCentralLabRequestDetailsScreen: opens('CentralLabRequestDetailsScreen', (itemData: LabRequestData) => ({
    itemData,
  })),
  goToCentralLabProofOfPaymentScreen: opens('CentralLabProofOfPaymentScreen', (itemData: LabRequestData) => ({
    itemData,
  })),
  goToCentralLabChainOfCustody: opens('CentralLabChainOfCustody', (itemData: LabRequestData) => ({ itemData })),
};
