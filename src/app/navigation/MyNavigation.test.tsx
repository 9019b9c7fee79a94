import 'react-native-gesture-handler/jestSetup';

import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';

import { allRoutes, type RouteName } from '@/app/tables/routes';

import { MyNavigation, type Caller } from './MyNavigation';

const Stack = createStackNavigator();
const container = createNavigationContainerRef();

// The props of the route instances, by their keys: what a screen hands to MyNavigation.
const callers = new Map<string, Caller>();

function Page(props: Caller) {
  callers.set(props.route!.key, props);
  return null;
}

const routes = () => container.getRootState()!.routes;
const names = () => routes().map((route) => route.name);
const top = () => callers.get(routes().at(-1)!.key)!;
const topParams = () => routes().at(-1)!.params;

function start(...stack: RouteName[]) {
  render(
    <NavigationContainer ref={container} initialState={{ routes: stack.map((name) => ({ name })) }}>
      <Stack.Navigator>
        {allRoutes.map((name) => (
          <Stack.Screen key={name} name={name} component={Page as never} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
}

const five: RouteName[] = ['DashboardDrawerScreen', 'MyRequestScreen', 'FAQScreen', 'AboutUsScreen', 'FeedbackScreen'];

test('params come by position, with defaults only where nothing was given', () => {
  start('DashboardDrawerScreen');
  act(() => MyNavigation.goToVerifyOtpScreen(top(), '99123456', undefined, null));
  expect(topParams()).toMatchObject({
    emailOrPhone: '99123456',
    comingFrom: 1,
    otherRegData: null,
    onSelect: null,
    isEditAppointmentEdit: false,
  });
});

test('a route that is open already is returned to, and its params are overwritten by name', () => {
  start('DashboardDrawerScreen');
  act(() => MyNavigation.goToAccountBillInfo(top(), { Code: 1 }, {}, false, 'water'));
  act(() => MyNavigation.goToFAQScreen(top()));
  act(() => MyNavigation.goToFeedbackScreen(top()));
  const [, { key }] = routes();

  act(() => MyNavigation.goToAccountBillInfo(top(), { Code: 2 }));

  expect(names()).toEqual(['DashboardDrawerScreen', 'AccountBillInfoScreen']);
  expect(routes()[1].key).toBe(key);
  expect(topParams()).toStrictEqual({
    accountInfo: { Code: 2 },
    accountBillInfoNew: {},
    isOwnAccount: true,
    serviceType: undefined,
  });
});

test('what lies under a dashboard is the way back, and nothing is returned to there', () => {
  start('DashboardDrawerScreen', 'MyAccountsScreen', 'BillHistoryScreen', 'PdfDownloadViewScreen');
  act(() => MyNavigation.replaceWithDashboard(top()));
  act(() => MyNavigation.goToBilllHistory(top(), {}));
  act(() => MyNavigation.goBack(top()));
  act(() => MyNavigation.goBack(top()));
  expect(names()).toEqual(['DashboardDrawerScreen', 'MyAccountsScreen', 'BillHistoryScreen']);
});

test('replace takes the place of the caller, also under another screen', () => {
  start('DashboardDrawerScreen', 'ReportWaterLeakageScreen');
  const caller = top();
  act(() => MyNavigation.goToFAQScreen(caller));
  act(() => MyNavigation.goToThankYouScreen(caller, 12));
  expect(names()).toEqual(['DashboardDrawerScreen', 'ThankYouScreen', 'FAQScreen']);
  expect(routes()[1].params).toEqual({ resultNo: 12, isSMRResult: false });
});

test('a password change opens over the screen and drops the one-time password, a reset replaces it', () => {
  start('LoginScreen');
  act(() => MyNavigation.goToSetPasswordScreen(top(), 'a@b.c', true, '1234'));
  expect([names(), topParams()]).toMatchObject([['LoginScreen', 'SetPasswordScreen'], { otp: '' }]);
  act(() => MyNavigation.goToSetPasswordScreen(top(), 'a@b.c', false, '1234'));
  expect([names(), topParams()]).toMatchObject([
    ['LoginScreen', 'SetPasswordScreen'],
    { otp: '1234', isChangePassword: false },
  ]);
});

test('a reset leaves one route', () => {
  start(...five);
  const group = { GroupID: 3, GroupName: 'Farm', BillGenDate: '01-03-2026' };
  act(() => MyNavigation.goToMyAccountsScreenReplace(top(), group));
  expect([names(), topParams()]).toEqual([['MyAccountsScreen'], { selectedGrpObj: group, comingFrom: 'ADD_ACCOUNT' }]);
  act(() => MyNavigation.clearStackAndGoToDashboard(top()));
  expect([names(), topParams()]).toEqual([['DashboardDrawerScreen'], undefined]);
});

const overBills: RouteName[] = [
  'DashboardDrawerScreen',
  'BillHistoryScreen',
  'DashboardDrawerScreen',
  'TreatedPropertyDetailsScreen',
];

test.each([
  [3, five, five.slice(0, 2)],
  [4, five, five.slice(0, 1)],
  [undefined, five, five.slice(0, 1)],
  [4, overBills, overBills.slice(0, 3)],
])('gobacktoMaHome with %p from %j', (count, stack, left) => {
  start(...stack);
  act(() => MyNavigation.gobacktoMaHome(top(), count));
  expect(names()).toEqual(left);
});

test('two moves in a row see each other', () => {
  start(...five);
  const caller = top();
  act(() => {
    MyNavigation.gobacktoMaHome(caller, 3);
    MyNavigation.goToVemoOrderFullfillmentRequestDetailsScreen(caller);
  });
  expect(names()).toEqual([...five.slice(0, 2), 'VemoOrderFullfillmentRequestDetailsScreen']);
});

test('back closes the caller and what lies over it, once, and never the last route', () => {
  start('DashboardDrawerScreen', 'MyRequestScreen', 'FAQScreen');
  const faq = top();
  act(() => MyNavigation.goToAboutUsScreen(faq));
  act(() => MyNavigation.goBack(faq));
  expect(names()).toEqual(['DashboardDrawerScreen', 'MyRequestScreen']);
  act(() => MyNavigation.goBack(faq));
  expect(names()).toEqual(['DashboardDrawerScreen', 'MyRequestScreen']);
  act(() => MyNavigation.goBack(top()));
  act(() => MyNavigation.goBack(top()));
  expect(names()).toEqual(['DashboardDrawerScreen']);
});
