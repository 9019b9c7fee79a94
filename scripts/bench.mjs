import { chromium } from '@playwright/test';
import { readFileSync } from 'node:fs';

import { buildForBrowser } from './lib/build.mjs';
import { findChromium } from './lib/chromium.mjs';
import { createSandbox, PASSWORD } from './lib/sandbox.mjs';

const RUNS = 10;

const readJson = (path) => JSON.parse(readFileSync(new URL(path, import.meta.url), 'utf8'));

const arabic = readJson('../src/app/tables/texts.ar.json');
/** The splash stands so long on purpose. What is measured is the work. */
const splashPauses = Object.values(readJson('../src/root/splashPauses.json'));

// The time from opening the page to its first usable screen, against a bare app.
const readyText = { en: 'Continue as a guest user', ar: arabic.continue_as_guest_user, bare: 'Ready' };

const openInput = (name) => async (page) => {
  await page.goto('/?gallery');
  await page.getByRole('button', { name: 'Inputs' }).click();
  await page.getByRole('textbox', { name }).focus();
};

const press = (page, name) => page.getByRole('button', { name, exact: true }).last().click();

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
  await signIn(page, '99123456');
  await page.getByRole('tab', { name: 'Home' }).click();
  await press(page, 'More');
  await press(page, 'Single Connection');
  await page.getByRole('checkbox').click();
  await press(page, 'Accept and proceed');
  await press(page, 'Continue');
  await page.getByRole('textbox', { name: 'Building Permit Number' }).fill('BP-77');
  await page.getByRole('textbox', { name: 'Building Area' }).fill('420');
  for (const [label, choice] of [
    ['Customer Class', 'Residential'],
    ['Premise Type', 'Villa'],
    ['Service Type', 'Postpaid'],
  ]) {
    await page.getByRole('combobox', { name: label }).click();
    await press(page, choice);
  }
  await press(page, 'Continue');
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

/** On the dashboard of that customer, whose next list of a group holds so many of the accounts. */
async function prepareGroup(page, count) {
  await signIn(page, '99667788');
  await page.getByRole('img', { name: 'Tower 1: ' }).waitFor();
  const rows = Array.from({ length: count }, (_, i) => ({
    CAID: i,
    NewAccountNumber: String(1000710001 + i),
    OldAccountNumber: `H0${710001 + i}`,
    ServiceType: 'POSTPAID',
    MonthCharges: '12.340',
  }));
  const data = { IntegrationStatus: 200, Content: JSON.stringify(rows) };
  await page.request.post('/sandbox/faults', {
    data: { operation: 'GET_ACCOUNTS_BASED_ON_GROUPS', statusCode: 605, data },
  });
}

async function openMyAccounts(page) {
  await press(page, 'My Accounts');
  await page.getByRole('button', { name: 'Pay Now' }).last().waitFor();
}

async function openDrawerBeforeGroup(page, count) {
  await prepareGroup(page, count);
  await page.getByRole('tab', { name: 'Home' }).click();
  await press(page, 'Menu');
}

const openLongList = async (page) => {
  await openDrawerBeforeGroup(page, 1000);
  await openMyAccounts(page);
  for (let more = 0; more < 5; more++) {
    await page.waitForFunction(() => !document.querySelector('[role=progressbar]'));
    await press(page, 'Load More');
  }
  await page.mouse.wheel(0, -10_000);
};

const openGroupPayment = async (page) => {
  await prepareGroup(page, 1000);
  await press(page, 'Pay Now');
  await page.getByRole('checkbox', { name: 'Select All' }).click({ timeout: 120_000 });
  await press(page, 'Search');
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
  { name: 'A turn of the wheel over a group of 1,000 in My Accounts', open: openLongList, acts: scroll },
  { name: 'A key press in the search of their bulk payment', open: openGroupPayment, acts: type('71037') },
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
  await context.addInitScript(
    ([code, skipped]) => {
      localStorage.setItem('AppLanguage', code);
      const realTimeout = window.setTimeout;
      window.setTimeout = (act, ms, ...more) => realTimeout(act, skipped.includes(ms) ? 0 : ms, ...more);
    },
    [language, splashPauses],
  );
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

/** Gives a function that tells how many milliseconds of script the page has run. */
async function scriptClock(page) {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Performance.enable');
  return async () => {
    await page.evaluate(() => new Promise((done) => requestAnimationFrame(() => setTimeout(done))));
    const { metrics } = await devtools.send('Performance.getMetrics');
    return metrics.find((metric) => metric.name === 'ScriptDuration').value * 1000;
  };
}

async function measureListOpening(address) {
  const times = { 1000: [], 10: [] };
  for (let run = 0; run < 3; run++) {
    for (const [count, list] of Object.entries(times)) {
      const context = await openPhone(address);
      const page = await context.newPage();
      await openDrawerBeforeGroup(page, Number(count));
      const scriptTime = await scriptClock(page);
      const before = await scriptTime();
      await openMyAccounts(page);
      list.push((await scriptTime()) - before);
      await context.close();
    }
  }
  const [long, short] = [median(times[1000]), median(times[10])];
  const figures = `${long.toFixed(0)} and ${short.toFixed(0)} ms of script`;
  console.log(`Opening My Accounts on 1,000 accounts: ${(long / short).toFixed(2)} times as on ten (${figures})`);
}

async function measureStep(address, { name, open, before, acts }) {
  const context = await openPhone(address);
  const page = await context.newPage();
  const opened = await open(page);
  const scriptTime = await scriptClock(page);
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
await measureListOpening(ours.address);
for (const step of steps) await measureStep(ours.address, step);
await Promise.all([browser.close(), ours.close(), other.close()]);
