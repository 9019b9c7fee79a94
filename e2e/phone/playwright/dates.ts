// A browser's date input is filled with a text. On a phone the same day is picked from what its button opens.
import dayjs from 'dayjs';

import { sleep, until } from '../clock';
import { takeDialog, type Calendar } from '../native/calendar';
import { ownersOf, type View } from '../views';
import { Locator } from './Locator';

export function dateShownBy(view: View) {
  const button = ownersOf(view).find(({ name }) => name === 'DateButton');
  if (!button) throw new Error('Only a text field or a date has a value.');
  const { value, withTime } = button.props;
  return value ? dayjs(value).format(withTime ? 'YYYY-MM-DDTHH:mm' : 'YYYY-MM-DD') : '';
}

/** A day beyond the limits can't be picked. A calendar of days keeps the time at which it opened. */
function turnTo(date: dayjs.Dayjs, { mode, value, minimumDate, maximumDate, onValueChange }: Calendar) {
  if ((minimumDate && date.isBefore(minimumDate, 'day')) || (maximumDate && date.isAfter(maximumDate, 'day')))
    return false;
  const picked = mode === 'date' ? date.hour(value.getHours()).minute(value.getMinutes()) : date;
  onValueChange({}, picked.toDate());
  return true;
}

export async function pickDate(button: Locator, text: string) {
  const date = dayjs(text);
  await button.click();

  const sheet = new Locator((root) => [root], 'date').getByRole('dialog').last();
  const buttons = sheet.getByRole('button');
  let dialog = await until(() => takeDialog() ?? void buttons.one());
  if (dialog) {
    // Android asks for the day, and then for the time.
    for (; dialog; dialog = takeDialog()) turnTo(date, dialog);
    return sleep();
  }

  const [wheel] = sheet.inside('wheel', ({ type }) => type === 'DateWheel').find();
  if (wheel) {
    const isPicked = turnTo(date, wheel.props as Calendar);
    await (isPicked ? buttons.last() : buttons.first()).click();
  } else {
    for (const row of [`^${date.year()}$`, `^${date.format('MMM')}`, `^${date.date()}$`]) {
      await sheet.getByRole('button', { name: new RegExp(row) }).click();
    }
  }
}
