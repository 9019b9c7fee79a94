import { act, render, screen } from '@testing-library/react-native';

import { DropDownAlertBar, type DropDownAlertHandle } from './DropDownAlertBar';

beforeAll(() => jest.useFakeTimers());

test('an alert that comes in the moment in which the last one has gone is shown', async () => {
  let bar!: DropDownAlertHandle;
  render(<DropDownAlertBar onRefReceived={(handle) => void (bar = handle)} />);
  let closeFirst!: () => void;
  act(() => void (closeFirst = bar.alertWithType('error', 'Error', 'First')));
  act(closeFirst);
  act(() => {
    bar.alertWithType('error', 'Error', 'Second');
    jest.advanceTimersByTime(1000);
  });
  expect(screen.queryByText('First')).toBeNull();
  expect(screen.getByText('Second')).toBeVisible();
});
