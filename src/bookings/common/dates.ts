import { getMonthAndYearEnglishArabic } from '@/app/helpers/CommonUtils';
import {
  convertDateFromSpecificFormat,
  DATE_TIME_FORMAT_With_T,
  SERVER_DATE_FORMAT_2,
} from '@/app/helpers/DateFormatter';
import { byLanguage } from '@/app/texts/byLanguage';
import { Strings } from '@/app/texts/Strings';

export const SHOWN_DATE = 'DD MMM YYYY';

export const weekdays = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'] as const;

/** Of a date-time of the server, or of its day alone. */
export const written = (date: string | undefined, pattern: string) =>
  convertDateFromSpecificFormat(date, DATE_TIME_FORMAT_With_T, pattern);

/** The form in which days are sent and compared. */
export const dayOf = (date: string) => written(date, SERVER_DATE_FORMAT_2);

/** With the English month in both languages. */
export const plainDate = (date: string) => written(date, SHOWN_DATE);

/** The month is short in English, and whole in Arabic. */
export const localDate = (date: string | undefined, pattern = SHOWN_DATE, from = DATE_TIME_FORMAT_With_T) =>
  getMonthAndYearEnglishArabic(
    convertDateFromSpecificFormat(date, from, byLanguage(pattern, pattern.replace(/M{3,}/, 'MMMM'))),
  );

export function weekdayOf(date: string) {
  const weekday = weekdays.find((one) => one === written(date, 'ddd'));
  return weekday ? Strings[`weekday_${weekday}`] : '';
}

export const wholeDay = (date: string) => `${weekdayOf(date)} ${localDate(date)}`;
