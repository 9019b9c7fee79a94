/*
 * Follows a customer's requests and tasks: searching and filtering them, hiding and opening tasks,
 * downloading documents, and what happens when the server fails or the user is a guest. The tests
 * sign in or enter as a guest, open a screen directly or by its tab, and compare what is shown
 * with the calls the sandbox has recorded. The sandbox's journal grows with the calls of a test,
 * while its received parts are those of one call. Faults therefore have to be set before the step
 * that makes the call.
 */
import {
  button,
  checkbox,
  closeDialog,
  closeMessage,
  enterAsGuest,
  field,
  isAt,
  openTab,
  press,
  selectBox,
} from '../support/page';
import { unhelpful } from '../support/sandbox';
import { currentScreen, openScreen } from '../support/screens';
import { expect, inEachLanguage, nameIn, test } from '../support/test';

const BUSY_CUSTOMER = '99445566';

inEachLanguage((language) => {
  test('finds a request among many', async ({ page, signIn, texts }) => {
    await signIn(BUSY_CUSTOMER);
    await isAt(page, 'DashboardDrawerScreen');
    await openScreen(page, 'MyRequestScreen', { sendPropsdownload: true });
    await expect(page.getByText('SR-100113')).toBeVisible();
    // Ten requests are shown at first. View more brings the rest, and its button goes when nothing
    // is left to load.
    await expect(page.getByText(/^SR-/)).toHaveCount(10);
    await press(page, texts.view_more);
    await expect(button(page, texts.view_more)).toHaveCount(0);
    // A visibility check does not scroll, so a list that mounts its rows on demand has to be moved
    // before its last request can be looked for.
    await page.getByText('SR-100105').scrollIntoViewIfNeeded();
    await expect(page.getByText('SR-100101')).toBeVisible();

    await page
      .getByRole('button', { name: nameIn(texts, 'Search', 'بحث') })
      .last()
      .click();
    await selectBox(page, texts.services).click();
    await press(page, nameIn(texts, 'Instant Bill', 'فاتورة فورية'));
    await expect(page.getByText(/^SR-/)).toHaveCount(2);
    await field(page, texts.reference_number).fill('a/b');
    await expect(page.getByText(texts.err_msg_no_search_results_found)).toBeVisible();
    // The search has to overlook case, a space at the end and the form of the digits: 'sr-100106 '
    // and 'sr-١٠٠١٠٦' both find SR-100106. The filter by service is still on.
    await field(page, texts.reference_number).fill(nameIn(texts, 'sr-100106 ', 'sr-١٠٠١٠٦'));
    await expect(page.getByText(/^SR-/)).toHaveText(['SR-100106']);
    // The input takes year, month, day; the screen shows the same date with the day first.
    await page.getByLabel(texts.from_date).fill('2026-12-05');
    await expect(page.getByText('05-12-2026', { exact: true })).toBeVisible();
    // The end is now one day before the start, 4 against 5 December, and the alert has to name
    // both limits.
    await page.getByLabel(texts.to_date).fill('2026-12-04');
    for (const told of [texts.err_from_date_max, texts.err_to_date_min])
      await expect(page.getByRole('alert')).toContainText(told);
    // Start and end on the same day form a valid range, so the alert has to go.
    await page.getByLabel(texts.to_date).fill('2026-12-05');
    // By itself it would go later.
    await expect(page.getByRole('alert')).toBeHidden({ timeout: 3000 });
    await press(page, texts.clear_filter);
    await expect(page.getByText('SR-100113')).toBeVisible();
  });

  test('hides a task, shows it again and opens another in its wizard', async ({ page, sandbox, signIn, texts }) => {
    await signIn(BUSY_CUSTOMER);
    const sheet = page.getByRole('dialog', { name: texts.pendingTask });
    await sheet.getByRole('checkbox', { name: `${texts.hideTask} SR-100111` }).click();
    await press(page, texts.save);
    const hidden = sheet.getByRole('button', { name: texts.taskHidden });
    await expect(hidden).toContainText('1');
    // TaskList carries the id of the hidden task, 500111 for SR-100111. After the task is shown
    // again, the call below must no longer name it.
    expect(await sandbox.received('GET_UPDATE_STATUS')).toEqual([
      ['UserID', '1009'],
      ['TaskList', '500111'],
    ]);
    await hidden.click();
    await expect(sheet.getByRole('checkbox', { name: `${texts.hideTask} SR-100111` })).toBeChecked();
    await press(page, `${texts.viewDetails} SR-100112`);
    await press(page, texts.viewDetails);
    // Navigation takes a moment, hence the poll. Only the listed parameters are compared, and the
    // screen may have others.
    await expect
      .poll(() => currentScreen(page))
      .toMatchObject({
        name: 'ConnectionMainDetailsScreen',
        params: { mode: 12, TaskID: '500112', ServiceReferenceNumber: 'SR-100112' },
      });

    await openScreen(page, 'MyTaskScreen');
    await checkbox(page, 'Unhide task').click();
    // With no hidden task left there is nothing to unhide, so the checkbox itself disappears.
    await expect(checkbox(page, 'Unhide task')).toHaveCount(0);
    expect(await sandbox.received('GET_UPDATE_STATUS')).toEqual([
      ['UserID', '1009'],
      ['TaskList', ''],
    ]);
    expect(await sandbox.received('GET_PENDING_TASK')).toEqual([
      ['Status', 'Pending'],
      ['langCode', language === 'ar' ? 'AR' : 'EN'],
      ['UserID', '1009'],
    ]);
    // The task that was hidden can be edited again, and it leads to a different wizard from that
    // of SR-100112.
    await press(page, `${texts.edit} SR-100111`);
    await isAt(page, 'PermanentWaterDisconnectionMainDetailsScreen');
  });
});

test('without the names of the services the requests stay, and can be filtered', async ({
  page,
  sandbox,
  signIn,
  texts,
}) => {
  await signIn(BUSY_CUSTOMER);
  await isAt(page, 'DashboardDrawerScreen');
  for (const reply of unhelpful) {
    // The journal keeps the calls of earlier rounds, so each round counts from where it began.
    // With 2 calls before and a reply that is given 3 times, 5 are expected; a reply without times
    // adds one.
    const before = (await sandbox.journal('GET_MY_SERVICE_NAMES')).length;
    await sandbox.fault({ operation: 'GET_MY_SERVICE_NAMES', ...reply });
    await openScreen(page, 'MyRequestScreen', { sendPropsdownload: true });
    await expect(page.getByText('SR-100113').last()).toBeVisible();
    // Just the replies with a count raise this message, and it has to be closed before the search
    // can be pressed.
    if (reply.times) await closeMessage(page, texts, texts.err_msg_some_error_occurred);
    await press(page, 'Search');
    await selectBox(page, texts.services).click();
    await expect(page.getByRole('dialog')).toContainText(texts.no_data_found);
    expect(await sandbox.journal('GET_MY_SERVICE_NAMES')).toHaveLength(before + (reply.times ?? 1));
    // The empty list of services is still open and would cover the field that is filled next.
    await page.keyboard.press('Escape');
    await field(page, texts.reference_number).fill('SR-100106');
    await expect(page.getByText('SR-100113')).toBeHidden();
    // Leaving the screen lets the next round open it anew, and so ask for the names again.
    await press(page, texts.home);
  }
});

// Here the date is chosen in a dialog that asks for the year, where the other test fills an input.
test('a day of the filter is picked from lists', { tag: '@ios' }, async ({ page, signIn, texts }) => {
  await signIn(BUSY_CUSTOMER);
  await isAt(page, 'DashboardDrawerScreen');
  await openScreen(page, 'MyRequestScreen');
  await press(page, 'Search');
  await press(page, texts.to_date);
  await expect(page.getByRole('dialog')).toContainText(texts.select_year);
});

test('downloads an instant bill and the reply to a complaint', async ({ page, sandbox, signIn }) => {
  await signIn(BUSY_CUSTOMER);
  await isAt(page, 'DashboardDrawerScreen');
  await openScreen(page, 'MyRequestScreen', { sendPropsdownload: true });
  // The wait starts before the press, since a download that began earlier would be missed.
  const downloading = page.waitForEvent('download');
  await press(page, 'Document SR-100109');
  // The name joins the reference, a word and a year, so 'SR-100109-May 2026.pdf' would fit.
  expect((await downloading).suggestedFilename()).toMatch(/^SR-100109-\w+ \d{4}\.pdf$/);
  expect(await sandbox.received('GET_INSTANT_BILL_VIEW_DATE')).toEqual([
    ['AccNum', ''],
    ['billID', '100109'],
    ['index', '0'],
    ['billMonth', '0'],
    ['xmlData', ''],
  ]);

  await openScreen(page, 'MyRequestScreen', { sendPropsdownload: true });
  // Listening on the context also catches a document that opens in a tab of its own.
  const opening = page.context().waitForEvent('request', (request) => request.url().includes('/documents/'));
  await press(page, 'Document SR-100108');
  expect((await opening).url()).toContain('reply-SR-100108');
  // The first five parts are skipped, as they are the ones compared for the bill above. The two
  // that follow name the letter and its library.
  expect((await sandbox.received('GET_INSTANT_BILL_VIEW_DATE')).slice(5)).toEqual([
    ['ProcessID', '100108'],
    ['LibraryName', 'ReplyLetters'],
  ]);
});

test('the tab of requests asks again after a failure, and an expired session ends at the login', async ({
  page,
  sandbox,
  signIn,
  texts,
}) => {
  // Closing the message has to lead back to the dashboard. Each openTab after it is thus a new
  // visit, which asks the server again.
  const closeAndLeave = async () => {
    await closeDialog(page, texts);
    await expect(page.getByRole('tab', { name: texts.dashboard })).toHaveAttribute('aria-selected', 'true');
  };
  await signIn();
  await sandbox.fault({ operation: 'GET_MY_REQUESTS', statusCode: 606, data: 'Try again later.' });
  await openTab(page, texts.my_request);
  await expect(page.getByRole('dialog')).toContainText('Try again later.');
  await closeAndLeave();
  // The fault served one call, so this visit gets the real answer, which is that there are no
  // requests.
  await openTab(page, texts.my_request);
  await expect(page.getByRole('dialog')).toContainText(texts.no_data_found);
  await closeAndLeave();
  await openTab(page, texts.my_request);
  await expect(page.getByText(texts.no_data_found)).toBeVisible();

  await press(page, texts.home);
  // This status must end the session: the message says that the token has expired, and closing it
  // leads to the login.
  await sandbox.fault({ operation: 'GET_MY_REQUESTS', statusCode: 604 });
  await openTab(page, texts.my_request);
  await expect(page.getByRole('dialog')).toContainText(texts.err_msg_token_expired);
  await closeDialog(page, texts);
  await isAt(page, 'LoginScreen');
});

test('a guest has no requests to filter, and is asked for nothing', async ({ page, sandbox, texts }) => {
  await enterAsGuest(page, texts);
  await openTab(page, texts.my_request);
  await press(page, texts.search);
  await selectBox(page, texts.services).click();
  await expect(page.getByRole('dialog')).toContainText(texts.services);
  // Read after the list has opened, when a call for the names would already have been made.
  expect(await sandbox.journal('GET_MY_SERVICE_NAMES')).toEqual([]);
});
