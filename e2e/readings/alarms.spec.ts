/*
 * Walks through the screen of alarms and checks both the rows it lists and the requests that reach
 * the sandbox. The first test, registered through `inEachLanguage`, is one long session, in which
 * each step builds on the filters that the step before has left. The other two cover people
 * without alarms: a customer whose list of alarm accounts is null, and a guest, for whom no alarm
 * request may be sent.
 */
import type { Page } from '@playwright/test';

import { button, closeDialog, field, isAt, openTab, press } from '../support/page';
import { openScreen } from '../support/screens';
import { expect, inEachLanguage, test } from '../support/test';

async function choose(page: Page, label: string, choice: string) {
  await field(page, label).click();
  await press(page, choice);
}

inEachLanguage((language) => {
  test('lists ten alarms at a time, and narrows them', async ({ page, texts, sandbox, signIn }) => {
    // The choices are found by their words in the language shown. The service type is also sent in
    // that language, while the burst alarm goes out as `BURST` in both.
    const [prepaid, postpaid, burst] =
      language === 'en' ? ['Prepaid', 'Postpaid', 'Pipe burst'] : ['مسبق الدفع', 'آجل الدفع', 'انفجار أنبوب'];
    const rows = page.getByRole('listitem');
    await sandbox.setClock('2026-03-30T09:00:00');
    await signIn();
    await openTab(page, texts.home);
    await press(page, texts.menu);
    await press(page, texts.alarm);
    await expect(rows).toHaveCount(10);
    // Of 24 alarms, ten are shown at first, twenty after one tap and all after the second, when
    // the button has nothing left to add.
    await press(page, texts.view_more);
    await press(page, texts.view_more);
    await expect(rows).toHaveCount(24);
    await expect(button(page, texts.view_more)).toBeHidden();

    await choose(page, texts.select_account_number, 'H0451399');
    await choose(page, texts.alarm_type, burst);
    await choose(page, texts.service_type, prepaid);
    await expect(rows).toHaveCount(4);
    await page.getByLabel(texts.from_date).fill('2026-01-01');
    await expect(rows).toHaveCount(1);
    // The date is typed as 2026-01-01 but sent with slashes, and an end date left empty is sent as
    // the word `null`.
    expect(await sandbox.received('GET_WATER_LEAK_ALARM_DETAILS')).toEqual([
      ['LegacyIDs', 'H0451399'],
      ['AlertType', 'BURST'],
      ['ServiceType', prepaid],
      ['Start_Date', '01/01/2026'],
      ['End_Date', 'null'],
    ]);

    // Rows that stay after a failure keep their filters.
    for (const fault of [{ statusCode: 606 }, { drop: true }]) {
      // Two kinds of failure are tried, a reply with an error code and a lost one. Each round ends
      // at prepaid again, so the next can choose postpaid anew.
      await sandbox.fault({ operation: 'GET_WATER_LEAK_ALARM_DETAILS', ...fault });
      await choose(page, texts.service_type, postpaid);
      await closeDialog(page, texts);
      await expect(field(page, texts.service_type)).toHaveValue(prepaid);
    }

    await choose(page, texts.service_type, postpaid);
    await closeDialog(page, texts);
    await expect(page.getByText(texts.no_data_found)).toBeVisible();
    // Where the choice ends in no data, the start date is emptied, unlike after the failures
    // above, which bring the old filter back.
    await expect(page.getByLabel(texts.from_date)).toHaveValue('');
    await press(page, texts.reset);
    // A reset goes back to the first ten rows, not to the 24 that were once unfolded.
    await expect(rows).toHaveCount(10);
    await expect(field(page, texts.alarm_type)).toHaveValue(texts.all);
  });
});

test('a customer without a smart meter has no alarms, and is not asked for again', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await sandbox.fault({ operation: 'GET_ALARM_ACCOUNTS', data: null });
  await signIn();
  await isAt(page, 'DashboardDrawerScreen');
  await openScreen(page, 'WaterLeakAlarmDetailsSreen');
  await expect(page.getByRole('dialog')).toContainText(texts.no_data_found);
  await closeDialog(page, texts);
  // Without accounts each list stays at "all", and tapping it must not fetch the accounts again,
  // which the count at the end of the test proves.
  for (const name of ['select_account_number', 'alarm_type', 'service_type'] as const) {
    await field(page, texts[name]).click();
    await expect(field(page, texts[name])).toHaveValue(texts.all);
  }
  // A date is enough to send a request, and with no account chosen it asks for `ALL`. The request
  // follows the typing, hence the poll.
  await page.getByLabel(texts.from_date).fill('2026-01-01');
  await expect.poll(() => sandbox.journal('GET_WATER_LEAK_ALARM_DETAILS')).toHaveLength(1);
  expect((await sandbox.received('GET_WATER_LEAK_ALARM_DETAILS'))[0]).toEqual(['LegacyIDs', 'ALL']);
  expect(await sandbox.journal('GET_ALARM_ACCOUNTS')).toHaveLength(1);
});

test('asks nothing for a guest', async ({ page, texts, sandbox }) => {
  await page.goto('/');
  await press(page, texts.continue_as_guest_user);
  await isAt(page, 'DashboardDrawerScreen');
  await openScreen(page, 'WaterLeakAlarmDetailsSreen');
  await page.getByLabel(texts.from_date).fill('2025-01-01');
  await press(page, texts.reset);
  await expect(field(page, texts.alarm_type)).toHaveValue(texts.all);
  // Other requests may well have been made, so only paths with `Alarm` count. Both the date and
  // the reset have had their chance to send one.
  expect((await sandbox.journal()).filter(({ path }) => path.includes('Alarm'))).toEqual([]);
});
