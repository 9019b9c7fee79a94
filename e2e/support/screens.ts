import type { Page } from '@playwright/test';

import type { ParamsOf } from '@/app/navigation/MyNavigation';
import type { RouteName } from '@/app/tables/routes';

// The test build hands out its root stack as `navigationForTests` (see AppRoot).

type Route = { name: RouteName; params: Record<string, unknown> };

const stackIsOpen = (page: Page) => page.waitForFunction(() => globalThis.navigationForTests?.isReady());

/** Opens a screen with the params that another one would hand it. */
export async function openScreen<Name extends RouteName>(page: Page, name: Name, params: Partial<ParamsOf<Name>> = {}) {
  await stackIsOpen(page);
  const route: [string, object] = [name, params];
  await page.evaluate((target) => globalThis.navigationForTests!.navigate(...target), route);
}

export async function currentScreen(page: Page) {
  await stackIsOpen(page);
  return page.evaluate(() => {
    const { routes, index } = globalThis.navigationForTests!.getRootState()!;
    const { name, params } = routes[index];
    return { name, params } as Route;
  });
}
