import { appendFileSync } from 'node:fs';
import { join } from 'node:path';

import { allRoutes } from '@/app/tables/routes';

import { phone } from './phone';
import { viewsIn } from './views';

const undrawn = new Set<string>(allRoutes);
const visited = new WeakSet<object>();

/** Writes down each screen that has drawn a text or a picture, for the count at the end of a whole run. */
export function noteRoutes() {
  for (const view of viewsIn()) {
    if (view.text === undefined && view.type !== 'Image') continue;
    for (let fiber = view.fiber?.return; fiber && !visited.has(fiber); fiber = fiber.return) {
      visited.add(fiber);
      const name = fiber.type?.name;
      if (undrawn.delete(name)) appendFileSync(join(process.env.PHONE_FOLDER!, `routes.${phone.os}`), `${name}\n`);
    }
  }
}
