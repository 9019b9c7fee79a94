/*
 * Drives the app's information screens in a browser: questions, disclaimer, privacy policy,
 * feedback, embedded web pages, the page before a service, and two lists. Several tests sign in,
 * wait for the dashboard and jump to a screen with openScreen, while others go by the drawer or
 * the tabs. Server trouble is laid with sandbox.fault, which has to come before the tap or opening
 * that sends the request. A fault laid without a count is spent on one request, so the next try
 * gets the sandbox's ordinary reply.
 */
import type { Page } from '@playwright/test';

import { button, checkbox, closeDialog, enterAsGuest, field, isAt, openTab, press, select } from '../support/page';
import { openScreen } from '../support/screens';
import { expect, inEachLanguage, nameIn, test, textsIn } from '../support/test';

/**
 * The site's page lies two frames deep, so a locator that stopped at the first would not reach its
 * content. Frame locators are resolved at each use, so this works again after another page is
 * shown.
 */
const sitePage = (page: Page) => page.frameLocator('iframe').frameLocator('iframe');

inEachLanguage((language) => {
  test('finds a frequent question by a word of either language', async ({ page, signIn, texts }) => {
    await signIn();
    await isAt(page, 'DashboardDrawerScreen');
    await openScreen(page, 'FAQScreen');
    const questions = page.getByRole('button', { expanded: false });
    await expect(questions).toHaveCount(5);
    // Typed in English capitals in both languages, while the answer is expected in the language of
    // the run. The search must therefore ignore case and look through both wordings.
    await field(page, texts.search_faq).fill('TITLE DEED');
    await expect(questions).toHaveCount(1);
    await questions.click();
    await expect(page.getByText(nameIn(texts, 'the title deed', 'سند الملكية'))).toBeVisible();
    await field(page, texts.search_faq).fill('xyz');
    await expect(page.getByText(texts.err_msg_no_search_results_found)).toBeVisible();
    await press(page, nameIn(texts, 'Clear', 'مسح'));
    // The question opened before the search is still open once the search is cleared. It has to be
    // sought as expanded, since the collapsed locator above stopped matching it at the click.
    await expect(page.getByRole('button', { expanded: true })).toHaveCount(1);
  });

  test('opens one section of the disclaimer at a time', async ({ page, signIn, texts }) => {
    await signIn();
    await isAt(page, 'DashboardDrawerScreen');
    await openScreen(page, 'TermsDisclaimerScreen', { comingFromMode: 2 });
    await press(page, texts.tariff);
    await expect(page.getByText('1.320')).toBeVisible();
    await press(page, texts.payment);
    await expect(page.getByText(texts.payment_point_1)).toBeVisible();
    await expect(page.getByText('1.320')).toBeHidden();
  });
});

test('the drawer leads to who the utility is, and to its privacy policy', async ({ page, texts }) => {
  await enterAsGuest(page, texts);
  await press(page, texts.menu);
  await press(page, texts.about_us);
  await expect(page.getByRole('heading', { name: texts.who_we_are })).toBeVisible();
  await press(page, texts.back);
  await isAt(page, 'DashboardDrawerScreen');

  await press(page, texts.menu);
  // The wait is set up together with the tap. If it began afterwards, a quick response could pass
  // unseen and the test would time out.
  await Promise.all([page.waitForResponse('**/en-us/Privacy-Policy'), press(page, texts.privacy_policy)]);
  await expect(page.getByRole('heading', { name: texts.privacy_policy })).toBeVisible();
  await expect(page.getByRole('progressbar')).toBeHidden();
});

test('sends feedback as it was typed', async ({ page, sandbox, signIn, texts }) => {
  await signIn();
  await isAt(page, 'DashboardDrawerScreen');
  await openScreen(page, 'FeedbackScreen');
  await expect(field(page, texts.gsm_number)).toHaveValue('99123456');
  await press(page, texts.submit);
  await expect(page.getByText(texts.err_msg_select_feedback_type)).toBeVisible();
  await select(page, texts.feedback_type, 'Complaint');
  await select(page, texts.complaint_type, 'Billing');
  await select(page, texts.sub_complaint_type, 'High bill');
  // A complaint of another type has other kinds.
  await select(page, texts.complaint_type, 'Water supply');
  // The blank at the end is deliberate: it must still be there in what the sandbox received, which
  // shows that the text is not trimmed.
  await field(page, texts.feedback).fill('No water since noon ');
  await press(page, texts.submit);
  await expect(page.getByText(texts.err_msg_select_sub_complaint_type)).toBeVisible();
  await select(page, texts.sub_complaint_type, 'No water');
  // Refuses only the first submission. The second tap sends the form without anything being filled
  // in again, so the entries must outlast the error.
  await sandbox.fault({ operation: 'SUBMIT_FEEDBACK', statusCode: 606 });
  await press(page, texts.submit);
  await expect(page.getByText(texts.err_msg_some_error_occurred)).toBeVisible();
  await closeDialog(page, texts);
  await press(page, texts.submit);
  await expect(page.getByText(texts.feedback_successfully_submitted)).toBeVisible();
  expect(await sandbox.received('SUBMIT_FEEDBACK')).toEqual([
    ['Name', 'Salim Hamed Nasser Al Habsi'],
    ['Email', 'individual@example.com'],
    ['MobileNo', '99123456'],
    ['AccountNo', ''],
    ['FeedbackType', '1'],
    ['ComplaintType', '12'],
    ['SubComplaintType', '122'],
    ['Feedback', 'No water since noon '],
  ]);
  await press(page, texts.ok);
  await isAt(page, 'DashboardDrawerScreen');
});

test(
  "the utility's own page runs its script, apart from the app",
  { tag: '@browser' },
  async ({ page, baseURL, signIn }) => {
    await signIn();
    await isAt(page, 'DashboardDrawerScreen');
    await openScreen(page, 'WebViewScreen', { url: `${baseURL}/en-us/Privacy-Policy` });
    const footer = sitePage(page).locator('footer');
    await expect(footer).toHaveText('© Velor Water');
    // An origin of 'null' is the string a browser gives for an opaque origin. The page thus shares
    // no origin with the app and can't reach its storage or document, though it was loaded from
    // the same baseURL.
    expect(await footer.evaluate(() => window.origin)).toBe('null');
  },
);

test(
  'another site opens in a window of its own after a tap, and never by itself',
  { tag: '@browser' },
  async ({ page, context, baseURL, provokes }) => {
    provokes(/^Framing /);
    const visited: string[] = [];
    // Set on the context rather than the page, so that a newly opened window is covered too. The
    // request is answered here and does not go out to the network.
    await context.route('https://example.org/**', (route) => {
      visited.push(route.request().url());
      return route.fulfill({ body: 'Elsewhere' });
    });
    const show = async (name: string, body: string) => {
      await context.route(`**/${name}`, (route) => route.fulfill({ contentType: 'text/html', body }));
      await openScreen(page, 'WebViewScreen', { url: `${baseURL}/${name}` });
    };
    await enterAsGuest(page, textsIn.en);

    // A paragraph inside noscript becomes an element only where scripting is off, so finding it
    // shows that the redirecting script did not run. Waiting for it first also makes sure the page
    // was there before visited is checked.
    await show('leaving', '<noscript><p>Stays</p></noscript><script>location = "https://example.org/unasked"</script>');
    await expect(sitePage(page).locator('p')).toHaveText('Stays');
    expect(visited).toEqual([]);

    await show('linking', '<a href="https://example.org/partner">Partner</a>');
    // Begun before the click and awaited after it, because the new window may open before a later
    // wait could notice.
    const opening = context.waitForEvent('page');
    await sitePage(page).getByRole('link').click();
    await expect(await opening).toHaveURL(/^https:\/\/example\.org\//);
    // The link is still in the frame, so the tap opened a window and did not also lead the
    // embedded page away.
    await expect(sitePage(page).getByRole('link')).toBeVisible();
  },
);

test('a service begins without its information, but not with one that can not be read', async ({
  page,
  sandbox,
  signIn,
  texts,
}) => {
  await signIn();
  await openTab(page, texts.home);
  await press(page, texts.more);
  await sandbox.fault({ operation: 'GET_SERVICE_INFORMATIONS', data: 'Try later' });
  await press(page, 'Change Tariff');
  await expect(page.getByRole('dialog')).toContainText(texts.err_msg_some_error_occurred);
  await closeDialog(page, texts);
  // Each of these counts as having no information, and the service still begins, unlike the bare
  // text above. The fault is laid anew in each round because the previous visit has used it up.
  // The last round leaves the service open for the steps after the loop.
  for (const data of [null, '', {}, [{ Heading: null, Contents: 'By phone' }]]) {
    await press(page, texts.back);
    await sandbox.fault({ operation: 'GET_SERVICE_INFORMATIONS', data });
    await press(page, 'Change Tariff');
    await expect(button(page, texts.accept_and_proceed)).toBeVisible();
  }
  await checkbox(page, texts.i_accept_the_terms_of_service).click();
  await press(page, texts.accept_and_proceed);
  await isAt(page, 'ChangeTarrifRequestMainScreen');
});

for (const [screen, operation, empty] of [
  ['AnnouncementsScreen', 'GET_ANOUNCEMENTS', 'err_msg_empty_announcements'],
  ['TransactionHistoryScreen', 'GET_TRANSACTION_HISTORY', 'err_msg_empty_transaction'],
] as const)
  test(`${screen}: a refused list is not taken for an empty one`, async ({ page, sandbox, signIn, texts }) => {
    await signIn();
    await isAt(page, 'DashboardDrawerScreen');
    await sandbox.fault({ operation, statusCode: 606 });
    await openScreen(page, screen);
    await expect(page.getByText(texts.details_not_loaded)).toBeVisible();
    // Here the refusal also raises a dialog, which would cover the button to try again.
    if (screen === 'TransactionHistoryScreen') await closeDialog(page, texts);

    await sandbox.fault({ operation, statusCode: 605, data: [] });
    await press(page, texts.try_again);
    await expect(page.getByText(texts[empty])).toBeVisible();
  });
