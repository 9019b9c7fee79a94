import { Strings } from '@/app/texts/Strings';

export const ErrorMessages = {
  get msgSomeError() {
    return Strings.err_msg_some_error_occurred;
  },
  get connectionError() {
    return Strings.err_msg_connectionError;
  },
  get loginError() {
    return Strings.err_msg_login_error;
  },
  get registrationError() {
    return Strings.err_msg_registrationError;
  },
  get accountInfoError() {
    return Strings.err_msg_account_info;
  },
  get incorrectOtpMsg() {
    return Strings.err_msg_incorrect_otp;
  },
  get resetPasswordError() {
    return Strings.err_msg_reset_pass;
  },
  get emailEmptyError() {
    return Strings.err_msg_enter_email_id;
  },
  get mobileEmptyError() {
    return Strings.err_msg_enter_gsm_number;
  },
  get emailValidationErrorMsg() {
    return Strings.err_msg_email_id_invalid;
  },
  get mobileValidationErrorMsg() {
    return Strings.err_msg_gsm_number_invalid;
  },
  get passwordValidationError() {
    return Strings.err_msg_password_invalid;
  },
  get incorrectOldPasswordError() {
    return Strings.err_msg_incorrect_cur_password;
  },
};
