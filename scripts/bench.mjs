import { chromium } from '@playwright/test';

import { buildForBrowser } from './lib/build.mjs';
import { findChromium } from './lib/chromium.mjs';
import { createSandbox } from './lib/sandbox.mjs';

const RUNS = 10;

// The time from opening the page to its first usable screen, against a bare app.
const readyText = { ours: 'Continue as a guest user', bare: 'Ready' };

// The script that one key press runs, in milliseconds.
const openInputs = async (page) => {
  await page.goto('/?gallery');
  await page.getByRole('button', { name: 'Inputs' }).click();
};

const keyPresses = [
  {
    name: 'a form of a dozen fields',
    open: openInputs,
    field: (page) => page.getByRole('textbox', { name: 'Remarks' }),
    keys: 'meter',
  },
  {
    name: 'a search over 1,000 accounts',
    open: openInputs,
    field: (page) => page.getByRole('textbox', { name: 'Select Account Number' }),
    keys: 'M1037',
  },
];

const bare = { project: 'scripts/bench/bare', sources: ['scripts/bench/bare', 'package-lock.json'] };

const median = (numbers) => [...numbers].sort((a, b) => a - b)[Math.floor(numbers.length / 2)];

async function serve(appFolder) {
  const sandbox = await createSandbox({ appFolder });
  return { close: () => sandbox.close(), address: await sandbox.listen({ port: 0, host: 'localhost' }) };
}

const browser = await chromium.launch({ executablePath: findChromium() });

const openPhone = (baseURL) =>
  browser.newContext({ baseURL, viewport: { width: 390, height: 844 }, hasTouch: true });

/** Opens a page as for the first time, and reads how long its first usable screen took and what it loaded. */
async function start(address, text) {
  const context = await openPhone(address);
  await context.addInitScript(() => {
    localStorage.setItem('AppLanguage', 'en');
    // The splash stands for 1.1 s on purpose. What is measured is the work.
    const realTimeout = window.setTimeout;
    window.setTimeout = (act, ms, ...more) => realTimeout(act, ms === 800 || ms === 300 ? 0 : ms, ...more);
  });
  const page = await context.newPage();
  await page.goto('/');
  await page.getByText(text).first().waitFor();
  const result = await page.evaluate(() => ({
    time: performance.now(),
    script: performance
      .getEntriesByType('resource')
      .filter(({ name }) => name.endsWith('.js'))
      .reduce((sum, { decodedBodySize }) => sum + decodedBodySize, 0),
  }));
  await context.close();
  return result;
}

async function measureStart() {
  const apps = { ours: await serve(buildForBrowser()), bare: await serve(buildForBrowser(bare)) };
  const results = { ours: [], bare: [] };
  for (let run = 0; run < RUNS; run++) {
    for (const name of Object.keys(apps)) results[name].push(await start(apps[name].address, readyText[name]));
  }
  const print = (label, unit, read) => {
    const [ours, ofBare] = [results.ours, results.bare].map((list) => median(list.map(read)));
    console.log(`${label}: ${(ours / ofBare).toFixed(2)} times a bare app (${ours.toFixed(0)} and ${ofBare.toFixed(0)} ${unit})`);
  };
  print('First usable screen', 'ms', ({ time }) => time);
  print('Script loaded by then', 'KB', ({ script }) => script / 1024);
  return apps;
}

async function measureKeyPress(address, { name, open, field, keys }) {
  const context = await openPhone(address);
  const page = await context.newPage();
  await open(page);
  await field(page).focus();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Performance.enable');
  const scriptTime = async () => {
    await page.evaluate(() => new Promise((done) => requestAnimationFrame(() => setTimeout(done))));
    const { metrics } = await devtools.send('Performance.getMetrics');
    return metrics.find((metric) => metric.name === 'ScriptDuration').value * 1000;
  };
  const times = [];
  for (let run = 0; run < RUNS; run++) {
    for (const key of [...keys, ...Array(keys.length).fill('Backspace')]) {
      const before = await scriptTime();
      await page.keyboard.press(key);
      times.push((await scriptTime()) - before);
    }
  }
  console.log(`A key press in ${name}: ${median(times).toFixed(1)} ms of script`);
  await context.close();
}

const { ours, bare: other } = await measureStart();
for (const keyPress of keyPresses) await measureKeyPress(ours.address, keyPress);
await Promise.all([browser.close(), ours.close(), other.close()]);
