import type { TaskItem } from '@/app/replies/tracking';
import type { LabRequestData } from '@/requests/laboratory/entries';

import { opens } from './opener';

const laterStep = (itemData: LabRequestData) => ({ itemData, request: itemData });

export const laboratory = {
  goToCentralLabApplicationDetails: opens(
    'CentralLabApplicationDetails',
    (jsonData?: TaskItem, isEditMode = false) => ({ jsonData, isEditMode, task: jsonData }),
  ),
  goToCentralLabRequestDetailsScreen: opens('CentralLabRequestDetailsScreen', laterStep),
  goToCentralLabProofOfPaymentScreen: opens('CentralLabProofOfPaymentScreen', laterStep),
  goToCentralLabChainOfCustody: opens('CentralLabChainOfCustody', laterStep),
};
