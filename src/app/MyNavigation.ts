import { CommonActions, StackActions, type NavigationAction } from '@react-navigation/native';

import { navigation, type Param } from './tables/navigation';
import { RouteNames, type RouteName } from './tables/routes';

type Params = Record<string, unknown>;

/** What a navigation function needs of its caller: the handle of a route of the root stack. */
export type Caller = {
  navigation: {
    navigate(name: string, params?: object, options?: { pop?: boolean; merge?: boolean }): void;
    dispatch(action: NavigationAction): void;
    getState(): { key: string; routes: readonly { key: string }[] };
  };
  route?: { key: string };
};

const moves = {
  // Returns to the route when it is in the stack already, merging the params into its own.
  navigate: (caller: Caller, route: RouteName, params?: Params) =>
    caller.navigation.navigate(route, params, { pop: true, merge: true }),
  // Takes the caller's own place, also when another screen has opened over it.
  replace: ({ navigation, route: own }: Caller, route: RouteName, params?: Params) =>
    navigation.dispatch({
      ...StackActions.replace(route, params),
      source: own?.key,
      target: navigation.getState().key,
    }),
  reset: (caller: Caller, route: RouteName, params?: Params) =>
    caller.navigation.dispatch(CommonActions.reset({ index: 0, routes: [{ name: route, params }] })),
};

const readParams = (params: readonly Param[], values: unknown[]): Params =>
  Object.fromEntries(
    params.map((param, position) => {
      const [name, fallback] = typeof param === 'string' ? [param] : param;
      const value = values[position];
      if (value !== undefined) return [name, value];
      return [name, typeof fallback === 'function' ? fallback() : fallback];
    }),
  );

type Opener = (caller: Caller, ...values: any[]) => void;

const openers = Object.fromEntries(
  Object.entries(navigation).map(
    ([name, [move, route, params]]: [string, readonly [keyof typeof moves, RouteName, (readonly Param[])?]]) => [
      name,
      (caller: Caller, ...values: unknown[]) => moves[move](caller, route, params && readParams(params, values)),
    ],
  ),
) as Record<keyof typeof navigation, Opener>;

/** The one layer through which screens move between the routes of the root stack. */
export const MyNavigation = {
  ...openers,

  /** Closes the caller and what lies over it. A screen that is closed already takes no other with it. */
  goBack({ navigation, route }: Caller) {
    const { routes } = navigation.getState();
    const position = routes.findIndex(({ key }) => key === route?.key);
    if (position > 0) navigation.dispatch(StackActions.pop(routes.length - position));
  },

  gobacktoMaHome({ navigation }: Caller, count?: number) {
    if (navigation.getState().routes.length > 1) navigation.dispatch(StackActions.pop(count === 3 ? 3 : 5));
  },

  goToSetPasswordScreen(
    caller: Caller,
    emailOrPhone = '',
    isChangePassword = false,
    otp = '',
    loginJson: object = {},
    stateJson: object = {},
    loginPassword = '',
  ) {
    const params = {
      emailOrPhone,
      isChangePassword,
      otp: isChangePassword ? '' : otp,
      loginJson,
      stateJson,
      loginPassword,
    };
    moves[isChangePassword ? 'navigate' : 'replace'](caller, RouteNames.SET_PASSWORD_SCREEN, params);
  },

  goToMyAccountsScreenReplace(caller: Caller, selectedGrpObj: object = {}) {
    moves.reset(caller, RouteNames.MY_ACCOUNTS_SCREEN, { selectedGrpObj, comingFrom: 'ADD_ACCOUNT' });
  },
};
