import { MyNavigation, type Caller } from '@/app/navigation/MyNavigation';
import type { ErpCustomerRecord } from '@/app/replies/erp';
import { siteBase } from '@/app/server/EndPoints';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { MODES } from '@/app/tables/modes';
import type { PictureName } from '@/ui/art/Picture';

export type DrawerRow = {
  title:
    | 'my_accounts'
    | 'my_request'
    | 'vemo_user_profile'
    | 'my_task'
    | 'appointments'
    | 'prepaid_services'
    | 'report_a_water_leak'
    | 'alarm'
    | 'saved_Card'
    | 'topup_paybills'
    | 'self_meter_read'
    | 'announcements'
    | 'disclaimer'
    | 'faq'
    | 'transaction_history'
    | 'about_us'
    | 'privacy_policy'
    | 'terms_conditions';
  icon?: string;
  picture?: PictureName;
  /** Leads a guest to the login. */
  isForCustomers?: boolean;
  isHidden?: (isERPCustomer: boolean) => boolean;
  /** Missing where the drawer itself knows what to do. */
  open?: (caller: Caller, registerId: ErpCustomerRecord) => void;
};

/** The rows of the drawer below the language switch. */
export const drawerRows: DrawerRow[] = [
  {
    title: 'my_accounts',
    icon: 'ic_mobile_my_accounts',
    isForCustomers: true,
    open: (caller) => MyNavigation.goToMyAccountsScreen(caller),
  },
  {
    title: 'my_request',
    icon: 'ic_my_request_icon_grey',
    isForCustomers: true,
    open: (caller) => MyNavigation.goToMyRequestScreen(caller, true),
  },
  {
    title: 'vemo_user_profile',
    icon: 'ic_mobile_my_accounts',
    isHidden: (isERPCustomer) => !isERPCustomer && !AttachmentsTemps.isERPRegisteredUser,
    open: (caller, registerId) => MyNavigation.goToVemoUserProfile(caller, { registerId, coming: 'drawer' }),
  },
  {
    title: 'my_task',
    icon: 'ic_my_tasks_sidemenu',
    isForCustomers: true,
    open: (caller) => MyNavigation.goToMyTaskScreen(caller),
  },
  {
    title: 'appointments',
    picture: 'ic_appointment_booking',
    isForCustomers: true,
    isHidden: () => !AttachmentsTemps.appointmentBookingUp,
    open: (caller) => MyNavigation.goToNewAppointmentBookingHistory(caller),
  },
  {
    title: 'prepaid_services',
    picture: 'prepaidServiceimg',
    open: (caller) => MyNavigation.gotoprepaidService(caller),
  },
  {
    title: 'report_a_water_leak',
    icon: 'ic_report_water_leakage',
    open: (caller) => MyNavigation.goToReportWaterLeakage(caller),
  },
  {
    title: 'alarm',
    icon: 'ic_water_leak_alarm_new',
    open: (caller) => MyNavigation.goToWaterLeakAlarmDetailsScreen(caller),
  },
  {
    title: 'saved_Card',
    picture: 'ic_save_card',
    isForCustomers: true,
    open: (caller, registerId) => MyNavigation.goToSavedCardList(caller, { registerId, coming: 'drawer' }),
  },
  { title: 'topup_paybills', icon: 'ic_pay_bill', open: (caller) => MyNavigation.goToEnterAccountNo(caller) },
  { title: 'self_meter_read', icon: 'ic_smr', isForCustomers: true },
  {
    title: 'announcements',
    icon: 'ic_menu_announcements',
    open: (caller) => MyNavigation.goToAnnouncementsScreen(caller),
  },
  {
    title: 'disclaimer',
    icon: 'ic_menu_disclaimer',
    open: (caller) => MyNavigation.goToTermsDisclaimerScreen(caller, MODES.MODE_DISCLAIMER),
  },
  { title: 'faq', icon: 'ic_menu_faq', open: (caller) => MyNavigation.goToFAQScreen(caller) },
  {
    title: 'transaction_history',
    icon: 'ic_menu_transaction_history',
    isForCustomers: true,
    open: (caller) => MyNavigation.goToTransactionHistoryScreen(caller),
  },
  { title: 'about_us', icon: 'ic_menu_about_us', open: (caller) => MyNavigation.goToAboutUsScreen(caller) },
  {
    title: 'privacy_policy',
    icon: 'ic_menu_terms_conditions',
    open: (caller) => MyNavigation.goToWebViewScreen(caller, `${siteBase}/en-us/Privacy-Policy`),
  },
  {
    title: 'terms_conditions',
    icon: 'ic_menu_terms_conditions',
    open: (caller) => MyNavigation.goToTermsDisclaimerScreen(caller, MODES.MODE_TERMS_OF_USE),
  },
];
