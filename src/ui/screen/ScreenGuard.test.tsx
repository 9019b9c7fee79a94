import { fireEvent, render, screen } from '@testing-library/react-native';

import type { Caller } from '@/app/navigation/MyNavigation';
import { Strings } from '@/app/texts/Strings';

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

test.each([
  ['leads back from a later screen', 1, 1],
  ['begins the first screen again', 0, 0],
])('OK %s', async (_, position, pops) => {
  const { caller, dispatch } = callerAt(position);
  await render(
    <ScreenGuard name="Drawing" caller={caller}>
      <Drawing />
    </ScreenGuard>,
  );
  await screen.findByText(Strings.err_msg_some_error_occurred);
  isBroken = false;
  await fireEvent.press(screen.getByRole('button', { name: Strings.ok }));
  expect(dispatch).toHaveBeenCalledTimes(pops);
});
