import { MyNavigation } from '@/app/navigation/MyNavigation';
import { MENU_IDS } from '@/app/navigation/serviceMenu';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { Service } from '@/services/Service';

export const paymentPlan: Service = {
  code: SERVICE_CODES.paymentPlan,
  menuId: MENU_IDS.PAY_PLAN,
  picture: 'ic_dash_option_pay_plan_request',
  start: (caller) => MyNavigation.goToPayPlanRequestMainScreen(caller),
  reopen: (caller, task) => MyNavigation.goToPayPlanRequestMainScreen(caller, task),
  screens: {
    PayPlanRequestMainScreen: () => import('./PayPlanRequestMainScreen'),
    PaymentPlanRequestPremiseDetailsScreen: () => import('./PaymentPlanRequestPremiseDetailsScreen'),
    PaymentPlanDetailsScreen: () => import('./PaymentPlanDetailsScreen'),
  },
};
