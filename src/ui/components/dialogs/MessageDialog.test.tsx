import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { Strings } from '../../../app/Strings';
import { ErrorDialog } from './ErrorDialog';
import { SuccessDialog } from './SuccessDialog';

beforeAll(() => jest.useFakeTimers());
afterAll(() => jest.useRealTimers());

const nothing = () => {};
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('without a connection the dialog tells of nothing else', () => {
  render(<ErrorDialog isVisible isNetworkError errMsg="Some reply" onOkClick={nothing} />);
  expect(screen.getByText(Strings.err_msg_connectionError)).toBeOnTheScreen();
  expect(screen.queryByText('Some reply')).toBeNull();
});

test('a dialog opens once the one before it has gone, as iOS wants it', () => {
  const dialogs = (isSecond: boolean) => (
    <>
      <ErrorDialog isVisible={!isSecond} errMsg="First" onOkClick={nothing} />
      <ErrorDialog isVisible={isSecond} errMsg="Second" onOkClick={nothing} />
    </>
  );
  render(dialogs(false));
  expect(screen.getByText('First')).toBeOnTheScreen();
  screen.rerender(dialogs(true));
  pass(200);
  expect(screen.queryByText('Second')).toBeNull();
  pass(100);
  expect(screen.getByText('Second')).toBeOnTheScreen();
});

test('a request that is paid at once leads to its payment and nowhere else', () => {
  const makePayment = jest.fn();
  const onOkClick = jest.fn();
  const dialog = { successMsg: 'Done', showRequestNoBox: true, requestNo: 'SR-1', makePayment, onOkClick };
  render(<SuccessDialog isVisible isForDirectPayment {...dialog} />);
  expect(screen.getByText('YOUR REQUEST NUMBER')).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('button', { name: Strings.make_payment }));
  expect(makePayment).toHaveBeenCalledTimes(1);
  expect(onOkClick).not.toHaveBeenCalled();
});
