/*
 * Checks that a visible LoadingDialog holds back a swipe, but not a screen that goes back by
 * itself. A real stack starts with two routes, so that there is one to return to, and the second
 * shows the dialog throughout. `keep` records that screen's props, through which the test then
 * leaves in both ways.
 */
import 'react-native-gesture-handler/jestSetup';

import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';

import { MyNavigation, type Caller } from '@/app/navigation/MyNavigation';

import { LoadingDialog } from './LoadingDialog';

const Stack = createStackNavigator();
const container = createNavigationContainerRef();
const keep = jest.fn<void, [Caller]>();

const First = () => null;
function Sending(props: Caller) {
  keep(props);
  return <LoadingDialog isVisible />;
}

const names = () => container.getRootState()!.routes.map(({ name }) => name);

test('nobody swipes away from a screen that waits for its reply, which itself may lead on', async () => {
  await render(
    <NavigationContainer ref={container} initialState={{ routes: [{ name: 'First' }, { name: 'Sending' }] }}>
      <Stack.Navigator>
        <Stack.Screen name="First" component={First} />
        <Stack.Screen name="Sending" component={Sending as never} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const [caller] = keep.mock.lastCall!;
  // What the stack does at the end of a swipe.
  const swipe = { ...StackActions.pop(), source: caller.route!.key, target: caller.navigation.getState().key };
  // A POP that names its `target` is what the dialog prevents, so both routes remain.
  await act(() => caller.navigation.dispatch(swipe));
  expect(names()).toEqual(['First', 'Sending']);
  // The dialog is still visible here, and this must get through all the same.
  await act(() => MyNavigation.goBack(caller));
  expect(names()).toEqual(['First']);
});
