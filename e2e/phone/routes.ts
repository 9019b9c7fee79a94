import { appendFileSync } from 'node:fs';
import { join } from 'node:path';

import { phone } from './phone';
import { ownersOf, viewsIn } from './views';

const noted = new Set<string>();

/** Writes down the screen in front once it has drawn itself, for the count at the end of a whole run. */
export function noteRoute() {
  const navigation = globalThis.navigationForTests;
  const route = navigation?.isReady() && navigation.getRootState()?.routes.at(-1)?.name;
  if (!route || noted.has(route)) return;
  const isDrawn = viewsIn().some(
    (view) => !view.isOutOfSight && !view.children.length && ownersOf(view).some(({ name }) => name === route),
  );
  if (!isDrawn) return;
  noted.add(route);
  appendFileSync(join(process.env.PHONE_FOLDER!, `routes.${phone.os}`), `${route}\n`);
}
