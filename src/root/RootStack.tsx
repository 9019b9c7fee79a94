import { createStackNavigator } from '@react-navigation/stack';

import { allRoutes, RouteNames } from '@/app/tables/routes';

import { screens } from './screens';

const Stack = createStackNavigator();

// In the browser too a screen scrolls inside its frame, so that header and alerts stay in sight.
const screenOptions = { headerShown: false, cardStyle: { flex: 1 } };

// Nobody swipes back from these to what they have ended.
const lastPages: string[] = [
  RouteNames.APPOINTMENT_BOOKING_STATUS_SCREEN,
  RouteNames.WETLAND_BOOKING_STATUS_SCREEN,
  RouteNames.PAYMENT_STATUS_SCREEN,
  RouteNames.REGISTRATION_COMPLETE_SCREEN,
  RouteNames.THANK_YOU_SCREEN,
];

/** Every full-screen page, on one stack. Each screen draws its own header. */
export function RootStack() {
  return (
    <Stack.Navigator initialRouteName={RouteNames.SPLASH} screenOptions={screenOptions}>
      {allRoutes.map((name) => (
        <Stack.Screen
          key={name}
          name={name}
          component={screens[name]}
          options={lastPages.includes(name) ? { gestureEnabled: false } : undefined}
        />
      ))}
    </Stack.Navigator>
  );
}
