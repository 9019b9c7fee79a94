// The system's ways of picking a date: a wheel among the views on iOS, and dialogs of its own on Android.
import { createElement } from 'react';

export type Calendar = {
  mode: 'date' | 'time' | 'datetime';
  value: Date;
  minimumDate?: Date;
  maximumDate?: Date;
  onValueChange: (event: object, date: Date) => void;
};

export default function DateWheel(calendar: Calendar) {
  return createElement('DateWheel', calendar);
}

let dialog: Calendar | undefined;

export const DateTimePickerAndroid = { open: (calendar: Calendar) => void (dialog = calendar) };

/** Android's dialog, if one is open. It closes. */
export function takeDialog() {
  const open = dialog;
  dialog = undefined;
  return open;
}
