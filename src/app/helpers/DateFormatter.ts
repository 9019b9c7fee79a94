import dayjs, { type Dayjs } from 'dayjs';

export const SYSTEM_DATE_FORMAT = 'MM/DD/YYYY';
export const SERVER_DATE_FORMAT = 'DD-MM-YYYY';
export const SERVER_DATE_FORMAT_2 = 'YYYY-MM-DD';
/** Read texts in it only with this pattern: without one, a date with slashes begins with the month. */
export const DISPLAY_DATE_FORMAT = 'DD/MM/YYYY';
export const DISPLAY_DATE_TIME_FORMAT = 'DD/MM/YYYY hh:mm A';
export const DATE_TIME_FORMAT_With_T = 'YYYY-MM-DDTHH:mm:ss';
export const MONTH_YEAR_FORMAT = 'MMMM YYYY';
export const DD_MMM_YYYY = 'DD-MMM-YYYY';
export const DATE_TIME_FORMAT_BAR_CHART = 'YYYY-MM-DD HH:mm:ss';
export const DATE_TIME_FORMAT_BAR_CHART_24_hours = 'YYYY-MM-DD HH:mm:ss';
export const DATE_TIME_FORMAT_DISPLAY_ABOVE_BAR_CHART = 'DD MMM YYYY';
export const DATE_TIME_HHS_SS = 'HH:mm';

/** A date, or the text of one. */
export type DateValue = Date | Dayjs | string | number | null | undefined;

const MONTHS = ['jan', 'feb', 'mar', 'apr', 'may', 'jun', 'jul', 'aug', 'sep', 'oct', 'nov', 'dec'];

// A pattern may also be spelt yyyy-MM-dd'T'HH:mm.
const usual = (pattern: string) =>
  pattern
    .replace(/'/g, '')
    .replace(/yyyy/g, 'YYYY')
    .replace(/(?<!d)dd(?!d)/g, 'DD');

/**
 * Reads a date on the device's clock, or nothing where the text holds none. The fields of the pattern
 * are taken in order, whatever stands between them, and the text may end early. Both of the server's
 * orders are read, told apart by the place of the year. Without a pattern, 03/15/2024 begins with the
 * month, 15-03-2024 with the day, and a time zone counts.
 */
export function readDate(value: DateValue, pattern?: string): Date | undefined {
  if (value == null) return undefined;
  if (typeof value === 'object') return isNaN(value.valueOf()) ? undefined : new Date(value.valueOf());
  const text = String(value);
  if (!pattern && /T.*(Z|[+-]\d\d:?\d\d)$/.test(text)) return readDate(new Date(text));
  return readFields(
    text,
    pattern ? usual(pattern) : text.includes('/') ? 'MM/DD/YYYY HH:mm:ss' : 'DD-MM-YYYY HH:mm:ss',
  );
}

function readFields(text: string, pattern: string): Date | undefined {
  const order = (pattern.match(/Y+|M+|D+|H+|h+|m+|s+/g) ?? []).map((token) => token[0].replace('h', 'H'));
  const isYearFirst = /^\s*\d{4}(?!\d)/.test(text);
  const isWholeDate = order.slice(0, 3).sort().join('') === 'DMY';
  if (isWholeDate && isYearFirst !== (order[0] === 'Y')) order.splice(0, 3, ...(isYearFirst ? 'YMD' : 'DMY'));

  const monthNumber = (word: string) => ` ${MONTHS.indexOf(word.slice(0, 3).toLowerCase()) + 1 || ''} `;
  const numbers = text.replace(/[a-z]{3,}/gi, monthNumber).match(/\d+/g);
  if (!numbers) return undefined;
  const field: Partial<Record<string, number>> = Object.fromEntries(
    order.slice(0, numbers.length).map((name, i) => [name, Number(numbers[i])]),
  );

  const today = new Date();
  const { Y = today.getFullYear(), H = 0, m = 0, s = 0 } = field;
  const M = field.M ?? (field.Y ? 1 : today.getMonth() + 1);
  const D = field.D ?? (field.Y || field.M ? 1 : today.getDate());
  const year = Y < 100 ? 2000 + Y : Y;
  const half = /\d\s*([ap])m\b/i.exec(text)?.[1].toLowerCase();
  const hour = half ? (H % 12) + (half === 'p' ? 12 : 0) : H;
  const date = new Date(year, M - 1, D, hour, m, s);
  return date.getMonth() === M - 1 && date.getDate() === D ? date : undefined;
}

/** Writes a date. Without a pattern: in full, so that texts compare as their dates do. Unreadable dates give ''. */
const write = (date: Date | undefined, pattern = 'YYYY-MM-DDTHH:mm:ssZ') =>
  date ? dayjs(date).format(usual(pattern)) : '';

export default function formatDate(value: DateValue, pattern?: string): string {
  return write(readDate(value), pattern);
}

export const getTomorrow = () => dayjs().add(1, 'day').startOf('day').toDate();

export const getTodayDate = (pattern?: string) => write(new Date(), pattern);

export const convertDateFromSpecificFormat = (value: DateValue, from: string, to?: string) =>
  write(readDate(value, from), to);

/** A date-time of the server, which is taken as it stands unless it names its time zone. */
export const formatTimeByOffset = (serverDateTime: DateValue, pattern = DISPLAY_DATE_FORMAT) =>
  formatDate(serverDateTime, pattern);

/** The month of the date and those before it, newest first. */
function monthsBack(date: Date | undefined, count: number, pattern: string): string[] {
  if (!date) return [];
  const month = dayjs(date).startOf('month');
  return Array.from({ length: count }, (_, i) => month.subtract(i, 'month').format(pattern));
}

const monthItems = (date: Date | undefined, count: number) =>
  monthsBack(date, count, MONTH_YEAR_FORMAT).map((monthYear) => ({ monthYear }));

export const getPrevious18Months = async (monthYear: string, count = 18) =>
  monthItems(readDate(monthYear, MONTH_YEAR_FORMAT), count);

export const getPrevious18MonthsBarGraph = async (lastBillDate: string, count = 18) =>
  monthItems(readDate(lastBillDate, SERVER_DATE_FORMAT), count);

export const getLastNmonths = (today: string, count: number) =>
  monthsBack(readDate(today, DD_MMM_YYYY), count, 'MMM YY');

const ahead = (value: DateValue, pattern: string, count: number, unit: 'day' | 'month') => {
  const date = readDate(value, pattern);
  return write(date && dayjs(date).add(count, unit).toDate(), pattern);
};

export const getAheadDate = (date: DateValue, pattern: string, days: number) => ahead(date, pattern, days, 'day');
export const getAheadMonth = (date: DateValue, pattern: string, months: number) =>
  ahead(date, pattern, months, 'month');

/** Self meter readings are taken from the 5th to the 25th of the month. */
export const isDayInvalid = (day: string | number) => !(Number(day) >= 5 && Number(day) <= 25);
