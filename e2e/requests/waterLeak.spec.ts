/*
 * Reports a water leak as a customer and as a guest, and checks the fields and photos that reach
 * the sandbox. `report` gives the part that both kinds of request begin with; the tests append the
 * sender's details, which differ between the two. The first block runs with a device position, so
 * its tests wait for `placed` before they send. The two tests after it have no position: one
 * refuses it and uses the map, the other never gets an answer.
 */
import type { Page } from '@playwright/test';

import { enterOtp } from '../support/otp';
import { button, closeDialog, enterAsGuest, field, isAt, openTab, press } from '../support/page';
import { AL_KHUWAIR, choosePlace, deviceAt, placed } from '../support/places';
import { openScreen } from '../support/screens';
import { expect, inEachLanguage, test, type Texts } from '../support/test';
import { addPhoto } from '../support/wizard';

async function openReport(page: Page, texts: Texts) {
  await openTab(page, texts.home);
  await press(page, texts.more);
  await press(page, /^(Water Leakage|تسرب المياه)$/);
}

/**
 * Returns pairs in a fixed order, which matters because the comparison is between arrays. A key in
 * `typed` replaces the value but keeps its original place, so `WayNo: '12A'` still comes fifth.
 * Coordinates are strings here, and the language goes out in capitals, 'en' as 'EN'.
 */
const report = (language: string, typed: Record<string, string> = {}) =>
  Object.entries({
    account_id: '',
    Latitude: '23.5946',
    Longitude: '58.4303',
    ProjectSystemCode: '2',
    WayNo: '',
    BuildingNo: '',
    LeakageDetails: '',
    Source: 'Mobile',
    PrefLang: language.toUpperCase(),
    ...typed,
  });

test.describe('with a position', () => {
  test.use(deviceAt(AL_KHUWAIR));

  test("a customer's report goes out with its photos, also at the second try", async ({
    page,
    texts,
    sandbox,
    signIn,
  }) => {
    await signIn();
    await openReport(page, texts);
    await field(page, texts.account_id_account_no).fill('H0451207');
    await field(page, texts.way_number).fill('12A');
    await field(page, texts.building_number).fill('7');
    await field(page, texts.leakage_details).fill('A pipe has burst');
    // Five photos are the limit: after the fifth the upload button is gone.
    for (const n of [1, 2, 3, 4, 5]) await addPhoto(page, texts, `${n}.jpg`);
    await expect(button(page, texts.upload)).toBeHidden();
    // Removing photos from the start and the middle leaves 2.jpg and 5.jpg, which must go out
    // renumbered as `FileName_1` and `FileName_2`, without gaps.
    for (const n of [1, 3, 4]) await press(page, `${texts.delete} ${n}.jpg`);
    await expect(placed(page, texts)).toBeVisible();

    // The first try fails on purpose. The form must keep its fields and photos, since nothing is
    // filled in again before the second try.
    await sandbox.fault({ operation: 'REPORT_WATER_LEAKAGE', statusCode: 606, data: 'null' });
    await press(page, texts.continue);
    await expect(page.getByRole('dialog')).toContainText(texts.err_msg_some_error_occurred);
    await closeDialog(page, texts);
    // A double click must still send a single report; together with the failed try that makes the
    // two journal entries expected below.
    await button(page, texts.continue).dblclick();
    await isAt(page, 'ThankYouScreen');
    await expect(page.getByText(/^SR-\d+$/)).toBeVisible();

    expect(await sandbox.journal('REPORT_WATER_LEAKAGE')).toHaveLength(2);
    expect(await sandbox.received('REPORT_WATER_LEAKAGE')).toEqual([
      ...report('en', { account_id: 'H0451207', WayNo: '12A', BuildingNo: '7', LeakageDetails: 'A pipe has burst' }),
      ['FileName_1', '2.jpg'],
      ['FileName_2', '5.jpg'],
      ['Email', 'individual@example.com'],
      ['PersonName', 'Salim Hamed Nasser Al Habsi'],
      ['MobileNumber', '96899123456'],
      ['SubmittedBy', '1001'],
    ]);
  });

  test('a report that is taken without a number promises none', async ({ page, texts, sandbox, signIn }) => {
    await signIn();
    await openReport(page, texts);
    await expect(placed(page, texts)).toBeVisible();
    // The report is accepted but its reply has no data, so the success text must appear without
    // the line that announces a number.
    await sandbox.fault({ operation: 'REPORT_WATER_LEAKAGE', data: null });
    await press(page, texts.continue);
    await expect(page.getByText(texts.your_complaint_successfully_registered)).toBeVisible();
    await expect(page.getByText(texts.your_complaint_number_is)).toBeHidden();
  });

  test('who allows only the approximate place is asked once', { tag: '@android' }, async ({ page, texts, phone }) => {
    // The permission has to be denied before the screen opens and asks for it. The exact list
    // below then proves that each permission was asked for once, the precise one first.
    phone.permissions.ACCESS_FINE_LOCATION = 'denied';
    await enterAsGuest(page, texts);
    await openReport(page, texts);
    await expect(placed(page, texts)).toBeVisible();
    expect(phone.asked).toEqual(['ACCESS_FINE_LOCATION', 'ACCESS_COARSE_LOCATION']);
  });

  inEachLanguage((language) => {
    test("a guest's report goes out after the one-time password, with the latest name only", async ({
      page,
      texts,
      sandbox,
    }) => {
      await enterAsGuest(page, texts);
      await openReport(page, texts);
      await addPhoto(page, texts, 'leak.jpg');
      await expect(placed(page, texts)).toBeVisible();
      await press(page, texts.continue);
      await field(page, texts.gsm_number).fill('91234567');
      // The first round goes as far as the password screen and the second comes back to correct
      // the name. The phone number is typed once, before the loop, and has to survive the way
      // back.
      for (const name of ['Wrong', ' Amal ']) {
        if (name !== 'Wrong') await press(page, texts.back);
        await field(page, texts.person_name).fill(name);
        await press(page, texts.continue);
        await press(page, texts.confirm);
        await isAt(page, 'VerifyOtpScreen');
        await expect(field(page, `${texts.otp_verification} 1`)).toBeVisible();
      }
      // Both rounds have reached the password screen, yet no report may leave before a code is
      // entered.
      expect(await sandbox.journal('REPORT_WATER_LEAKAGE_GUEST_USER')).toEqual([]);
      // The 1 stands for the code of the first round, which came before the one wanted here.
      await enterOtp(page, sandbox, texts, 1);
      await isAt(page, 'ThankYouScreen');

      // The password request carries the number with 968 in front, whereas the report below has
      // the eight digits as typed. The name also keeps its outer spaces.
      expect(await sandbox.received('GENERATE_OTP_ENCRYPTION')).toEqual([
        ['PrefLang', language.toUpperCase()],
        ['EmailORMobile', '96891234567'],
        ['type', 'WaterL'],
      ]);
      expect(await sandbox.received('REPORT_WATER_LEAKAGE_GUEST_USER')).toEqual([
        ...report(language),
        ['FileName_1', 'leak.jpg'],
        ['PersonName', ' Amal '],
        ['MobileNumber', '91234567'],
        ['Email', ''],
        ['SubmittedBy', '0'],
      ]);
    });
  });
});

test('who refuses to be located chooses the place on the map', async ({ page, texts }) => {
  await enterAsGuest(page, texts);
  await openScreen(page, 'ReportWaterLeakageScreen');
  await expect(page.getByRole('dialog')).toContainText(texts.err_msg_location_permission);
  await press(page, texts.cancel);
  // Refusing the position doesn't close the form, but going on without a place must be stopped
  // until one is chosen on the map.
  await press(page, texts.continue);
  await expect(page.getByText(texts.err_msg_enter_leakage_location)).toBeVisible();
  await choosePlace(page, texts, 'Muttrah Souq');
  await press(page, texts.continue);
  await isAt(page, 'EnterUserDetailsScreen');
});

test(
  "who leaves the browser's question about the position unanswered doesn't wait for ever",
  { tag: '@browser' },
  async ({ page, texts }) => {
    // The replacement calls neither callback, like a question that is never answered. It is
    // installed before the page loads so that the app can't reach the real function.
    await page.addInitScript(() => (navigator.geolocation.getCurrentPosition = () => {}));
    await page.clock.install();
    await enterAsGuest(page, texts);
    await openScreen(page, 'ReportWaterLeakageScreen');
    const waiting = page.getByText(texts.err_msg_wait_till_location_received);
    await expect(waiting).toBeVisible();
    // A single jump could come before the app has started its timer and so miss it. Each attempt
    // therefore moves the clock by another 20 s and looks again, for up to 15 s of real time.
    await expect(async () => {
      await page.clock.fastForward(20_000);
      await expect(waiting).toBeHidden({ timeout: 500 });
    }).toPass({ timeout: 15_000 });
  },
);
