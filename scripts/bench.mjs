import { readFileSync } from 'node:fs';
import { chromium } from '@playwright/test';

import { buildForBrowser } from './lib/build.mjs';
import { findChromium } from './lib/chromium.mjs';
import { createSandbox, PASSWORD } from './lib/sandbox.mjs';

const RUNS = 10;

const arabic = JSON.parse(readFileSync(new URL('../src/app/tables/texts.ar.json', import.meta.url), 'utf8'));

// The time from opening the page to its first usable screen, against a bare app.
const readyText = { en: 'Continue as a guest user', ar: arabic.continue_as_guest_user, bare: 'Ready' };

const openInput = (name) => async (page) => {
  await page.goto('/?gallery');
  await page.getByRole('button', { name: 'Inputs' }).click();
  await page.getByRole('textbox', { name }).focus();
};

const signIn = async (page, loginId) => {
  await page.addInitScript(() => Object.assign(localStorage, { AppLanguage: 'en', IS_ALERT_UPDATE_PROMPT_SHOWN: '1' }));
  await page.goto('/');
  await page.getByRole('textbox', { name: 'GSM / E-mail ID' }).fill(loginId);
  await page.getByRole('textbox', { name: 'Password' }).fill(PASSWORD);
  await page.getByRole('button', { name: 'Login', exact: true }).click();
};

/** On the dashboard of the customer who has 1,000 accounts. */
const openAccountList = async (page) => {
  await signIn(page, '99667788');
  await page.getByRole('img', { name: 'Tower 1: ' }).waitFor();
  await page.getByRole('textbox', { name: 'Select Account Number' }).focus();
  await page.getByRole('checkbox', { name: 'Tower 1', exact: true }).hover();
};

/** The premise of a new connection: the step with the most in it. */
const openFullestStep = async (page) => {
  const press = (name) => page.getByRole('button', { name, exact: true }).last().click();
  await signIn(page, '99123456');
  await page.getByRole('tab', { name: 'Home' }).click();
  await press('More');
  await press('Single Connection');
  await page.getByRole('checkbox').click();
  await press('Accept and proceed');
  await press('Continue');
  await page.getByRole('textbox', { name: 'Building Permit Number' }).fill('BP-77');
  await page.getByRole('textbox', { name: 'Building Area' }).fill('420');
  for (const [label, choice] of [
    ['Customer Class', 'Residential'],
    ['Premise Type', 'Villa'],
    ['Service Type', 'Postpaid'],
  ]) {
    await page.getByRole('combobox', { name: label }).click();
    await press(choice);
  }
  await press('Continue');
  await page.getByRole('textbox', { name: 'Way Number' }).focus();
};

/** The periods' replies wait until a step gives them. */
const openConsumption = async (page) => {
  await signIn(page, '99123456');
  const reply = page.waitForResponse('**/GetActConsumptionDataForNoOfDays');
  await page.getByRole('button', { name: 'Understand Your Usage' }).click();
  const year = await (await reply).json();
  const waiting = [];
  await page.route('**/GetActConsumptionData', (route) => waiting.push(route));
  return { year, answer: (json) => waiting.pop().fulfill({ json }) };
};

const askForDays = async (page) => {
  await page.getByRole('combobox', { name: 'Select', exact: true }).last().click();
  await page.getByRole('button', { name: 'Daily', exact: true }).click();
  await page.getByRole('dialog').waitFor({ state: 'hidden' });
};

const emptyChart = async (page, { year, answer }) => {
  await askForDays(page);
  await answer({ ...year, Data: [] });
  await askForDays(page);
};

const drawYear = async (page, { year, answer }) => {
  await answer(year);
  await page.waitForFunction(() => document.querySelectorAll('[role=img]').length > 365);
};

const awaitDays = async (page) => {
  await openConsumption(page);
  await askForDays(page);
  await page.getByRole('textbox', { name: 'Select Account Number' }).last().click();
};

const type = (keys) =>
  [...keys, ...Array(keys.length).fill('Backspace')].map((key) => (page) => page.keyboard.press(key));
const scroll = Array(10).fill((page) => page.mouse.wheel(0, 300));

// The script that one of these steps runs, in milliseconds.
const steps = [
  { name: 'A key press in a form of a dozen fields', open: openInput('Remarks'), acts: type('meter') },
  { name: 'A key press in the fullest step of a wizard', open: openFullestStep, acts: type('meter') },
  {
    name: 'A key press in a search over 1,000 accounts',
    open: openInput('Select Account Number'),
    acts: type('M1037'),
  },
  { name: "A key press in the dashboard's search over 1,000 accounts", open: openAccountList, acts: type('H0710') },
  { name: 'A turn of the wheel over those accounts', open: openAccountList, acts: scroll },
  { name: 'Drawing a year of daily figures', open: openConsumption, before: emptyChart, acts: [drawYear] },
  { name: 'A key press while another period is on its way', open: awaitDays, acts: type('H0460') },
];

const bare = { project: 'scripts/bench/bare', sources: ['scripts/bench/bare', 'package-lock.json'] };

const median = (numbers) => [...numbers].sort((a, b) => a - b)[Math.floor(numbers.length / 2)];

async function serve(appFolder) {
  const sandbox = await createSandbox({ appFolder });
  return { close: () => sandbox.close(), address: await sandbox.listen({ port: 0, host: 'localhost' }) };
}

const browser = await chromium.launch({ executablePath: findChromium() });

const openPhone = (baseURL) => browser.newContext({ baseURL, viewport: { width: 390, height: 844 }, hasTouch: true });

/** Opens a page as for the first time, and reads how long its first usable screen took and what it loaded. */
async function start(address, language, text) {
  const context = await openPhone(address);
  await context.addInitScript((code) => {
    localStorage.setItem('AppLanguage', code);
    // The splash stands for 1.1 s on purpose. What is measured is the work.
    const realTimeout = window.setTimeout;
    window.setTimeout = (act, ms, ...more) => realTimeout(act, ms === 800 || ms === 300 ? 0 : ms, ...more);
  }, language);
  const page = await context.newPage();
  await page.goto('/');
  await page.getByText(text).first().waitFor();
  const result = await page.evaluate(() => {
    const loaded = (ending) =>
      performance
        .getEntriesByType('resource')
        .filter(({ name }) => name.endsWith(ending))
        .reduce((sum, { decodedBodySize }) => sum + decodedBodySize / 1024, 0);
    return { time: performance.now(), script: loaded('.js'), fonts: loaded('.woff2') };
  });
  await context.close();
  return result;
}

async function measureStart() {
  const apps = { ours: await serve(buildForBrowser()), bare: await serve(buildForBrowser(bare)) };
  const results = { en: [], ar: [], bare: [] };
  for (let run = 0; run < RUNS; run++) {
    for (const [name, list] of Object.entries(results)) {
      list.push(await start((name === 'bare' ? apps.bare : apps.ours).address, name, readyText[name]));
    }
  }
  const typical = (name, figure) => median(results[name].map((result) => result[figure]));
  for (const language of ['en', 'ar']) {
    const print = (label, figure, unit, limit) => {
      const [ours, ofBare] = [typical(language, figure), typical('bare', figure)];
      const figures = `${ours.toFixed(0)} and ${ofBare.toFixed(0)} ${unit}`;
      console.log(
        `${label} (${language}): ${(ours / ofBare).toFixed(2)} times a bare app, of at most ${limit} (${figures})`,
      );
    };
    print('First usable screen', 'time', 'ms', 1.2);
    print('Script loaded by then', 'script', 'KB', 1.25);
    console.log(`Fonts loaded by then (${language}): ${typical(language, 'fonts').toFixed(0)} KB`);
  }
  return apps;
}

async function measureStep(address, { name, open, before, acts }) {
  const context = await openPhone(address);
  const page = await context.newPage();
  const opened = await open(page);
  const devtools = await context.newCDPSession(page);
  await devtools.send('Performance.enable');
  const scriptTime = async () => {
    await page.evaluate(() => new Promise((done) => requestAnimationFrame(() => setTimeout(done))));
    const { metrics } = await devtools.send('Performance.getMetrics');
    return metrics.find((metric) => metric.name === 'ScriptDuration').value * 1000;
  };
  const times = [];
  for (let run = 0; run < RUNS; run++) {
    for (const act of acts) {
      await before?.(page, opened);
      const earlier = await scriptTime();
      await act(page, opened);
      times.push((await scriptTime()) - earlier);
    }
  }
  console.log(`${name}: ${median(times).toFixed(1)} ms of script`);
  await context.close();
}

const { ours, bare: other } = await measureStart();
for (const step of steps) await measureStep(ours.address, step);
await Promise.all([browser.close(), ours.close(), other.close()]);
