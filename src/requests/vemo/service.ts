import { isJsonEmpty } from '@/app/helpers/JsonHelpers';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import { MENU_IDS } from '@/app/navigation/serviceMenu';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { Service } from '@/services/Service';

export const vemoOrder: Service = {
  code: SERVICE_CODES.vemo,
  menuId: MENU_IDS.VEMO_REQUEST,
  picture: 'VEMO-service',
  needsErpCustomer: true,
  start: (caller, { registerId = {}, statusOfVemoUser }) =>
    isJsonEmpty(registerId.OwnFamilyData)
      ? MyNavigation.goToVemoApplicationDetailsScreen(caller, undefined, false, statusOfVemoUser)
      : MyNavigation.goToVemoOrderFullfillmentRequestDetailsScreen(caller, registerId),
  reopen: (caller, task) => MyNavigation.goToVemoOrderFullfillmentRequestDetailsScreen(caller, task, true),
  screens: {
    VemoApplicationDetailsScreen: () => import('./registration/VemoApplicationDetailsScreen'),
    VemoBillingAddressScreen: () => import('./registration/VemoBillingAddressScreen'),
    VemoApplicationDocumentScreen: () => import('./registration/VemoApplicationDocumentScreen'),
    VemoApplicationStatementScreen: () => import('./registration/VemoApplicationStatementScreen'),
    VemoOrderFullfillmentRequestDetailsScreen: () => import('./order/VemoOrderFullfillmentRequestDetailsScreen'),
    VemoOrderFullFillmentApplicantDetails: () => import('./order/VemoOrderFullFillmentApplicantDetails'),
    VemoOrderFullfillmentShippingAddress: () => import('./order/VemoOrderFullfillmentShippingAddress'),
    VemoOrderFullfillmentLocationDetailsScreen: () => import('./order/VemoOrderFullfillmentLocationDetailsScreen'),
    VemoOrderFullfilmentProofAttachment: () => import('./order/VemoOrderFullfilmentProofAttachment'),
    VemoFullfillRequest: () => import('./profile/VemoFullfillRequest'),
  },
};
