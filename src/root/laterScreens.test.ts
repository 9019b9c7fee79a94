import { allRoutes } from '@/app/tables/routes';

import { laterScreens } from './laterScreens';

test('every route has a screen: only those at which the app can open come with it', () => {
  const others = allRoutes.filter((name) => !(name in laterScreens));
  expect(others.sort()).toEqual(['LoginScreen', 'SelectLanguageScreen', 'SplashScreen']);
});
