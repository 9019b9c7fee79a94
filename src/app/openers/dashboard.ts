import type { ServiceMenuItem } from '@/app/replies/information';
import { MODES } from '@/app/tables/modes';

import { opens, replacesWith, resetsTo } from './opener';

export const dashboard = {
  clearStackAndGoToDashboard: resetsTo('DashboardDrawerScreen'),
  /** Nothing stays under a dashboard: it would still offer the accounts and amounts of its time. */
  goToDashboardParentTab: resetsTo('DashboardDrawerScreen'),
  /** What lies under the caller stays, as the way back. */
  replaceWithDashboard: replacesWith('DashboardDrawerScreen'),
  goToDashboard: replacesWith('DashboardScreen'),
  goToWebViewScreen: opens('WebViewScreen', (url: string) => ({ url })),
  goToTermsDisclaimerScreen: opens('TermsDisclaimerScreen', (comingFromMode: number = MODES.MODE_TERMS_OF_USE) => ({
    comingFromMode,
  })),
  goToFeedbackScreen: opens('FeedbackScreen'),
  goToFAQScreen: opens('FAQScreen'),
  goToAboutUsScreen: opens('AboutUsScreen'),
  goToAnnouncementsScreen: opens('AnnouncementsScreen'),
  goToServiceInformationScreen: opens('ServiceInformationScreen', (menuItem: ServiceMenuItem) => ({ menuItem })),
  goToMoreServicesScreen: opens('MoreServicesScreen', (menuJson: ServiceMenuItem[]) => ({ menuJson })),
};
