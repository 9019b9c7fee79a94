import type { Screens } from '@/ui/screen/lazyScreen';

export const dashboardScreens: Screens = {
  DashboardDrawerScreen: () => import('./menu/DashboardDrawerScreen'),
  DashboardParentTabScreen: () => import('./menu/DashboardParentTabScreen'),
  DashboardScreen: () => import('./home/DashboardScreen'),
  NewDashboardScreen: () => import('./overview/NewDashboardScreen'),
  TermsDisclaimerScreen: () => import('./information/TermsDisclaimerScreen'),
  FeedbackScreen: () => import('./information/FeedbackScreen'),
  FAQScreen: () => import('./information/FAQScreen'),
  AboutUsScreen: () => import('./information/AboutUsScreen'),
  WebViewScreen: () => import('./information/WebViewScreen'),
  AnnouncementsScreen: () => import('./information/AnnouncementsScreen'),
  ServiceInformationScreen: () => import('./services/ServiceInformationScreen'),
  MoreServicesScreen: () => import('./services/MoreServicesScreen'),
};
