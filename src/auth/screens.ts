import type { Screens } from '@/ui/screen/lazyScreen';

export const authScreens: Screens = {
  EditProfileScreen: () => import('./profile/EditProfileScreen'),
  ForgotPasswordScreen: () => import('./passwords/ForgotPasswordScreen'),
  SetPasswordScreen: () => import('./passwords/SetPasswordScreen'),
  VerifyOtpScreen: () => import('./otp/VerifyOtpScreen'),
  RegistrationScreen: () => import('./registration/RegistrationScreen'),
  RegistrationCompleteScreen: () => import('./registration/RegistrationCompleteScreen'),
};
