/*
 * Maps the names of the account screens to functions that import them, so a screen's module is
 * loaded when its function is called and not together with this table. The paths are literals
 * because the bundler has to resolve them at build time.
 */
import type { Screens } from '@/ui/screen/lazyScreen';

export const accountsScreens: Screens = {
  EnterAccountNoScreen: () => import('./entry/EnterAccountNoScreen'),
  EnterAccountNoScreenForGraph: () => import('./entry/EnterAccountNoScreenForGraph'),

  AccountBillInfoScreen: () => import('./billPayment/AccountBillInfoScreen'),

  MyAccountsScreen: () => import('./list/MyAccountsScreen'),
  PayAllGroupsScreen: () => import('./payAll/PayAllGroupsScreen'),

  BillHistoryScreen: () => import('./bills/BillHistoryScreen'),
  BillInfoScreen: () => import('./bills/BillInfoScreen'),
  PdfDownloadViewScreen: () => import('./bills/PdfDownloadViewScreen'),

  StateMentScreen: () => import('./statement/StateMentScreen'),
  StatisticsScreen: () => import('./statistics/StatisticsScreen'),
};
