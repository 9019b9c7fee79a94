import { fireEvent, render, screen } from '@testing-library/react-native';

import type { Caller } from '@/app/navigation/MyNavigation';
import { Strings } from '@/app/texts/Strings';

import { AwaitedPart } from './Awaited';
import { ScreenGuard } from './ScreenGuard';

const callerAt = (position: number) => {
  const routes = [{ key: 'first' }, { key: 'second' }];
  const dispatch = jest.fn();
  return {
    dispatch,
    caller: {
      navigation: { dispatch, getState: () => ({ key: 'root', routes }) },
      route: routes[position],
    } as unknown as Caller,
  };
};

let isBroken: boolean;
const Drawing = () => {
  if (isBroken) throw new Error('rows.map is not a function');
  return null;
};

beforeEach(() => {
  isBroken = true;
  jest.spyOn(console, 'error').mockImplementation(() => {});
});

const open = async (position: number) => {
  const { caller, dispatch } = callerAt(position);
  await render(
    <ScreenGuard name="Drawing" caller={caller} Awaited={AwaitedPart}>
      <Drawing />
    </ScreenGuard>,
  );
  return dispatch;
};

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test('OK leads back from a later screen', async () => {
  const dispatch = await open(1);
  await press(Strings.ok);
  expect(dispatch).toHaveBeenCalledTimes(1);
});

test('the first screen waits for another try', async () => {
  const dispatch = await open(0);
  await press(Strings.ok);
  await press(Strings.try_again);
  await screen.findByText(Strings.err_msg_some_error_occurred);
  await press(Strings.ok);
  isBroken = false;
  await press(Strings.try_again);
  expect(screen.queryByRole('button')).toBeNull();
  expect(dispatch).not.toHaveBeenCalled();
});
