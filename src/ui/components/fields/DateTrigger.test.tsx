import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { fireEvent, render } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { Platform } from 'react-native';

import { DateField } from './DateField';
import { DateTrigger } from './DateTrigger';

jest.mock('@react-native-community/datetimepicker', () => ({ DateTimePickerAndroid: { open: jest.fn() } }));

const inDays = (days: number) => dayjs().add(days, 'day').toDate();

test.each([
  ['today, when that may be picked', -60, 1, 0],
  ['the first day, when all lie ahead', 2, 9, 2],
  ['the last day, when all have passed', -9, -2, -2],
])('the calendar opens on %s', (_name, first, last, shown) => {
  Platform.OS = 'android';
  const onSelect = jest.fn();
  const limits = { minimumDate: inDays(first), maximumDate: inDays(last) };
  const { getByRole } = render(
    <DateTrigger name="Expiry" onSelect={onSelect} {...limits}>
      {null}
    </DateTrigger>,
  );
  fireEvent.press(getByRole('button'));
  const { value } = jest.mocked(DateTimePickerAndroid.open).mock.lastCall![0];
  expect(dayjs(value).format('YYYY-MM-DD')).toBe(dayjs(inDays(shown)).format('YYYY-MM-DD'));
});

test('the lists open only when they may', () => {
  const mayOpen = jest.fn().mockReturnValueOnce(false).mockReturnValue(true);
  const { getByRole, queryByText } = render(
    <DateField label="Expiry" lists="always" mayOpen={mayOpen} onSelect={jest.fn()} />,
  );
  const isOpenAfterTap = () => {
    fireEvent.press(getByRole('button', { name: 'Expiry' }));
    return !!queryByText('Select Year');
  };
  expect([isOpenAfterTap(), isOpenAfterTap()]).toEqual([false, true]);
});
