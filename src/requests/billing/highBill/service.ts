/*
 * Registers the high bill complaint as a service: how it starts, how a task reopens it, and which
 * screens it has. Each screen's module is imported when its function is called.
 */
import { MyNavigation } from '@/app/navigation/MyNavigation';
import { MENU_IDS } from '@/app/navigation/serviceMenu';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { Service } from '@/services/Service';

export const highBill: Service = {
  code: SERVICE_CODES.highBill,
  menuId: MENU_IDS.HIGH_BILL_COMPLAINT,
  picture: 'ic_dash_option_high_bill_complaint',
  start: (caller) => MyNavigation.goToHighBillComplaintScreen(caller),
  // Opens the same first screen as start, with the task's ids added. A null status is passed on as
  // undefined.
  reopen: (caller, task) =>
    MyNavigation.goToHighBillComplaintScreen(
      caller,
      task.ProcessId,
      task.TaskID,
      task.ServiceReferenceNumber,
      task.InternalStatusID ?? undefined,
      task,
    ),
  screens: {
    HighBillComplaintScreen: () => import('./HighBillComplaintScreen'),
    HighBillComplaintPremiseDetailsScreen: () => import('./HighBillComplaintPremiseDetailsScreen'),
    HighBillPropertyDetails: () => import('./HighBillPropertyDetails'),
    HighBillComplaintsAttachmentScreen: () => import('./HighBillComplaintsAttachmentScreen'),
    UpdateLeakReportScreen: () => import('./UpdateLeakReportScreen'),
  },
};
