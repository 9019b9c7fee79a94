import { MODES } from '@/app/tables/modes';
import type { TextKey } from '@/app/texts/Strings';

import {
  _apiCallAddAccountInGroup,
  _apiCallRegistration,
  _apiCallReportLeakage,
  _apiCallSubmitGuestVehicleComplaint,
  choosePassword,
  editProfile,
  verifyMobile,
  type FollowUp,
} from './followUps';

/** How a code is sent, and the purpose that the server knows it by. */
type Resend = { by: 'GENERATE_OTP_ENCRYPTION' | 'SEND_OTP' | 'SEND_OTP_FOR_DATA_SECURITY'; type: string };
type Check = { by: 'VALIDATE_OTP_ENCRYPTION' | 'VERIFY_OTP_FOR_DATA_SECURITY'; type: string };

type OtpMode = {
  title: TextKey;
  /** The screen sends the first code too. Elsewhere its caller has, before it opened the screen. */
  sendsFirst?: true;
  resend: Resend;
  /** Without one, the server checks the code in the follow-up that carries it. */
  check?: Check;
  /** What a good code leads to. Without one, the caller has the result. */
  followUp?: FollowUp;
  /** Goes back, beside Submit. */
  secondButton?: TextKey;
};

const generate = (type: string): Resend => ({ by: 'GENERATE_OTP_ENCRYPTION', type });
const validate = (type: string): Check => ({ by: 'VALIDATE_OTP_ENCRYPTION', type });
const verify = (type: string): Check => ({ by: 'VERIFY_OTP_FOR_DATA_SECURITY', type });

const changePassword: OtpMode = {
  title: 'forgot_password',
  resend: generate('Reset'),
  check: verify('Reset'),
};

const booking: OtpMode = {
  title: 'appointment_booking',
  resend: generate('ApmtReq'),
  check: validate('ApmtReq'),
  secondButton: 'cancel',
};

const modes: Record<number, OtpMode> = {
  [MODES.MODE_REGISTRATION]: {
    title: 'register',
    resend: generate('CustRe'),
    check: verify('Custre'),
    followUp: _apiCallRegistration,
    secondButton: 'previous',
  },
  [MODES.MODE_FORGOT_PASSWORD]: {
    title: 'forgot_password',
    resend: generate('Forget'),
    check: validate('Forget'),
    followUp: choosePassword,
  },
  [MODES.MODE_CHANGE_PASSWORD]: { ...changePassword, sendsFirst: true },
  [MODES.MODE_REPORT_WATER_LEAKAGE]: {
    title: 'report_a_water_leak',
    resend: generate('WaterL'),
    check: validate('WaterL'),
    followUp: _apiCallReportLeakage,
  },
  [MODES.MODE_EDIT_PROFILE]: {
    title: 'edit_profile',
    resend: generate('EditPr'),
    followUp: editProfile,
  },
  [MODES.MODE_MOBILE_VERIFICATION]: {
    title: 'verify_mobile',
    resend: generate(''),
    followUp: verifyMobile,
  },
  [MODES.MODE_GUEST_VEHICLE_COMPLAINT]: {
    title: 'complaint_about_a_vehicle',
    resend: generate('Vehcle'),
    check: validate('Vehcle'),
    followUp: _apiCallSubmitGuestVehicleComplaint,
  },
  [MODES.ACCOUNT_ADD]: {
    title: 'add_account',
    resend: { by: 'SEND_OTP_FOR_DATA_SECURITY', type: 'Security' },
    check: verify('Security'),
    followUp: _apiCallAddAccountInGroup,
  },
  [MODES.VALIDATE_ROP_WHILE_LOGIN]: {
    title: 'RopValidation',
    sendsFirst: true,
    resend: generate('EditPr'),
    check: verify('EditPr'),
    secondButton: 'cancel',
  },
  [MODES.MODE_CHANGE_PASSWORD_WHILE_LOGIN]: changePassword,
  [MODES.VALIDATE_APPOINTMENT_OTP]: booking,
  [MODES.VALIDATE_WETLAND_OTP]: { ...booking, title: 'al_tormel_wet_land' },
  [MODES.VALIDATE_OTP_WHILE_SERVICE_SUBMIT]: {
    title: 'validate',
    sendsFirst: true,
    resend: { by: 'SEND_OTP', type: 'Other' },
    check: verify('Other'),
    secondButton: 'cancel',
  },
};

type Variant = {
  comingFrom?: number;
  /** Somebody whom the identity register knows. */
  isROPVerification?: boolean;
  /** Of a booking that is being moved. */
  isEditAppointmentEdit?: boolean;
};

export function otpModeOf({
  comingFrom = MODES.MODE_REGISTRATION,
  isROPVerification,
  isEditAppointmentEdit,
}: Variant): OtpMode {
  const mode = modes[comingFrom];
  if (comingFrom === MODES.MODE_REGISTRATION && isROPVerification) return { ...mode, followUp: undefined };
  if (comingFrom === MODES.VALIDATE_APPOINTMENT_OTP && isEditAppointmentEdit)
    return { ...mode, title: 'appointment_rescedule' };
  return mode;
}
