import { CommonActions, StackActions, type NavigationAction } from '@react-navigation/native';

import type { RouteName } from '@/app/tables/routes';

/** What a navigation function needs of its caller: the handle of a route of the root stack. */
export type Caller = {
  navigation: {
    navigate(name: string, params?: object, options?: { pop?: boolean; merge?: boolean }): void;
    dispatch(action: NavigationAction): void;
    getState(): { key: string; routes: readonly { key: string; name?: string }[] };
  };
  route?: { key: string };
};

/** For a param whose default is the empty record. */
export type OrEmpty<Whole> = Whole | { [Key in keyof Whole]?: undefined };

/** Makes a route's params from the arguments after the caller. */
type ToParams = (...values: never[]) => object;

type Opener<Route extends RouteName, Declared extends ToParams> = {
  (caller: Caller, ...values: Parameters<Declared>): void;
  /** Never set: it tells `ParamsOf` what the route is opened with. */
  target?: [Route, ReturnType<Declared>];
};

const openerThat =
  (move: (caller: Caller, route: RouteName, params?: object) => void) =>
  <Route extends RouteName, Declared extends ToParams = () => object>(
    route: Route,
    toParams?: Declared,
  ): Opener<Route, Declared> =>
  (caller, ...values) =>
    move(caller, route, toParams?.(...values));

/** Where in the stack the present errand began. What lies under a dashboard belongs to an earlier one. */
export const startOfErrand = ({ navigation }: Caller) =>
  Math.max(
    0,
    navigation.getState().routes.findLastIndex(({ name }) => name === 'DashboardDrawerScreen'),
  );

/** Returns to the route when this errand has opened it already, merging the params into its own. */
export const opens = openerThat((caller, route, params) => {
  const { routes } = caller.navigation.getState();
  const pop = routes.findLastIndex(({ name }) => name === route) >= startOfErrand(caller);
  caller.navigation.navigate(route, params, { pop, merge: true });
});

/** Opens over the caller, also when the route lies further down in the stack. */
export const opensAnew = openerThat(({ navigation }, route, params) => navigation.navigate(route, params));

/** Takes the caller's own place, also when another screen has opened over it. */
export const replacesWith = openerThat(({ navigation, route: own }, route, params) =>
  navigation.dispatch({ ...StackActions.replace(route, params), source: own?.key, target: navigation.getState().key }),
);

/** Leaves this route alone on the stack. */
export const resetsTo = openerThat(({ navigation }, route, params) =>
  navigation.dispatch(CommonActions.reset({ index: 0, routes: [{ name: route, params }] })),
);
