/*
 * Runs the project's checks as npm scripts and sums them up in one exit code. The quick ones run
 * at the same time, then the browser tests and the phone tests run one by one. Each `run` adds its
 * name to `failed` instead of rejecting, so one failure doesn't stop the rest.
 */
import { spawn } from 'node:child_process';

import { installChromium } from './lib/chromium.mjs';
import { installPackages } from './lib/install.mjs';
import { root } from './lib/root.mjs';

/**
 * Shown name to npm script. `browser build` is also looked up in `failed` below, so rename both
 * together.
 */
const sideBySide = {
  types: 'types',
  linter: 'lint',
  'folder borders': 'borders',
  'unit tests': 'unit',
  'browser build': 'build',
};

const started = Date.now();
const failed = [];
const since = (start) => `${Math.round((Date.now() - start) / 1000)} s`;

/** Runs one npm script. Its output is shown when it fails, or all along when it is the only one. */
function run(name, script, { isAlone = false } = {}) {
  const start = Date.now();
  const stdio = ['ignore', ...(isAlone ? ['inherit', 'inherit'] : ['pipe', 'pipe'])];
  // On Windows npm is a command script, which `spawn` can start only through a shell.
  const child = spawn('npm', ['run', '--silent', script], { cwd: root, stdio, shell: process.platform === 'win32' });
  let output = '';
  const collect = (text) => (output += text);
  // With inherited output `child.stdout` and `child.stderr` are null, and `output` stays empty.
  child.stdout?.on('data', collect);
  child.stderr?.on('data', collect);
  return new Promise((resolve) => {
    // `close`, unlike `exit`, waits for the streams to end, so `output` is complete here.
    child.on('close', (code) => {
      if (code !== 0) failed.push(name);
      if (code !== 0) console.log(output);
      // Takes the count from jest's summary: `Tests: 12 passed, 12 total` becomes `12 tests, `.
      // Without such a line only the time is shown.
      const count = output.match(/^Tests:.*?(\d+ total)/m)?.[1].replace('total', 'tests, ') ?? '';
      console.log(`${code === 0 ? '✓' : '✗'} ${name} (${count}${since(start)})`);
      resolve(code === 0);
    });
  });
}

installPackages();
installChromium();
await Promise.all(Object.entries(sideBySide).map(([name, script]) => run(name, script)));
// The browser tests are skipped when the build failed, and don't add a failure of their own.
if (!failed.includes('browser build')) await run('browser tests', 'e2e', { isAlone: true });
await run('Android and iOS tests', 'phone', { isAlone: true });

console.log(failed.length ? `\nFailed: ${failed.join(', ')}` : `\nEverything passed in ${since(started)}.`);
process.exitCode = failed.length ? 1 : 0;
