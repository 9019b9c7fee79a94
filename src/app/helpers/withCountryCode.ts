import { COUNTRY_CODE, UserManager } from '@/app/session/UserManager';

import { isEmailValid } from './Validators';

/** An e-mail address as it is, a mobile number as the server knows it, whether it was kept with its country code or not. */
export const withCountryCode = (contact: string) =>
  isEmailValid(contact) ? contact : COUNTRY_CODE + UserManager.getMobileNumberWithoutCountryCode(contact);
