import { spawn } from 'node:child_process';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';

import { installPackages } from './lib/install.mjs';
import { findPort } from './lib/port.mjs';
import { root } from './lib/root.mjs';

const port = await findPort();
installPackages();

// Expo ends at Ctrl-C by itself. Without a terminal it offers no keys, which are for phones.
const expo = spawn(
  process.execPath,
  [join(root, 'node_modules/expo/bin/cli'), 'start', '--localhost', '--port', port],
  {
    cwd: root,
    stdio: ['ignore', 'pipe', 'inherit'],
    env: { FORCE_COLOR: '1', ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', WITH_SANDBOX: '1' },
  },
);
expo.stdout.pipe(process.stdout);
expo.on('exit', (status) => process.exit(status));
process.on('SIGINT', () => {});
process.on('SIGTERM', () => expo.kill());

const address = `http://localhost:${port}`;
while (!(await fetch(address).catch(() => undefined))) await wait(200);
const { greet } = await import('./lib/greet.mjs');
greet(address);
