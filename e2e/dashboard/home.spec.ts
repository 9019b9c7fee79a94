/*
 * Covers the home tab, the menu drawer and the way from a service to its information and first
 * wizard screen, for guests and for customers. Arrival is mostly checked by reading the name and
 * params of the current screen, because the next screen depends on what it is handed. Layout is
 * measured in the drawn page where the text alone would not show a mistake. Failures of the
 * session, the menu, the service information and the connection are brought about after or before
 * signing in, depending on which request has to meet them.
 */
import type { Locator, Page } from '@playwright/test';

import { button, checkbox, closeDialog, enterAsGuest, field, isAt, openTab, press, radio } from '../support/page';
import { currentScreen } from '../support/screens';
import { COMPANY, expect, inEachLanguage, test, textsIn } from '../support/test';

/**
 * The name of the menu button is kept here for both languages, and openDrawer takes English unless
 * told otherwise. An Arabic test must pass its language or the button is not found.
 */
const menu = { en: 'Menu', ar: 'القائمة' };

const openDrawer = (page: Page, language: keyof typeof menu = 'en') => press(page, menu[language]);

inEachLanguage((language) => {
  test('a guest finds the services, and the login where it is needed', async ({ page, sandbox, texts }) => {
    await enterAsGuest(page, texts);
    // With a list, the number and order of the tabs are checked as well. A guest has three,
    // without the dashboard that a customer gets as a fourth.
    await expect(page.getByRole('tab')).toContainText([texts.home, texts.my_request, texts.settings]);
    await expect(page.getByRole('tab', { name: texts.home })).toHaveAttribute('aria-selected', 'true');
    await expect(button(page, texts.meter_replacement)).toBeEnabled();
    expect(await sandbox.received('GET_DASHBOARD_MENU_LIST')).toEqual([['Code', 'IND']]);
    await openTab(page, texts.my_request);
    await expect(page.getByText(texts.my_requests_after_login)).toBeVisible();
    await openTab(page, texts.home);

    await openDrawer(page, language);
    await expect(button(page, language === 'ar' ? /زائر/ : /Guest/)).toBeVisible();
    await press(page, texts.announcements);
    await isAt(page, 'AnnouncementsScreen');
    await expect(page.getByRole('table')).toBeVisible();
    await press(page, texts.home);

    // The button is enabled for a guest too; the need to sign in shows only after the tap, which
    // leads to the login instead of the service.
    await press(page, texts.meter_replacement);
    await isAt(page, 'LoginScreen');
  });

  test(
    'the names of the tabs are whole in the narrowest window',
    { tag: '@browser' },
    async ({ page, texts, signIn }) => {
      await page.setViewportSize({ width: 240, height: 480 });
      await signIn();
      for (const name of [texts.home, texts.dashboard, texts.my_request, texts.settings]) {
        const label = page.getByRole('tab', { name, exact: true }).getByText(name, { exact: true });
        // scrollWidth is never smaller than clientWidth, so the difference is the part of the name
        // that is cut off. A text of 60 pixels in a box of 48 would give 12; a whole name gives 0.
        expect(await label.evaluate(({ scrollWidth, clientWidth }) => scrollWidth - clientWidth)).toBe(0);
      }
    },
  );

  test(
    'the menu follows the window, and leaves most of a wide one in sight',
    { tag: '@browser' },
    async ({ page, texts, signIn }) => {
      await page.setViewportSize({ width: 1366, height: 768 });
      await signIn();
      await openTab(page, texts.home);
      await openDrawer(page, language);
      const row = button(page, new RegExp(texts.change_language));
      // A ratio of 1 asks for the whole row to be inside the window, so a drawer still half way in
      // does not count. At 1366 pixels the row must stay under 450, about a third of the width.
      await expect(row).toBeInViewport({ ratio: 1 });
      expect((await row.boundingBox())!.width).toBeLessThan(450);
      // The window shrinks while the drawer is open. The row must fit the new width without the
      // menu being opened again.
      await page.setViewportSize({ width: 390, height: 768 });
      await expect(row).toBeInViewport({ ratio: 1 });
    },
  );

  test('a customer changes the language and stays signed in', async ({ signIn, page, texts }) => {
    await signIn();
    await expect(page.getByRole('tab')).toContainText([texts.home, texts.dashboard, texts.my_request, texts.settings]);
    await expect(page.getByRole('tab', { name: texts.dashboard })).toHaveAttribute('aria-selected', 'true');
    await openTab(page, texts.home);
    await openDrawer(page, language);
    await expect(
      button(page, language === 'ar' ? /سالم حمد ناصر الحبسي/ : /Salim Hamed Nasser Al Habsi/),
    ).toBeVisible();
    // A double tap is one wish.
    await Promise.all([page.waitForEvent('load'), button(page, new RegExp(texts.change_language)).dblclick()]);

    // Four tabs mean the customer is still signed in after the reload. The name of the settings
    // tab is in the other language, which also shows that the double click switched once: a second
    // switch would have led back to the first language.
    await expect(page.getByRole('tab')).toHaveCount(4);
    await expect(page.getByRole('tab', { name: textsIn[language === 'ar' ? 'en' : 'ar'].settings })).toBeVisible();
  });
});

test.describe('in Arabic', { tag: '@browser' }, () => {
  test.use({ language: 'ar', viewport: { width: 430, height: 932 } });

  test('names keep the dots under their last letter', async ({ signIn, page, texts }) => {
    const DOTS = 2;
    // Photographs a strip of 2 pixels just under the box of the name, once with the name and once
    // without. For a box at y 100 with height 20 the strip starts at 120. If the letters were
    // clipped at the box, both pictures would be the same and the test would fail. Hiding by
    // visibility keeps the layout, so the strip stays in place.
    const expectDotsBelow = async (name: Locator) => {
      const { x, y, width, height } = (await name.boundingBox())!;
      const below = () => page.screenshot({ clip: { x, y: y + height, width, height: DOTS } });
      const withName = await below();
      await name.evaluate((text) => (text.style.visibility = 'hidden'));
      expect(await below()).not.toEqual(withName);
    };
    await signIn();
    await openTab(page, texts.home);
    await expectDotsBelow(page.getByRole('tab').getByText(texts.my_request));
    await openDrawer(page, 'ar');
    await expectDotsBelow(page.getByRole('button').getByText('سالم حمد ناصر الحبسي'));
  });
});

test('each service opens its information and then its wizard', async ({ signIn, page, sandbox, texts }) => {
  await signIn();
  await openTab(page, texts.home);
  await press(page, texts.more);
  await press(page, 'Multiple Connections');
  const accept = button(page, texts.accept_and_proceed);
  await expect(accept).toBeDisabled();
  expect(await sandbox.received('GET_SERVICE_INFORMATIONS')).toEqual([
    ['serviceID', '31'],
    ['LanguageCode', 'EN'],
  ]);

  // Opening Steps has to close Fees and time, which is why the table must disappear: one section
  // is open at a time.
  await press(page, 'Fees and time');
  await expect(page.getByRole('table')).toBeVisible();
  await press(page, 'Steps');
  await expect(page.getByRole('table')).toBeHidden();

  // The button was disabled before, and the tick is what frees it. The screen is polled afterwards
  // because it may change some time after the click.
  await checkbox(page, texts.i_accept_the_terms_of_service).click();
  await accept.click();
  await expect
    .poll(() => currentScreen(page))
    .toMatchObject({ name: 'ConnectionMainDetailsScreen', params: { mode: 2 } });
});

test('the fertiliser service asks who the customer is', async ({ signIn, page, sandbox, texts }) => {
  await signIn(COMPANY);
  await openTab(page, texts.home);
  await press(page, texts.more);
  await press(page, 'Vemo Fertiliser');
  await page.getByRole('checkbox').click();
  await press(page, texts.accept_and_proceed);
  await expect
    .poll(() => currentScreen(page))
    .toMatchObject({
      name: 'VemoOrderFullfillmentRequestDetailsScreen',
      params: { item: { OwnFamilyData: { CustomerName: 'Green Valley Trading' } } },
    });
  // The request names no customer, yet the company name has to turn up in the params of the order
  // screen checked above.
  expect((await sandbox.journal('GET_CUSTOMER'))[0]).toMatchObject({ parts: [], statusCode: 605 });
});

test('a guest reads about the open services and books a visit', async ({ page, texts }) => {
  await enterAsGuest(page, texts);
  await press(page, 'Vehicle Complaint');
  await page.getByRole('checkbox').click();
  await press(page, texts.accept_and_proceed);
  await expect
    .poll(() => currentScreen(page))
    .toMatchObject({
      name: 'ComplaintAboutVehicleMainDetailsScreen',
      params: { itemClicked: { MenuId: 15 }, isEditMode: false },
    });
  await press(page, texts.home);

  await press(page, texts.al_tormel_wet_land);
  const submit = button(page, texts.submit);
  await expect(submit).toBeDisabled();
  await radio(page, texts.existing_appointment).click();
  // The typed number is handed on as item, and the history screen gets flags telling it to look
  // for an existing wetland visit.
  await field(page, texts.appoint_id_gsm).fill('99123456');
  await submit.click();
  await expect
    .poll(() => currentScreen(page))
    .toMatchObject({
      name: 'AppointmentBookingHistory',
      params: { item: '99123456', isEditMode: false, isWetLand: true, isExistingAppointment: true },
    });
});

test('an expired session ends at the login', async ({ signIn, page, sandbox, texts }) => {
  await signIn();
  // The fault is set after signing in, so that it meets the check made when the home tab opens.
  await sandbox.fault({ operation: 'CHECK_TOKEN_ACTIVE_STATUS', statusCode: 604 });
  await openTab(page, texts.home);
  await expect(page.getByRole('dialog')).toContainText(texts.err_msg_token_expired);
  await press(page, texts.ok);
  await isAt(page, 'LoginScreen');
});

test('without its information or a connection a service says so and lets go', async ({
  signIn,
  page,
  context,
  sandbox,
  texts,
}) => {
  await signIn();
  await openTab(page, texts.home);
  // The dialog must show the text of the reply itself and not a general message. The fault serves
  // one request, so trying again brings the information and the button to proceed.
  await sandbox.fault({ operation: 'GET_SERVICE_INFORMATIONS', statusCode: 606, data: 'The service is closed today.' });
  await press(page, texts.instant_bill_request);
  await expect(page.getByRole('dialog')).toContainText('The service is closed today.');
  await closeDialog(page, texts);
  await expect(button(page, texts.accept_and_proceed)).toBeHidden();
  await press(page, texts.try_again);
  await expect(button(page, texts.accept_and_proceed)).toBeVisible();
  await press(page, 'Back');

  // The menu was loaded before the connection went, so going back still shows the services
  // although nothing can be fetched.
  await context.setOffline(true);
  await press(page, texts.instant_bill_request);
  await expect(page.getByRole('dialog')).toContainText(texts.err_msg_connectionError);
  await closeDialog(page, texts);
  await press(page, 'Back');
  await expect(button(page, texts.instant_bill_request)).toBeVisible();
});

test('who opens self meter reading before the menu is there still gets to it, or is told', async ({
  signIn,
  page,
  sandbox,
  texts,
}) => {
  // The menu fails once before the drawer is used. The screen must still be handed the menu entry
  // with the code SMR, as opening it without one would not be enough.
  await sandbox.fault({ operation: 'GET_DASHBOARD_MENU_LIST', statusCode: 606 });
  await signIn();
  await openTab(page, texts.home);
  await expect(button(page, texts.meter_replacement)).toBeEnabled();
  await openDrawer(page);
  await press(page, texts.self_meter_read);
  await expect
    .poll(() => currentScreen(page))
    .toMatchObject({
      name: 'ServiceInformationScreen',
      params: { menuItem: { 'Module Code': 'SMR' } },
    });
});

test('a menu that did not come is asked for by a tap, and on the way back', async ({ page, sandbox, texts }) => {
  const operation = 'GET_DASHBOARD_MENU_LIST';
  // Three requests are lost: on entering, on tapping a service and on returning to the home tab.
  // The count of 3 shows that each step asked once and that nothing was retried unseen. The last
  // tap sends the fourth request, which is answered, and the rest of the menu appears.
  await sandbox.fault({ operation, drop: true, times: 3 });
  await enterAsGuest(page, texts);
  await closeDialog(page, texts);
  await press(page, texts.meter_replacement);
  await closeDialog(page, texts);
  await openTab(page, texts.settings);
  await openTab(page, texts.home);
  await closeDialog(page, texts);
  expect(await sandbox.journal(operation)).toHaveLength(3);
  await press(page, texts.meter_replacement);
  await expect(button(page, texts.more)).toBeVisible();
});
