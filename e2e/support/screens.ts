import type { Page } from '@playwright/test';

import type { RouteName } from '../../src/app/tables/routes';

type Route = { name: RouteName; params: Record<string, unknown> };

/** The navigation handle of the app, which React keeps beside the page's elements. */
const findNavigation = (page: Page) =>
  page.evaluateHandle(() => {
    const keyOf = (element: Element) => Object.keys(element).find((key) => key.startsWith('__reactFiber$'));
    for (const element of document.querySelectorAll('#root *')) {
      const key = keyOf(element);
      let fiber = key && (element as any)[key];
      for (; fiber; fiber = fiber.return) {
        const navigation = fiber.memoizedProps?.navigation;
        if (navigation?.navigate && navigation.getState) return navigation;
      }
    }
    throw new Error('No screen is open.');
  });

/** Opens a screen with the params that another one would hand it. */
export async function openScreen(page: Page, name: RouteName, params: object = {}) {
  const navigation = await findNavigation(page);
  await navigation.evaluate((handle, [route, values]) => handle.navigate(route, values), [name, params] as const);
}

export async function currentScreen(page: Page): Promise<Route> {
  const navigation = await findNavigation(page);
  return navigation.evaluate((handle) => {
    const { routes, index } = handle.getState();
    const { name, params } = routes[index];
    return { name, params };
  });
}
