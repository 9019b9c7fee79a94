import formatDate, {
  convertDateFromSpecificFormat as convert,
  DATE_TIME_FORMAT_BAR_CHART,
  DATE_TIME_FORMAT_With_T,
  DATE_TIME_HHS_SS,
  DD_MMM_YYYY,
  DISPLAY_DATE_FORMAT,
  DISPLAY_DATE_TIME_FORMAT,
  formatTimeByOffset,
  getAheadDate,
  getAheadMonth,
  getLastNmonths,
  getPrevious18Months,
  getPrevious18MonthsBarGraph,
  getTodayDate,
  isDayInvalid,
  MONTH_YEAR_FORMAT,
  readDate,
  SERVER_DATE_FORMAT,
  SERVER_DATE_FORMAT_2,
  SYSTEM_DATE_FORMAT,
} from './DateFormatter';

test.each([
  // Both of the server's orders, under either of its formats
  ['05-03-2024', SERVER_DATE_FORMAT, SERVER_DATE_FORMAT_2, '2024-03-05'],
  ['2024-03-05', SERVER_DATE_FORMAT, DISPLAY_DATE_FORMAT, '05/03/2024'],
  ['05-03-2024', SERVER_DATE_FORMAT_2, SYSTEM_DATE_FORMAT, '03/05/2024'],
  ['2024-03-05T23:10:09.123', SERVER_DATE_FORMAT_2, SERVER_DATE_FORMAT, '05-03-2024'],
  // What was shown reads back with the day first
  ['05/03/2024', DISPLAY_DATE_FORMAT, SERVER_DATE_FORMAT_2, '2024-03-05'],
  ['05/03/2024', SERVER_DATE_FORMAT, SERVER_DATE_FORMAT_2, '2024-03-05'],
  // What the pickers make, without leading zeros
  ['3-5-2024', SYSTEM_DATE_FORMAT, SERVER_DATE_FORMAT, '05-03-2024'],
  ['3/5/2024', SYSTEM_DATE_FORMAT, SERVER_DATE_FORMAT_2, '2024-03-05'],
  // Separators, missing times and month names
  ['05/03/2024', 'DD-MM-YYYY HH:mm', DISPLAY_DATE_FORMAT, '05/03/2024'],
  ['2024-03-05 17:45:00', DATE_TIME_FORMAT_With_T, 'DD-MM-YYYY (HH:mm)', '05-03-2024 (17:45)'],
  ['2024-03-05', DATE_TIME_FORMAT_With_T, 'DD MMM YYYY', '05 Mar 2024'],
  ['05 Mar 2024', 'DD MMMM YYYY', SERVER_DATE_FORMAT_2, '2024-03-05'],
  ['March - 2024', 'MMMM - YYYY', 'MMM YY', 'Mar 24'],
  ['Mar 24', 'MMM YY', MONTH_YEAR_FORMAT, 'March 2024'],
  ['December 2024', MONTH_YEAR_FORMAT, 'YYYYM', '202412'],
  ['2024-03-05T10:20:30.456Z', "yyyy-MM-dd'T'HH:mm:ss.SSS'Z'", DATE_TIME_FORMAT_BAR_CHART, '2024-03-05 10:20:30'],
  // Noon and midnight
  ['3/5/2024 12:05:00 AM', 'MM/DD/YYYY hh:mm::ss A', DATE_TIME_HHS_SS, '00:05'],
  ['3/5/2024 12:05:00 PM', 'MM/DD/YYYY hh:mm:ss a', DATE_TIME_HHS_SS, '12:05'],
  ['05/03/2024 09:30 PM', DISPLAY_DATE_TIME_FORMAT, DATE_TIME_FORMAT_BAR_CHART, '2024-03-05 21:30:00'],
  // No date
  ['', SERVER_DATE_FORMAT, DISPLAY_DATE_FORMAT, ''],
  [null, SERVER_DATE_FORMAT, DISPLAY_DATE_FORMAT, ''],
  ['null', SERVER_DATE_FORMAT, DISPLAY_DATE_FORMAT, ''],
  ['30-02-2024', SERVER_DATE_FORMAT, DISPLAY_DATE_FORMAT, ''],
  ['05-13-2024', SERVER_DATE_FORMAT, DISPLAY_DATE_FORMAT, ''],
  // A date is taken as it is, whatever the pattern
  [new Date(2024, 2, 5), MONTH_YEAR_FORMAT, SERVER_DATE_FORMAT, '05-03-2024'],
])('%s read as %s and written as %s gives %s', (value, from, to, expected) => {
  expect(convert(value, from, to)).toBe(expected);
});

test.each([
  ['03/05/2024', '05-03-2024'],
  ['05-03-2024', '05-03-2024'],
  ['2024-03-05', '05-03-2024'],
  ['3/5/2024 11:00:00 PM', '05-03-2024'],
  ['2024-03-05T23:59:59', '05-03-2024'],
  ['Invalid', ''],
])('without a pattern, %s is %s', (text, expected) => {
  expect(formatDate(text, SERVER_DATE_FORMAT)).toBe(expected);
  expect(formatTimeByOffset(text)).toBe(expected.replaceAll('-', '/'));
});

test('a server time that names its zone is shown on the clock of the device', () => {
  const local = new Date(Date.UTC(2024, 2, 5, 22, 30));
  expect(formatTimeByOffset('2024-03-05T22:30:00Z', DATE_TIME_FORMAT_BAR_CHART)).toBe(
    formatDate(local, DATE_TIME_FORMAT_BAR_CHART),
  );
  expect(readDate('2024-03-06T02:30:00+04:00')).toEqual(local);
});

test('texts in full compare as their dates do, and read back', () => {
  const texts = ['31-12-2023', '01-01-2024', '02-01-2024'].map((text) => convert(text, SERVER_DATE_FORMAT));
  expect([...texts].reverse().sort()).toEqual(texts);
  expect(formatDate(texts[0], SERVER_DATE_FORMAT)).toBe('31-12-2023');
  expect(formatDate(getTodayDate(), SERVER_DATE_FORMAT)).toBe(getTodayDate(SERVER_DATE_FORMAT));
});

test('months are listed newest first, over the turn of the year and from the 31st', async () => {
  expect(await getPrevious18Months('January 2024', 3)).toEqual([
    { monthYear: 'January 2024' },
    { monthYear: 'December 2023' },
    { monthYear: 'November 2023' },
  ]);
  expect(await getPrevious18Months('January 2024')).toHaveLength(18);
  expect(await getPrevious18MonthsBarGraph('31-03-2024', 2)).toEqual([
    { monthYear: 'March 2024' },
    { monthYear: 'February 2024' },
  ]);
  const labels = getLastNmonths(convert('31-03-2024', SERVER_DATE_FORMAT, DD_MMM_YYYY), 13);
  expect(labels).toHaveLength(13);
  expect([labels[0], labels[1], labels[12]]).toEqual(['Mar 24', 'Feb 24', 'Mar 23']);
});

test('days and months ahead', () => {
  expect(getAheadDate('12/31/2023', SYSTEM_DATE_FORMAT, 1)).toBe('01/01/2024');
  expect(getAheadDate('02/28/2024', SYSTEM_DATE_FORMAT, 1)).toBe('02/29/2024');
  expect(getAheadMonth('2023-12-31', 'YYYY-MM-DD', 2)).toBe('2024-02-29');
});

test('readings are taken from the 5th to the 25th', () => {
  const open = ['01', '04', '05', '15', '25', '26', '31', ''].filter((day) => !isDayInvalid(day));
  expect(open).toEqual(['05', '15', '25']);
});
