import { MyNavigation, type Caller } from '@/app/navigation/MyNavigation';

/** What the screen of the one-time password hands back. */
export type OtpResult = { otpVerified: boolean; otp: string };

/** Opens that screen for a flow that goes on by itself once the code was good. */
export function askForOtp(
  caller: Caller,
  emailOrPhone: string,
  mode: number,
  flowData: object,
  onSelect: (result: OtpResult) => void,
  { isROPVerification = false, isEditAppointmentEdit = false } = {},
) {
  const formsOfOtherFlows = [undefined, undefined, undefined, undefined, undefined, undefined, undefined] as const;
  MyNavigation.goToVerifyOtpScreen(
    caller,
    emailOrPhone,
    mode,
    flowData,
    ...formsOfOtherFlows,
    onSelect,
    isEditAppointmentEdit,
    isROPVerification,
  );
}
