import { StackActions } from '@react-navigation/native';

import { openers } from '@/app/openers';
import { startOfErrand, type Caller } from '@/app/openers/opener';
import { RouteNames, type RouteName } from '@/app/tables/routes';

export type { Caller };

type Target = NonNullable<(typeof openers)[keyof typeof openers]['target']>;

/** What the screen of a route is opened with, as its opener declares it. */
export type ParamsOf<Route extends RouteName> = Route extends Target[0] ? Extract<Target, [Route, object]>[1] : object;

/** Whether a screen lies below the caller's. */
export const canGoBack = (caller: Partial<Caller>): caller is Caller =>
  !!caller.navigation && caller.navigation.getState().routes[0].key !== caller.route?.key;

/** The one layer through which screens move between the routes of the root stack. */
export const MyNavigation = {
  ...openers,

  /** Closes the caller and what lies over it. A screen that is closed already takes no other with it. */
  goBack({ navigation, route }: Caller) {
    const { routes } = navigation.getState();
    const position = routes.findIndex(({ key }) => key === route?.key);
    if (position > 0) navigation.dispatch(StackActions.pop(routes.length - position));
  },

  /** Whoever hasn't come in yet, as in a registration, has no home but the page that he is filling in. */
  goHome(caller: Caller) {
    const isSigningIn = caller.navigation.getState().routes[0].name === RouteNames.LOGIN;
    if (isSigningIn) MyNavigation.goBack(caller);
    else MyNavigation.clearStackAndGoToDashboard(caller);
  },

  /** So many screens back, but never past the dashboard. */
  gobacktoMaHome(caller: Caller, count?: number) {
    const above = caller.navigation.getState().routes.length - 1 - startOfErrand(caller);
    if (above > 0) caller.navigation.dispatch(StackActions.pop(Math.min(count === 3 ? 3 : 5, above)));
  },
};
