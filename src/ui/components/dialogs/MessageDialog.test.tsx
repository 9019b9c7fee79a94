/*
 * Checks what two of the dialogs show and which handlers they call. Each test renders the real
 * dialog, then looks for texts and buttons as a user would find them.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { Strings } from '@/app/texts/Strings';

import { ErrorDialog } from './ErrorDialog';
import { SuccessDialog } from './SuccessDialog';

beforeAll(() => jest.useFakeTimers());
afterAll(() => jest.useRealTimers());

const nothing = () => {};

test('without a connection the dialog tells of nothing else', () => {
  // `errMsg` is given on purpose, so that the test fails if it is shown beside or instead of the
  // connection text.
  render(<ErrorDialog isVisible isNetworkError errMsg="Some reply" onOkClick={nothing} />);
  expect(screen.getByText(Strings.err_msg_connectionError)).toBeOnTheScreen();
  expect(screen.queryByText('Some reply')).toBeNull();
});

test('a request that is paid at once leads to its payment and nowhere else', () => {
  const makePayment = jest.fn();
  const onOkClick = jest.fn();
  // Both handlers are passed, so a press that also called `onOkClick` would be noticed.
  const dialog = { successMsg: 'Done', showRequestNoBox: true, requestNo: 'SR-1', makePayment, onOkClick };
  render(<SuccessDialog isVisible isForDirectPayment {...dialog} />);
  expect(screen.getByText('YOUR REQUEST NUMBER')).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('button', { name: Strings.make_payment }));
  expect(makePayment).toHaveBeenCalledTimes(1);
  expect(onOkClick).not.toHaveBeenCalled();
});
