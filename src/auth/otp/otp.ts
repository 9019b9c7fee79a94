import dayjs from 'dayjs';

import { Strings } from '@/app/texts/Strings';

/** Ties a one-time password of the identity check to the request that sent it. */
export const createRopSessionId = (now = new Date()) =>
  dayjs(now).format('YYYYMMDDHHmmss') + String(now.getMilliseconds()).padStart(5, '0');

/** The digits of the code in a text: its first four in a row. */
export const codeIn = (text: string) => /\d{4}/.exec(text)?.[0].split('');

const WRONG_OTP = [3, 4];

/** The complaint of a reply that accepts the form but not the one-time password in it. */
export const wrongOtpText = (data?: { Output?: unknown; Message?: string | null } | null): string | undefined =>
  WRONG_OTP.includes(Number(data?.Output)) ? data?.Message || Strings.err_msg_incorrect_otp : undefined;
