import formatDate from '../app/DateFormatter';

/** Ties a one-time password of the identity check to the request that sent it: 19 digits of the device's clock. */
export const newRopSessionId = (now = new Date()) =>
  formatDate(now, 'YYYYMMDDHHmmss') + String(now.getMilliseconds()).padStart(5, '0');
