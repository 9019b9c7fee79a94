import type { Screens } from '@/ui/screen/lazyScreen';

export const paymentsScreens: Screens = {
  MyNewPaymentScreen: () => import('./fees/MyNewPaymentScreen'),
  PaymentStatementScreen: () => import('./history/PaymentStatementScreen'),
  PaymentStatusScreen: () => import('./page/PaymentStatusScreen'),
  PrepaidServices: () => import('./prepaid/PrepaidServices'),
  SavedCardCompoenet: () => import('./cards/SavedCardCompoenet'),
  SavedCards: () => import('./cards/SavedCards'),
  TransactionHistoryScreen: () => import('./history/TransactionHistoryScreen'),
};
