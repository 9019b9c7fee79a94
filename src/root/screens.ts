import type { ComponentType } from 'react';

import { AppSlots } from '../app/AppSlots';
import type { RouteName } from '../app/tables/routes';
import { unbuilt } from '../app/unbuilt';
import { LoginScreen } from '../auth/LoginScreen';
import { SelectLanguageScreen } from '../auth/SelectLanguageScreen';
import { lazyScreen } from '../ui/lazyScreen';
import { SplashScreen } from './SplashScreen';

const placeholder = lazyScreen(() => import('./UnbuiltScreen'), 'UnbuiltScreen');

type AnyScreen = ComponentType<any>;

const built = {
  // Where the app can open: they come with it.
  SplashScreen,
  SelectLanguageScreen,
  LoginScreen,
  EditProfileScreen: lazyScreen(() => import('../auth/EditProfileScreen'), 'EditProfileScreen'),
  ForgotPasswordScreen: lazyScreen(() => import('../auth/ForgotPasswordScreen'), 'ForgotPasswordScreen'),
  SetPasswordScreen: lazyScreen(() => import('../auth/SetPasswordScreen'), 'SetPasswordScreen'),
  VerifyOtpScreen: lazyScreen(() => import('../auth/VerifyOtpScreen'), 'VerifyOtpScreen'),
  ThankYouScreen: lazyScreen(() => import('../ui/screens/ThankYouScreen'), 'ThankYouScreen'),
  MyImageEnlargedScreen: lazyScreen(() => import('../ui/screens/MyImageEnlargedScreen'), 'MyImageEnlargedScreen'),
  ImageAndPdfViewerScreen: lazyScreen(() => import('../ui/screens/ImageAndPdfViewerScreen'), 'ImageAndPdfViewerScreen'),
  DashboardDrawerScreen: lazyScreen(() => import('../dashboard/DashboardDrawerScreen'), 'DashboardDrawerScreen'),
  DashboardParentTabScreen: lazyScreen(() => import('../dashboard/DashboardParentTabScreen'), 'DashboardParentTabScreen'),
  DashboardScreen: lazyScreen(() => import('../dashboard/DashboardScreen'), 'DashboardScreen'),
  NewDashboardScreen: lazyScreen(() => import('../dashboard/NewDashboardScreen'), 'NewDashboardScreen'),
  TermsDisclaimerScreen: lazyScreen(() => import('../dashboard/TermsDisclaimerScreen'), 'TermsDisclaimerScreen'),
  FeedbackScreen: lazyScreen(() => import('../dashboard/FeedbackScreen'), 'FeedbackScreen'),
  FAQScreen: lazyScreen(() => import('../dashboard/FAQScreen'), 'FAQScreen'),
  AboutUsScreen: lazyScreen(() => import('../dashboard/AboutUsScreen'), 'AboutUsScreen'),
  WebViewScreen: lazyScreen(() => import('../dashboard/WebViewScreen'), 'WebViewScreen'),
  AnnouncementsScreen: lazyScreen(() => import('../dashboard/AnnouncementsScreen'), 'AnnouncementsScreen'),
  ServiceInformationScreen: lazyScreen(() => import('../dashboard/ServiceInformationScreen'), 'ServiceInformationScreen'),
  MoreServicesScreen: lazyScreen(() => import('../dashboard/MoreServicesScreen'), 'MoreServicesScreen'),
  RegistrationScreen: lazyScreen(() => import('../auth/RegistrationScreen'), 'RegistrationScreen'),
  RegistrationCompleteScreen: lazyScreen(() => import('../auth/RegistrationCompleteScreen'), 'RegistrationCompleteScreen'),
  MyRequestScreen: lazyScreen(() => import('../tracking/MyRequestScreen'), 'MyRequestScreen'),
  MyTaskScreen: lazyScreen(() => import('../tracking/MyTaskScreen'), 'MyTaskScreen'),
  FullMapScreen: lazyScreen(() => import('../ui/screens/FullMapScreen'), 'FullMapScreen'),
  NewAdditionalWaterConnectionScreen: lazyScreen(
    () => import('../requests/connection/additional/NewAdditionalWaterConnectionScreen'),
    'NewAdditionalWaterConnectionScreen',
  ),
  NewAdditionalWaterConnectionPremiseDetails: lazyScreen(
    () => import('../requests/connection/additional/NewAdditionalWaterConnectionPremiseDetails'),
    'NewAdditionalWaterConnectionPremiseDetails',
  ),
  NewAdditionalWaterConnectionAttachmentsScreen: lazyScreen(
    () => import('../requests/connection/additional/NewAdditionalWaterConnectionAttachmentsScreen'),
    'NewAdditionalWaterConnectionAttachmentsScreen',
  ),
  PermanentWaterDisconnectionMainDetailsScreen: lazyScreen(
    () => import('../requests/supply/permanentDisconnection/PermanentWaterDisconnectionMainDetailsScreen'),
    'PermanentWaterDisconnectionMainDetailsScreen',
  ),
  PermanentWaterDisconnectionPremiseDetailsScreen: lazyScreen(
    () => import('../requests/supply/permanentDisconnection/PermanentWaterDisconnectionPremiseDetailsScreen'),
    'PermanentWaterDisconnectionPremiseDetailsScreen',
  ),
  PermanentWaterDisconnectionMeterDetailsScreen: lazyScreen(
    () => import('../requests/supply/permanentDisconnection/PermanentWaterDisconnectionMeterDetailsScreen'),
    'PermanentWaterDisconnectionMeterDetailsScreen',
  ),
  PermanentWaterDisconnectionAttachmentsScreen: lazyScreen(
    () => import('../requests/supply/permanentDisconnection/PermanentWaterDisconnectionAttachmentsScreen'),
    'PermanentWaterDisconnectionAttachmentsScreen',
  ),
  ConnectionMainDetailsScreen: lazyScreen(
    () => import('../requests/connection/ConnectionMainDetailsScreen'),
    'ConnectionMainDetailsScreen',
  ),
  BuildingPermitDetailsScreen: lazyScreen(
    () => import('../requests/connection/BuildingPermitDetailsScreen'),
    'BuildingPermitDetailsScreen',
  ),
  ConnectionPremiseDetailsScreen: lazyScreen(
    () => import('../requests/connection/ConnectionPremiseDetailsScreen'),
    'ConnectionPremiseDetailsScreen',
  ),
  ConnectionOtherDetailsScreen: lazyScreen(
    () => import('../requests/connection/ConnectionOtherDetailsScreen'),
    'ConnectionOtherDetailsScreen',
  ),
  NewConnectionsAttachmentScreen: lazyScreen(
    () => import('../requests/connection/NewConnectionsAttachmentScreen'),
    'NewConnectionsAttachmentScreen',
  ),
} satisfies Partial<Record<RouteName, AnyScreen>>;

/** The screen of each route. A route has either its screen above or a line in `unbuilt`. */
export const screens: Record<RouteName, AnyScreen> = {
  ...(Object.fromEntries(unbuilt.map((name) => [name, placeholder])) as Record<(typeof unbuilt)[number], AnyScreen>),
  ...built,
};

Object.assign(AppSlots, {
  DashboardScreen: screens.DashboardScreen,
  NewDashboardScreen: screens.NewDashboardScreen,
  MyRequestScreen: screens.MyRequestScreen,
  Settings: lazyScreen(() => import('../dashboard/Settings'), 'Settings'),
  PendingTaskSheet: lazyScreen(() => import('../tracking/PendingTaskSheet'), 'PendingTaskSheet'),
} satisfies typeof AppSlots);
