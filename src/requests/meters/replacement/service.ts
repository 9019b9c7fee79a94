import { MyNavigation } from '@/app/navigation/MyNavigation';
import { MENU_IDS } from '@/app/navigation/serviceMenu';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { Service } from '@/services/Service';

export const meterReplacement: Service = {
  code: SERVICE_CODES.meterReplacement,
  menuId: MENU_IDS.METER_REPLACEMENT,
  picture: 'ic_dash_option_meter_replacement',
  start: (caller) => MyNavigation.goToRequestForMeterReplacementStoppedMeterScreen(caller),
  reopen: (caller, task) =>
    MyNavigation.goToRequestForMeterReplacementStoppedMeterScreen(
      caller,
      task.ProcessId,
      task.TaskID,
      task.ServiceReferenceNumber,
      task,
    ),
  screens: {
    RequestForMeterReplacementStoppedMeterScreen: () => import('./RequestForMeterReplacementStoppedMeterScreen'),
    RequestForMeterReplacementPremiseDetailsScreen: () => import('./RequestForMeterReplacementPremiseDetailsScreen'),
    RequestForMeterReplacementStoppedMeterAttachment: () =>
      import('./RequestForMeterReplacementStoppedMeterAttachment'),
    MeterReplacementInstallmentScreen: () => import('./MeterReplacementInstallmentScreen'),
    // Early forms, which nothing opens.
    MeterReplacementScreen: () => import('@/requests/meters/drafts/MeterReplacementScreen'),
    PermanentWaterDisconnectionScreen: () => import('@/requests/meters/drafts/PermanentWaterDisconnectionScreen'),
    ComplaintMeterReconnectionScreen: () => import('@/requests/meters/drafts/ComplaintMeterReconnectionScreen'),
  },
};
