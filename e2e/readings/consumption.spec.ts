/*
 * Checks the consumption screen by comparing its figures with its own charts, whose values are
 * read from the names that a screen reader hears. Most tests sign in, open the screen and change
 * account, period or year, then look at what is drawn or at the sandbox's journal. Others hold
 * back, break or drop single replies, to see that charts neither mix nor vanish. The clock is set
 * before each test, because months, bills and "yesterday" depend on it, and some tests set it
 * again.
 */
import type { Page } from '@playwright/test';

import { checkbox, closeDialog, field, press, select, translate } from '../support/page';
import { expect, inEachLanguage, test, type Texts } from '../support/test';
import { ACCOUNT, NO_METER } from '../support/wizard';

const PARENTS = 'H0460018 (1000460018)';

const open = (page: Page, texts: Texts) => press(page, texts.understand_usage.trim());

async function chooseAccount(page: Page, texts: Texts, label: string) {
  await field(page, texts.select_account_number).click();
  // Types five digits from the middle of the name: `H0460018 (1000460018)` gives `60018`. The box
  // is then picked by its whole label.
  await field(page, texts.select_account_number).fill(label.slice(3, 8));
  await checkbox(page, label).click();
}

/** The figure under a title. */
const figure = async (page: Page, title: string) =>
  parseFloat((await page.getByText(title).locator('..').innerText()).replace(title.trim(), ''));

/** The values of the chart's categories whose names begin so, as a screen reader hears them. */
async function values(page: Page, name: RegExp) {
  // The pattern tells the charts apart: `Feb 26: ` is a billed month, `Feb 2026: ` a point of the
  // yearly curve and `09-03-2026: ` a day.
  const categories = page.getByRole('img', { name });
  // `all()` does not wait and would give an empty list while the chart is still loading.
  await categories.first().waitFor();
  const names = await Promise.all((await categories.all()).map((one) => one.getAttribute('aria-label')));
  // The value is the last word of the name, so `Feb 26: 12.5` gives 12.5.
  return names.map((text) => Number(text!.split(' ').at(-1)));
}

const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);

/**
 * `Number` drops the zeros that `toFixed` leaves: 10, 12.5 and 15 have the mean 12.50, which is
 * looked for as 12.5.
 */
const meanOf = (page: Page, texts: Texts, billed: number[]) =>
  page.getByText(`${Number((sum(billed) / billed.length).toFixed(2))} ${texts.cubic_metres_mark}`);

// Ten minutes past midnight, so that the running day has hardly begun and yesterday is the last
// full one.
test.beforeEach(({ sandbox }) => sandbox.setClock('2026-03-20T00:10:00'));

inEachLanguage(() => {
  test('the charts of two accounts agree with their figures over each period', async ({
    page,
    texts,
    sandbox,
    signIn,
  }) => {
    await signIn();
    await open(page, texts);
    await expect(field(page, texts.select_account_number)).toHaveValue(ACCOUNT);

    for (const account of [ACCOUNT, PARENTS]) {
      await chooseAccount(page, texts, account);
      const months = await values(page, /^\w{3} \d\d: /);
      const curve = await values(page, /^\w{3} 2026: /);
      // On 20 March the curve has three points. The second, February, equals the last billed
      // month, and the running March stands at 0.
      expect(curve.slice(1)).toEqual([months.at(-1), 0]);
      // The mean covers the last six months for the first account, but five for `PARENTS`.
      await expect(meanOf(page, texts, months.slice(account === ACCOUNT ? -6 : -5))).toBeVisible();
      // February's cubic metres turned into gallons: 10 would be looked for as 2199.69.
      await expect(
        page.getByText(`${Number((curve[1] * 219.969).toFixed(3))} ${texts.gallons_mark}`).first(),
      ).toBeVisible();

      await select(page, texts.select, texts.daily);
      const days = await values(page, /^\d\d-\d\d-2026: /);
      // The last seven days make up the week's figure and all the days of the chart the month's.
      // One decimal is compared, as the figures may be rounded.
      expect(await figure(page, texts.lastweek_usage)).toBeCloseTo(sum(days.slice(-7)), 1);
      expect(await figure(page, texts.lastmonth_usage)).toBeCloseTo(sum(days), 1);

      await select(page, texts.select, texts.hourly);
      expect(await figure(page, texts.yesterday_usage)).toBeCloseTo(sum(await values(page, /^\d\d:00: /)), 1);
    }

    // With the clock in March, a start in April lies after the end of the range, until the end is
    // moved to December.
    await select(page, texts.from_text, texts.month_April);
    await expect(page.getByText(texts.invalid_month_range)).toBeVisible();
    await select(page, texts.to_text, texts.month_December);
    await select(page, texts.year, '2025');
    // A past year has all its twelve months, where the running one had three.
    expect(await values(page, /^\w{3} 2025: /)).toHaveLength(12);
    await page.getByRole('img', { name: 'Jul 2025: ' }).click();
    await expect(page.getByText(`Jul 2025 ${texts.consumption}: `)).toBeVisible();

    // The last six calls all belong to `PARENTS`, the second account of the loop, and one of them
    // asks for 2025. None may carry an authorization.
    const calls = (await sandbox.journal()).slice(-6);
    const daily = 'accountNum=1000460018 Frequency=Daily';
    expect(calls.filter(({ authorization }) => authorization)).toEqual([]);
    const forms = calls.map(({ parts }) =>
      parts.map((part) => `${part.name}=${'value' in part && part.value}`).join(' '),
    );
    // Both sides are in sorted order, since requests sent together may arrive in any order. A new
    // entry has to be put where `sort` would place it.
    expect(forms.sort()).toEqual([
      'AccountNumber=1000460018',
      'AccountNumber=1000460018 Year=2025',
      daily,
      daily,
      `${daily} DaysCount=365`,
      'accountNum=1000460018 Frequency=Hourly',
    ]);

    // The wait starts before the tap, or a quick download could be over before anyone listens.
    const downloading = page.waitForEvent('download');
    await press(page, texts.download_report);
    expect((await downloading).suggestedFilename()).toMatch(/^screenshot_\d{13}\.png$/);
  });
});

test('a page that the browser translates shows its figures', { tag: '@browser' }, async ({ page, texts, signIn }) => {
  await translate(page);
  await signIn();
  await open(page, texts);
  const months = await values(page, /^\w{3} \d\d: /);
  await expect(meanOf(page, texts, months.slice(-6))).toBeVisible();
});

test('a late reply stands under no other account, period or year', async ({ page, texts, sandbox, signIn }) => {
  await signIn();
  await open(page, texts);
  await values(page, /^\w{3} 2026: /);
  // Both replies are held while year, period and account change, so that they arrive when another
  // account is on the screen.
  const sendYear = await sandbox.holdReply('GET_CUSTOMER_YEARLY');
  const sendHours = await sandbox.holdReply('GET_DSAHBOARD_UNIT_CONSUMES');
  await select(page, texts.year, '2025');
  await select(page, texts.select, texts.hourly);
  await chooseAccount(page, texts, NO_METER);
  await expect(page.getByText(texts.no_data_found_unit)).toBeVisible();
  await closeDialog(page, texts);
  await sendYear();
  await sendHours();

  // The year's reply can now not be read. Choosing 2025 again must therefore leave the curve of
  // 2026, whereas a late reply kept under the wrong account would show here.
  await sandbox.fault({ operation: 'GET_CUSTOMER_YEARLY', body: '<html>' });
  await select(page, texts.year, '2025');
  await select(page, texts.select, texts.hourly);
  await expect(page.getByText(texts.no_data_found, { exact: true })).toHaveCount(1);
  await values(page, /^\w{3} 2026: /);
});

// The months need all three of these replies, so each is lost once in a test of its own.
for (const operation of [
  'GET_ACCOUNTS_BY_GROUP',
  'GET_DSAHBOARD_UNIT_CONSUMES',
  'GET_DSAHBOARD_MONTHLY_UNIT_CONSUMES',
] as const)
  test(`months that a lost ${operation} held up come with a tap`, async ({ page, texts, sandbox, signIn }) => {
    await signIn();
    // The chart of the first page has to be there before the fault is set, or that page's own
    // requests could use it up.
    await page.getByRole('img', { name: 'Feb 26: ' }).waitFor();
    await sandbox.fault({ operation, drop: true, times: 1 });
    await open(page, texts);
    // Both charts say that their details are not loaded. A lost reply must not be told as a lack
    // of data, and one tap brings both back.
    await expect(page.getByText(texts.details_not_loaded)).toHaveCount(2);
    await expect(page.getByText(texts.no_data_found, { exact: true })).toHaveCount(0);
    await press(page, texts.try_again);
    await values(page, /^\w{3} 2026: /);
    await values(page, /^\w{3} 26: /);
    await expect(page.getByText(texts.details_not_loaded)).toHaveCount(0);
  });

test('a year without figures leaves the curve as it is', async ({ page, texts, sandbox, signIn }) => {
  await sandbox.setClock('2026-01-10T10:00');
  await signIn();
  await open(page, texts);
  const month = (name: string) => page.getByRole('img', { name: `${name}: ` });
  await month('Jan 2026').waitFor();
  await select(page, texts.year, '2025');
  await month('Jan 2025').waitFor();
  // An empty list is a year without figures: after 2024 is chosen, January 2025 still stands on
  // the curve. The way back to 2026 stays open.
  await sandbox.fault({ operation: 'GET_CUSTOMER_YEARLY', data: [] });
  await select(page, texts.year, '2024');
  await month('Jan 2025').waitFor();
  await select(page, texts.year, '2026');
  await month('Jan 2026').waitFor();
});

test("gives no advice and fills no tanks until the utility's settings are there", async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await signIn();
  await page.getByRole('img', { name: 'Feb 26: ' }).waitFor();
  // The fault ends after two requests, so the tanks can appear once another period is chosen
  // below.
  await sandbox.fault({ operation: 'GET_COMMON_DATA', statusCode: 606, times: 2 });
  await open(page, texts);
  // The percentage does not need the settings. Waiting for it shows that the figures have come,
  // before the advice and the tanks are found missing.
  await expect(page.getByText(/^[\d.]+%$/)).toBeVisible();
  await expect(page.getByText(texts.alertText)).toBeHidden();
  await expect(page.getByText(texts.tank_analysis)).toBeHidden();
  await select(page, texts.select, texts.hourly);
  await expect(page.getByText(texts.tank_analysis)).toBeVisible();
});

// On 1 January the last month lies in the year before. 8 and 9 March are the two sides of the day
// from which February has its bill.
for (const [day, hasBill] of [
  ['2026-01-01', false],
  ['2026-03-08', false],
  ['2026-03-09', true],
] as const) {
  test(`on ${day} last month is ${hasBill ? 'judged by its bill' : 'not judged, for it has no bill'}`, async ({
    page,
    texts,
    sandbox,
    signIn,
  }) => {
    await sandbox.setClock(`${day}T10:00`);
    await signIn();
    await open(page, texts);
    await expect(page.getByText(texts.tank_analysis)).toBeVisible();
    // `Number` turns the flag into a count: one percentage and one praise with a bill, none
    // without.
    await expect(page.getByText(/^[\d.]+%$/)).toHaveCount(Number(hasBill));
    await expect(page.getByText(texts.great_job)).toHaveCount(Number(hasBill));
    // The dash stands in for the missing gallons. It may occur more than once, and `first()`
    // brings the count down to 1 or 0.
    await expect(page.getByText(`– ${texts.gallons_mark}`).first()).toHaveCount(Number(!hasBill));
  });
}

test('steady use on two meters is no over-consumption', async ({ page, texts, signIn }) => {
  await signIn('99445566');
  await press(page, texts.close);
  await open(page, texts);
  await chooseAccount(page, texts, 'H0530044 (1000530044)');
  // The name of the second meter shows that the chosen account is drawn, so the verdict below is
  // not that of the account before it.
  await expect(page.getByText('H0530044-2', { exact: true }).last()).toBeVisible();
  await expect(page.getByText(texts.good_text, { exact: true })).toBeVisible();
});

test.describe('accounts that a tap had to fetch', () => {
  // The account boxes of the open list. No rows means that the list is closed or that nothing
  // fits.
  const rows = (page: Page) => page.getByRole('checkbox', { name: /^H0/ });

  // Loses the list of accounts once, after the first page is done with its own requests. Each test
  // thus starts with the accounts missing, and its tap on the field has to fetch them.
  test.beforeEach(async ({ page, texts, sandbox, signIn }) => {
    await signIn();
    await page.getByRole('img', { name: 'Feb 26: ' }).waitFor();
    await sandbox.fault({ operation: 'GET_ACCOUNTS_BY_GROUP', drop: true, times: 1 });
    await open(page, texts);
    await expect(page.getByText(texts.details_not_loaded).first()).toBeVisible();
  });

  test('are searched by what is typed behind the first of them', async ({ page, texts }) => {
    await field(page, texts.select_account_number).click();
    await expect(field(page, texts.select_account_number)).toHaveValue(ACCOUNT);
    // `fill` would replace the account's name, but this types behind it. Only the new digits may
    // be searched for, and they fit a single account.
    await field(page, texts.select_account_number).pressSequentially('460018');
    await expect(rows(page)).toHaveCount(1);
  });

  test(
    'open no list by themselves with the focus that a dialog gives back',
    { tag: '@browser' },
    async ({ page, texts, sandbox }) => {
      // Makes the tap end in a dialog, whose closing gives the focus back to the field.
      await sandbox.fault({ operation: 'GET_DSAHBOARD_UNIT_CONSUMES', statusCode: 606 });
      await field(page, texts.select_account_number).click();
      await closeDialog(page, texts);
      // A count of 0 would pass at once, so the list is first given half a second in which it
      // could wrongly open.
      await page.waitForTimeout(500);
      await expect(rows(page)).toHaveCount(0);
    },
  );
});
