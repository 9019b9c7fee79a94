import type { ComponentType } from 'react';

import { AppSlots } from '../app/AppSlots';
import type { RouteName } from '../app/tables/routes';
import { unbuilt } from '../app/unbuilt';
import { LoginScreen } from '../auth/signIn/LoginScreen';
import { SelectLanguageScreen } from '../auth/signIn/SelectLanguageScreen';
import { lazyScreen } from '../ui/lazyScreen';
import { SplashScreen } from './SplashScreen';

const placeholder = lazyScreen(() => import('./UnbuiltScreen'), 'UnbuiltScreen');

type AnyScreen = ComponentType<any>;

const built = {
  // Where the app can open: they come with it.
  SplashScreen,
  SelectLanguageScreen,
  LoginScreen,
  EditProfileScreen: lazyScreen(() => import('../auth/profile/EditProfileScreen'), 'EditProfileScreen'),
  ForgotPasswordScreen: lazyScreen(() => import('../auth/passwords/ForgotPasswordScreen'), 'ForgotPasswordScreen'),
  SetPasswordScreen: lazyScreen(() => import('../auth/passwords/SetPasswordScreen'), 'SetPasswordScreen'),
  VerifyOtpScreen: lazyScreen(() => import('../auth/otp/VerifyOtpScreen'), 'VerifyOtpScreen'),
  ThankYouScreen: lazyScreen(() => import('../ui/screens/ThankYouScreen'), 'ThankYouScreen'),
  MyImageEnlargedScreen: lazyScreen(() => import('../ui/screens/MyImageEnlargedScreen'), 'MyImageEnlargedScreen'),
  ImageAndPdfViewerScreen: lazyScreen(() => import('../ui/screens/ImageAndPdfViewerScreen'), 'ImageAndPdfViewerScreen'),
  DashboardDrawerScreen: lazyScreen(() => import('../dashboard/menu/DashboardDrawerScreen'), 'DashboardDrawerScreen'),
  DashboardParentTabScreen: lazyScreen(
    () => import('../dashboard/menu/DashboardParentTabScreen'),
    'DashboardParentTabScreen',
  ),
  DashboardScreen: lazyScreen(() => import('../dashboard/home/DashboardScreen'), 'DashboardScreen'),
  NewDashboardScreen: lazyScreen(() => import('../dashboard/overview/NewDashboardScreen'), 'NewDashboardScreen'),
  TermsDisclaimerScreen: lazyScreen(
    () => import('../dashboard/information/TermsDisclaimerScreen'),
    'TermsDisclaimerScreen',
  ),
  FeedbackScreen: lazyScreen(() => import('../dashboard/information/FeedbackScreen'), 'FeedbackScreen'),
  FAQScreen: lazyScreen(() => import('../dashboard/information/FAQScreen'), 'FAQScreen'),
  AboutUsScreen: lazyScreen(() => import('../dashboard/information/AboutUsScreen'), 'AboutUsScreen'),
  WebViewScreen: lazyScreen(() => import('../dashboard/information/WebViewScreen'), 'WebViewScreen'),
  AnnouncementsScreen: lazyScreen(() => import('../dashboard/information/AnnouncementsScreen'), 'AnnouncementsScreen'),
  ServiceInformationScreen: lazyScreen(
    () => import('../dashboard/services/ServiceInformationScreen'),
    'ServiceInformationScreen',
  ),
  MoreServicesScreen: lazyScreen(() => import('../dashboard/services/MoreServicesScreen'), 'MoreServicesScreen'),
  RegistrationScreen: lazyScreen(() => import('../auth/registration/RegistrationScreen'), 'RegistrationScreen'),
  RegistrationCompleteScreen: lazyScreen(
    () => import('../auth/registration/RegistrationCompleteScreen'),
    'RegistrationCompleteScreen',
  ),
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
  Settings: lazyScreen(() => import('../dashboard/menu/Settings'), 'Settings'),
  PendingTaskSheet: lazyScreen(() => import('../tracking/PendingTaskSheet'), 'PendingTaskSheet'),
} satisfies typeof AppSlots);
