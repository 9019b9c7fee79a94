// Draws docs/screens.png, the picture of the README, from the running app.
import { chromium } from '@playwright/test';
import { mkdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import { buildForBrowser } from './lib/build.mjs';
import { findChromium, installChromium } from './lib/chromium.mjs';
import { root } from './lib/root.mjs';
import { createSandbox, PASSWORD } from './lib/sandbox.mjs';

const TODAY = '2026-03-20T10:00:00';
const ACCOUNT = 'H0451207';
const PHONE = { width: 390, height: 844 };

/**
 * The same texts that the app shows serve to find its fields and buttons, so the steps below work
 * in either language.
 */
const textsIn = (language) => JSON.parse(readFileSync(join(root, `src/app/tables/texts.${language}.json`), 'utf8'));

/**
 * Playwright refuses to click when several elements match, so the last button of that name in the
 * document is taken.
 */
const press = (page, name) => page.getByRole('button', { name, exact: true }).last().click();

/**
 * `evaluate` hands a single argument to the browser, so the route's name and its params travel as
 * one array and are spread again there.
 */
const openScreen = (page, ...target) =>
  page.evaluate((route) => globalThis.navigationForTests.navigate(...route), target);

/** What the picture shows. Each begins at the dashboard of a customer who has signed in. */
const screens = [
  { language: 'en', open: (page) => page.getByRole('img', { name: /^Parents: / }).waitFor() },
  {
    language: 'en',
    async open(page, texts) {
      await openScreen(page, 'EnterAccountNoScreen', { mode: 1 });
      await page.getByRole('textbox', { name: texts.account_id_account_no }).fill(ACCOUNT);
      await press(page, texts.submit);
      await page.getByRole('img', { name: texts.consumed }).first().waitFor();
    },
  },
  { language: 'ar', open: (page, texts) => page.getByRole('tab', { name: texts.home, exact: true }).click() },
  {
    language: 'ar',
    async open(page, texts) {
      await page.getByRole('tab', { name: texts.home, exact: true }).click();
      await press(page, texts.payment_plan_request);
      await page.getByRole('checkbox', { name: texts.i_accept_the_terms_of_service }).click();
      await press(page, texts.accept_and_proceed);
      await page.getByRole('textbox', { name: texts.select_account_number }).click();
      await page.getByRole('button', { name: ACCOUNT }).click();
    },
  },
];

installChromium();
const sandbox = await createSandbox({ appFolder: buildForBrowser() });
const address = await sandbox.listen({ port: 0, host: 'localhost' });
const browser = await chromium.launch({ executablePath: findChromium() });

/**
 * `browser.newPage` opens a context of its own, so neither the language nor the sign-in of one
 * shot reaches the next.
 */
async function draw({ language, open }) {
  const texts = textsIn(language);
  // The sandbox and the page each have a clock. Both are set to `TODAY` before the app loads, so
  // that the dates of the replies and those worked out in the page agree.
  await fetch(`${address}/sandbox/clock`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ now: TODAY }),
  });
  const page = await browser.newPage({ baseURL: address, viewport: PHONE });
  await page.clock.install({ time: new Date(TODAY) });
  // Must be registered before `goto`, as it runs ahead of the page's own scripts. `AppLanguage`
  // has to match `texts`, or the fields below aren't found.
  await page.addInitScript(
    (code) => Object.assign(localStorage, { AppLanguage: code, IS_ALERT_UPDATE_PROMPT_SHOWN: '1' }),
    language,
  );
  await page.goto('/');
  await page.getByRole('textbox', { name: texts.gsm_email_id }).fill('99123456');
  await page.getByRole('textbox', { name: texts.password }).fill(PASSWORD);
  await press(page, texts.login);
  await page.getByRole('tab', { name: texts.home, exact: true }).waitFor();
  await open(page, texts);
  await page.waitForLoadState('networkidle');
  // Runs the timers of the next two seconds at once, so that what they still move or show is done
  // before the shot.
  await page.clock.runFor(2000);
  return (await page.screenshot()).toString('base64');
}

const shots = [];
// One after another, as the shots share the sandbox, and their order here is their order in the
// picture.
for (const screen of screens) shots.push(await draw(screen));

/**
 * The width fits four shots: 4 × 300 for the images, 3 × 24 between them and 2 × 24 of padding
 * make 1320. A fifth screen needs a wider sheet.
 */
const sheet = await browser.newPage({ viewport: { width: 1320, height: 700 } });
await sheet.setContent(`
  <style>
    body { display: inline-flex; gap: 24px; margin: 0; padding: 24px; background: #eef3f6 }
    img { width: 300px; border-radius: 18px; box-shadow: 0 2px 10px #0003 }
  </style>
  ${shots.map((shot) => `<img src="data:image/png;base64,${shot}">`).join('')}`);
mkdirSync(join(root, 'docs'), { recursive: true });
// Cuts the picture to `body`, which as an inline box is only as large as the shots and their
// padding.
await sheet.locator('body').screenshot({ path: join(root, 'docs/screens.png') });

await browser.close();
await sandbox.close();
