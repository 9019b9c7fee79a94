// Runs the flow tests on the code of Android and of iOS. After `android` or `ios`, the arguments are jest's.
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { createRequire } from 'node:module';
import { availableParallelism, tmpdir } from 'node:os';
import { join } from 'node:path';

import { root } from './lib/root.mjs';
import { allRoutes, createSandbox } from './lib/sandbox.mjs';

/** Registered, but nothing leads there. */
const unreachable = [
  'ChangeTarrifRequestMeterDetailsScreen',
  'ComplaintMeterReconnectionScreen',
  'MeterReplacementScreen',
  'PermanentWaterDisconnectionScreen',
  'SewageConnectionSendBackScreen',
];

const phones = ['android', 'ios'];
const given = process.argv.slice(2);
/**
 * `shift` takes the phone's name out of `given`, so that jest doesn't read it as a test pattern:
 * `ios --ci` runs iOS with `--ci`, while `--ci` alone runs both phones.
 */
const chosen = phones.includes(given[0]) ? [given.shift()] : phones;
const isWorkers = (argument) => /^(--maxWorkers=|-w=?\d)/.test(argument);
/**
 * Two cores stay free but one worker always remains: 8 cores give 6 workers, 2 cores give 1. A
 * number in the arguments, such as `-w=4`, wins.
 */
const workers = given.find(isWorkers) ?? `--maxWorkers=${Math.max(1, availableParallelism() - 2)}`;
const others = given.filter((argument) => !isWorkers(argument));

const folder = mkdtempSync(join(tmpdir(), 'etarv-phone-'));
// An `exit` handler can only do synchronous work, hence `rmSync`. Ctrl+C alone would end node
// without `exit`, so the next line turns it into a normal exit and the folder still goes.
process.on('exit', () => rmSync(folder, { recursive: true, force: true }));
process.on('SIGINT', () => process.exit(1));

const sandbox = await createSandbox();
const address = await sandbox.listen({ port: 0, host: '127.0.0.1' });

const jest = createRequire(import.meta.url).resolve('jest/bin/jest');
/**
 * `--selectProjects` takes a list, so the phones come last: a test pattern after them would be
 * read as one more project.
 */
const options = [...others, workers, '--config=e2e/phone/jest.config.js', '--selectProjects', ...chosen];
const env = { ...process.env, PHONE_SANDBOX: address, PHONE_FOLDER: folder };
// React makes much that is soon thrown away.
const node = ['--max-semi-space-size=64', jest, ...options];
/**
 * `code` is null when a signal ended jest, and that counts as a failure below.
 */
const [code] = await once(spawn(process.execPath, node, { cwd: root, env, stdio: 'inherit' }), 'close');
await sandbox.close();
process.exitCode = code ?? 1;

// A whole run draws every screen that a customer can reach.
const isWhole = others.every((argument) => /^--(json|outputFile=|verbose|reporters=|ci)/.test(argument));
// A run narrowed by a pattern or `-t` skips this check, as it leaves out screens on purpose.
for (const os of isWhole ? chosen : []) {
  const list = join(folder, `routes.${os}`);
  const drawn = existsSync(list) ? readFileSync(list, 'utf8').split('\n') : [];
  // Without a list nothing counts as drawn, so every route outside `unreachable` is reported, and
  // the run fails even if jest passed.
  const missed = allRoutes.filter((route) => !drawn.includes(route) && !unreachable.includes(route));
  if (missed.length) process.exitCode = 1;
  console.log(missed.length ? `No test drew on ${os}: ${missed.join(', ')}` : `Every route was drawn on ${os}.`);
}
