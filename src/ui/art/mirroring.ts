import { UserManager } from '@/app/session/UserManager';

/** Ticks, clocks, dials and letters look the same in every script. */
const neverMirrored = new Set([
  'ic_appointment_booking',
  'ic_bill_history',
  'ic_dash_option_pay_plan_request',
  'ic_dash_option_reconnection_process',
  'ic_menu_about_us',
  'ic_menu_transaction_history',
  'ic_my_tasks_sidemenu',
  'ic_noc_request_icon',
  'ic_save_card',
  'ic_self_meter_read_icon',
  'ic_smr_icon',
]);

/** The style that turns an icon or a picture of a menu the way the language runs. */
export const mirroring = (name: string) => (neverMirrored.has(name) ? undefined : UserManager.getIconRotation());
