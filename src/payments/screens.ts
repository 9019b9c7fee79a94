import type { Screens } from '../ui/lazyScreen';

export const paymentsScreens: Screens = {
  MyNewPaymentScreen: () => import('./fees/MyNewPaymentScreen'),
  PaymentStatusScreen: () => import('./page/PaymentStatusScreen'),
  SavedCardCompoenet: () => import('./cards/SavedCardCompoenet'),
  SavedCards: () => import('./cards/SavedCards'),
};
