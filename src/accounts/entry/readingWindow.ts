import {
  convertDateFromSpecificFormat,
  getTodayDate,
  isDayInvalid,
  SERVER_DATE_FORMAT,
} from '@/app/helpers/DateFormatter';

/** By the server's date, and by the device's until that is known. */
export const isOutsideReadingWindow = (serverDate?: string) =>
  isDayInvalid(convertDateFromSpecificFormat(serverDate, SERVER_DATE_FORMAT, 'DD') || getTodayDate('DD'));
