import type { ErpCustomerRecord, ShipToSiteRecord } from '@/app/replies/erp';
import type { TaskItem } from '@/app/replies/tracking';

import { opens } from './opener';
import { takes, taskIn } from './wizardParams';

export const vemo = {
  goToVemoApplicationDetailsScreen: opens(
    'VemoApplicationDetailsScreen',
    (item?: undefined, isEditMode = false, statusOfVemoUser?: string | number) => ({
      item,
      isEditMode,
      statusOfVemoUser,
    }),
  ),
  goToVemoBillingAddressScreen: opens('VemoBillingAddressScreen', takes.item),
  goToVemoApplicationDocumentssScreen: opens('VemoApplicationDocumentScreen', takes.item),
  goToVemoApplicationStatementScreen: opens('VemoApplicationStatementScreen', takes.item),

  goToVemoOrderFullfillmentRequestDetailsScreen: opens(
    'VemoOrderFullfillmentRequestDetailsScreen',
    (item?: ErpCustomerRecord | TaskItem, isEditMode = false) => ({ item, isEditMode, task: taskIn(item, isEditMode) }),
  ),
  goToVemoOrderFullfillmentApplicantDetailsScreen: opens('VemoOrderFullFillmentApplicantDetails', takes.item),
  goToVemoOrderFullfillmentLocationDetailsScreen: opens(
    'VemoOrderFullfillmentLocationDetailsScreen',
    (item?: ShipToSiteRecord, isEditMode = false) => ({ item, isEditMode }),
  ),
  goToVemoOrderFullfillmentShippingAddressScreen: opens('VemoOrderFullfillmentShippingAddress', takes.item),
  goToVemoOrderFullfillmentAttachmentProof: opens('VemoOrderFullfilmentProofAttachment', takes.item),

  goToVemoUserProfile: opens(
    'VemoFullfillRequest',
    (item?: { registerId: ErpCustomerRecord; coming: 'drawer' }, isEditMode = false) => ({ item, isEditMode }),
  ),
};
