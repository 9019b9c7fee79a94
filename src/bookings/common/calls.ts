import { hasFields, isUnset } from '@/app/helpers/JsonHelpers';
import type { SlotBlockReply } from '@/app/replies/bookings';
import type { CallKind } from '@/app/tables/endpoints';
import { askForOtp } from '@/shared/otp/askForOtp';
import { otpForm, sendOtp } from '@/shared/otp/sendOtp';
import type { AnyScreen } from '@/ui/screen/Screen';

import type { BookingKind } from './kinds';

/** `SystemSourceTypeID` of the app. */
export const FROM_APP = '2';

/** Goes on when the slot can be had, and else tells why it can't. */
export const whenFree = (screen: AnyScreen, goOn: () => void) => (reply: SlotBlockReply) => {
  if (!hasFields(reply)) screen._showErrorDialog(false);
  else if (isUnset(reply.IsBlocked)) goOn();
  else screen._showErrorDialog(false, reply.BlockedReason);
};

type OtpStep = {
  kind: BookingKind;
  /** A GSM number with its country code, or an e-mail address. */
  contact: string;
  isReschedule?: boolean;
  call?: CallKind;
  onVerified: (otp: string) => void;
};

/** The one-time password that guards a booking and a cancellation. */
export const confirmByOtp = (screen: AnyScreen, { kind, contact, isReschedule, call, onVerified }: OtpStep) =>
  sendOtp(
    screen,
    otpForm(contact, 'ApmtReq'),
    () =>
      askForOtp(screen.caller, contact, kind.otpMode, {}, ({ otpVerified, otp }) => otpVerified && onVerified(otp), {
        isEditAppointmentEdit: isReschedule,
      }),
    call,
  );
