/*
 * Follows the account list from grouping and editing accounts to paying for them, checking after
 * the main steps what the page shows and which form fields reached the sandbox. The list screen
 * leads to the bill, history, statement, top-up and payment screens, so many tests go out to one
 * and come back. Faults are counted: a test sets as many as the next requests should use up, and
 * the request after them succeeds. The fixed clock supplies the dates that the forms and lists are
 * compared with.
 */
import type { Page } from '@playwright/test';

import { act, entry, isTold, openMyAccounts } from '../support/groups';
import { button, checkbox, field, isAt, press, select, selectBox, translate, value } from '../support/page';
import { cardSheet, openAccount, payOnPage, payWithCard, question } from '../support/payment';
import { currentScreen, openScreen } from '../support/screens';
import { COMPANY, expect, inBrowser, inEachLanguage, test } from '../support/test';

/**
 * The first two numbers are in the group that the list opens with, the third is in the group
 * Parents, and the fourth belongs to another holder, whose consent is needed.
 */
const [POSTPAID, PREPAID, PARENTS, STRANGERS] = ['1000451207', '1000451399', '1000460018', '1000300501'];
const TODAY = '2026-03-15';

/**
 * An entry is a group named by its whole ten-digit number. The anchors keep out groups whose name
 * merely contains one.
 */
const entries = (page: Page) => page.getByRole('group', { name: /^1000\d{6}$/ });

test.beforeEach(({ sandbox }) => sandbox.setClock(`${TODAY}T10:00:00`));

inEachLanguage((language) => {
  test("a group is made with a holder's consent, renamed and removed", async ({ page, texts, sandbox, signIn }) => {
    await signIn();
    await openMyAccounts(page, texts);
    // The button that bears the month in view opens the choice of months, and the second press
    // picks from it. The list starts at February although the clock says March.
    await press(page, `${texts.month_February} 2026`);
    await press(page, `${texts.month_January} 2026`);
    await press(page, texts.add_account);
    await field(page, texts.new_account_no).fill(STRANGERS);
    await field(page, texts.name).fill('Shop');
    // The spaces around the name are there to be trimmed: the form below must carry Rented.
    await field(page, texts.add_group).fill(' Rented ');
    await select(page, texts.i_am, texts.tenant);
    await field(page, texts.account_limit).fill('40');
    await press(page, texts.submit);

    // Within this test the name hides the imported question helper.
    const question = page.getByRole('dialog', { name: texts.account_holder });
    // The holder's details are masked. The phone number keeps its first two and last two digits
    // around four stars, and the six letters before the at sign keep two. The request for the
    // code, checked below, carries them in full.
    await expect(question).toContainText(/Kh\*+i.*99\*{4}11.*ho\*{4}@e\*+/);
    // aria-modal is an attribute of the DOM, so it is looked for in a browser run. The question
    // must be the one modal on the page, not a second one on top of another.
    if (inBrowser) await expect(page.locator('[aria-modal]')).toHaveCount(1);
    await press(page, texts.ok);
    await isAt(page, 'VerifyOtpScreen');
    expect(await sandbox.received('SEND_OTP_FOR_DATA_SECURITY')).toEqual([
      ['CustomerName', 'Khalid Said Ali Al Rawahi'],
      ['PhoneNumber', '99770011'],
      ['EmailId', 'holder@example.com'],
      ['Language', language.toUpperCase()],
      ['Type', 'Security'],
    ]);

    // Going back from the code must keep what was typed into the form. The second submit then asks
    // for consent again and sends a new code.
    await press(page, texts.back);
    await expect(field(page, texts.name)).toHaveValue('Shop');
    await press(page, texts.submit);
    await press(page, texts.ok);
    await isAt(page, 'VerifyOtpScreen');
    // Two codes have gone out by now, and the newest message holds the one for this attempt.
    const { code } = (await sandbox.messages()).at(-1)!;
    // The whole code is put into the first box, as a paste would do it.
    await field(page, `${texts.otp_verification} 1`).fill(code!);
    await press(page, texts.submit);
    await expect(page.getByText(texts.success_msg_account_added)).toBeVisible();
    // The list is compared as a whole, so an additional, missing or reordered field fails. GroupId
    // 0 goes with the name of a group that is yet to be made. Compare the edit form further down,
    // which sends the id of an existing group and the word null as its name.
    expect(await sandbox.received('ADD_ACCOUNT_IN_GROUP')).toEqual([
      ['Accountid', ''],
      ['AccountNumber', STRANGERS],
      ['AccountName', 'Shop'],
      ['GroupId', '0'],
      ['GroupName', 'Rented'],
      ['CusType', 'Tenant'],
      ['Email', '0'],
      ['SMS', '1'],
      ['IsalertinSMS', 'true'],
      ['IsalertinEMAIL', 'false'],
      ['IsalertinWhatsapp', 'false'],
      ['ConsumptionLimit', '40'],
      ['LastUpdatedDate', TODAY],
      ['language', language],
      ['UserId', '1001'],
      ['Source', 'Mobile'],
    ]);
    await press(page, texts.ok);
    await isAt(page, 'MyAccountsScreen');
    await select(page, texts.group_name, 'Rented');
    await expect(entry(page, STRANGERS)).toContainText('H0300500');

    await press(page, texts.edit_group);
    // Farm already exists, and the space at the end must not let the same name through as a new
    // one.
    await field(page, texts.group_name).fill('Farm ');
    await press(page, texts.update);
    await isTold(page, texts.group_already_exists);
    await field(page, texts.group_name).fill('Shops ');
    await press(page, texts.update);
    await expect(selectBox(page, texts.group_name)).toHaveText('Shops');
    // 20001 is the id that the new group got in place of the 0 it was sent with. The function
    // serves both the renaming and the removal, which differ in name and action.
    const groupForm = (name: string, action: string) => [
      ['GroupID', '20001'],
      ['GroupName', name],
      ['AccotionType', action],
      ['language', language],
      ['UserId', '1001'],
    ];
    // received gives the fields of the latest request, so it has to be read before the removal
    // below uses the same operation. The new name goes out as typed, with its space, whereas the
    // removal sends it without.
    expect(await sandbox.received('DELETE_UPDATE_GROUP')).toEqual(groupForm('Shops ', 'update'));

    await press(page, texts.remove_group);
    await press(page, texts.yes);
    await expect(selectBox(page, texts.group_name)).toHaveText('Home');
    expect(await sandbox.received('DELETE_UPDATE_GROUP')).toEqual(groupForm('Shops', 'delete'));
    await press(page, texts.back);
    await isAt(page, 'DashboardDrawerScreen');
  });

  test('a swipe uncovers the panel of its side', { tag: '@browser' }, async ({ page, texts, signIn }) => {
    await signIn();
    await openMyAccounts(page, texts);
    const action = (name: string) => entry(page, POSTPAID).getByRole('button', { name, exact: true });
    // A positive distance leads towards the end of a line. With 120 the mouse goes from 200 to 320
    // in English, and from 200 to 80 in Arabic, where the layout is mirrored.
    const swipe = async (towardsEnd: number) => {
      // Hovering scrolls the entry into view first. The box is measured afterwards because the
      // mouse works in viewport coordinates.
      await entry(page, POSTPAID).getByText('H0451207').hover();
      const { y } = (await entry(page, POSTPAID).boundingBox())!;
      await page.mouse.move(200, y + 30);
      await page.mouse.down();
      // The steps produce moves in between, so the card sees a drag and not one jump.
      await page.mouse.move(200 + towardsEnd * (language === 'ar' ? -1 : 1), y + 30, { steps: 6 });
      await page.mouse.up();
    };
    await swipe(120);
    // A trial click runs the checks for a visible, stable and uncovered button without pressing
    // it, so the panel stays open for the next swipe.
    await action(texts.edit).click({ trial: true });
    // The shorter swipe back closes the first panel, and the longer one after it uncovers the
    // panel on the other side.
    await swipe(-60);
    await expect(action(texts.edit)).toBeHidden();
    await swipe(-120);
    await action(texts.view_bill).click();
    await isAt(page, 'BillInfoScreen');
  });
});

test.describe('with a mouse', { tag: '@browser' }, () => {
  // The drags in this block must arrive as those of a mouse on a device without touch, where the
  // same movement can also select text.
  test.use({ hasTouch: false });

  // The text completes the title of the test, and a non-empty one also turns on the translation
  // before sign-in.
  for (const where of ['', ' on a page that the browser translates']) {
    test(`the card is swiped beside its texts, and an account number selected${where}`, async ({
      page,
      texts,
      signIn,
    }) => {
      if (where) await translate(page);
      await signIn();
      await openMyAccounts(page, texts);
      const number = entry(page, POSTPAID).getByText(POSTPAID);
      const edit = entry(page, POSTPAID).getByRole('button', { name: texts.edit, exact: true });
      // Both positions are multiples of the number's width, counted from its left edge. If the
      // number is 80 pixels wide at x 40, a drag from 2 to 3 runs from 200 to 280.
      const drag = async (from: number, to: number) => {
        // A `hover` would scroll the row while its card slides.
        await (await number.elementHandle())!.waitForElementState('stable');
        const { x, y, width, height } = (await number.boundingBox())!;
        await page.mouse.move(x + from * width, y + height / 2);
        await page.mouse.down();
        await page.mouse.move(x + to * width, y + height / 2, { steps: 4 });
        await page.mouse.up();
      };
      const selected = () => page.evaluate(() => getSelection()!.toString());

      // This drag starts a full width to the right of the number, beside the text, so it must move
      // the card and select nothing.
      await drag(2, 3);
      await edit.click({ trial: true });
      expect(await selected()).toBe('');
      // Starting at 0.99 keeps the press just inside the last digit. Dragging left from there
      // selects the number, and the card must stay where it is, with its edit button still
      // uncovered.
      await drag(0.99, 0);
      expect(await selected()).toContain(POSTPAID);
      await expect(edit).toBeVisible();
    });
  }
});

test('an account leads to its bills, its statement and its payment', async ({ page, texts, sandbox, signIn }) => {
  await signIn();
  await openMyAccounts(page, texts);
  await expect(entry(page, PREPAID)).toContainText(/9\.900.*15\.000 m3/);
  await select(page, texts.group_name, 'Parents');
  await expect(entry(page, PARENTS)).toContainText('33.160 OMR');
  const asked = (seldate: string) => [
    ['GroupId', '10011'],
    ['seldate', seldate],
    ['UserId', '1001'],
  ];
  // The date belongs to the month in view and not to the clock: 5 February here, and 1 January
  // once that month is picked below.
  expect(await sandbox.received('GET_ACCOUNTS_BASED_ON_GROUPS')).toEqual(asked('2026-02-05'));

  await act(page, texts, PARENTS, 'view_bill');
  // Opening the bill gives nothing to wait for that proves the request was made, so the journal is
  // polled. The bill's id is the account number followed by year and month, here 2602 for February
  // 2026.
  await expect
    .poll(() => sandbox.received('GET_VIEW_BILL_DATA_INFO'))
    .toEqual([
      ['BillId', `${PARENTS}2602`],
      ['ccbAccount', PARENTS],
      ['UserId', '1001'],
    ]);
  // An open dialog here would mean that the bill was not found.
  await expect(page.getByRole('dialog')).toBeHidden();
  await press(page, texts.back);
  await act(page, texts, PARENTS, 'bill_history');
  await isAt(page, 'BillHistoryScreen');
  await press(page, texts.back);
  await act(page, texts, PARENTS, 'statement_s');
  await isAt(page, 'StateMentScreen');
  // The statement is given the day from the clock, written day first, whatever month the list
  // shows.
  expect((await currentScreen(page)).params.selectedGroupObj).toMatchObject({
    GroupName: 'Parents',
    NewAccountNo: PARENTS,
    OldAccountNo: 'H0460018',
    CurrentDay: '15-03-2026',
  });
  await press(page, texts.back);

  await press(page, 'February 2026');
  await press(page, 'January 2026');
  await expect(entry(page, PARENTS)).toContainText(texts.err_msg_no_bill_available_this_month);
  expect(await sandbox.received('GET_ACCOUNTS_BASED_ON_GROUPS')).toEqual(asked('2026-01-01'));
  await act(page, texts, PARENTS, 'statistics');
  await isTold(page, texts.err_msg_no_bill_available_this_month);

  // January is still chosen and has no bill, yet the payment shows the same 33.160 as before: what
  // is owed does not depend on the month.
  await entry(page, PARENTS).getByRole('button', { name: texts.pay_now }).click();
  await isAt(page, 'AccountBillInfoScreen');
  await expect(page.getByRole('group', { name: texts.current_outstanding_amount })).toContainText('33.160');
});

test('an account is edited, moved and removed', async ({ page, texts, sandbox, signIn }) => {
  await signIn();
  await openMyAccounts(page, texts);
  await act(page, texts, POSTPAID, 'edit');
  await expect(field(page, texts.name)).toHaveValue('Al Khuwair');
  await field(page, texts.name).fill('Villa');
  await select(page, texts.select_group, 'Farm');
  // One fault is set, so the first submit is refused in the server's own words. The second sends
  // the form again without anything being typed anew, which shows that it kept its values.
  await sandbox.fault({ operation: 'EDIT_ACCOUNT_IN_GROUP', statusCode: 605, data: { OutMessage: 'Not today' } });
  await press(page, texts.submit);
  await expect(page.getByText('Not today')).toBeVisible();
  await press(page, texts.ok);
  await press(page, texts.submit);
  await isTold(page, texts.success_msg_account_updated);
  await expect(selectBox(page, texts.group_name)).toHaveText('Farm');

  // Farm exists, so its id 10012 is sent and the name is the word null. This form also has a
  // Whatsapp field that the one for adding lacks.
  expect(await sandbox.received('EDIT_ACCOUNT_IN_GROUP')).toEqual([
    ['Accountid', '50001'],
    ['AccountNumber', POSTPAID],
    ['AccountName', 'Villa'],
    ['GroupId', '10012'],
    ['GroupName', 'null'],
    ['CusType', 'Owner'],
    ['Email', '0'],
    ['SMS', '1'],
    ['Whatsapp', '0'],
    ['ConsumptionLimit', ''],
    ['IsalertinSMS', 'false'],
    ['IsalertinEMAIL', 'false'],
    ['IsalertinWhatsapp', 'false'],
    ['LastUpdatedDate', ''],
    ['language', 'en'],
    ['UserId', '1001'],
    ['Source', 'Mobile'],
  ]);
  const { parts } = (await sandbox.journal('EDIT_ACCOUNT_IN_GROUP')).at(-1)!;
  // A field counts as sent in clear when its raw value equals its readable form, or when it has no
  // separate readable form. The group name and the date of the last update are the two that may
  // pass; a further name in the list means that something is no longer enciphered.
  const inClear = parts.filter((part) => 'value' in part && part.value === (part.plain ?? part.value));
  expect(inClear.map(({ name }) => name)).toEqual(['GroupName', 'LastUpdatedDate']);

  await act(page, texts, POSTPAID, 'delete');
  await expect(page.getByRole('dialog', { name: texts.delete_account })).toContainText(/1000451207.*Farm.*Villa/);
  await press(page, texts.yes);
  await expect(entries(page)).toHaveCount(1);
  expect(await sandbox.received('DELETE_ACCOUNT_FROM_GROUP')).toEqual([['accountid', '50001']]);
});

test('nothing is added while the server has not said whether it takes consent', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await signIn(COMPANY);
  // Two dropped calls keep the answer missing up to the first submit, which must then add nothing.
  // The submit after them gets the answer and goes through.
  await sandbox.fault({ operation: 'NC_DROPDOWN', drop: true, times: 2 });
  await openMyAccounts(page, texts);
  await press(page, texts.add_account);
  await field(page, texts.new_account_no).fill(POSTPAID);
  await field(page, texts.add_group).fill('Staff');
  await press(page, texts.submit);
  await expect(page.getByText(texts.err_msg_some_error_occurred)).toBeVisible();
  expect(await sandbox.journal('ADD_ACCOUNT_IN_GROUP')).toEqual([]);

  await press(page, texts.ok);
  await press(page, texts.submit);
  await expect(selectBox(page, texts.group_name)).toHaveText('Staff');
  await expect(entry(page, POSTPAID).getByRole('button', { name: texts.pay_now })).toBeVisible();
  // This account is added without its holder's details being looked up, so no consent is asked
  // for.
  expect(await sandbox.journal('GET_CUSTOMER_INFO_SERVICE')).toEqual([]);
});

test('a long list comes page by page, and a failure never shows as an amount', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await signIn('99667788');
  await sandbox.fault({ operation: 'GET_GROUPS', drop: true });
  await openMyAccounts(page, texts);
  // Set before the retry, the six faults fall on the six entries of the first page, and the next
  // page is answered normally.
  await sandbox.fault({ operation: 'GET_OUTSTANDING_AMOUNT', statusCode: 606, times: 6 });
  await press(page, texts.try_again);
  await expect(page.getByText(texts.err_msg_outstanding_not_available)).toHaveCount(6);
  await expect(button(page, texts.pay_now)).toHaveCount(0);

  await press(page, texts.load_more);
  await expect(entry(page, '1000710011').getByRole('button', { name: texts.pay_now })).toBeVisible();
  // Twelve is six failed requests and six for the second page, so loading more must not ask again
  // for the first ones. Polling allows for answers still under way.
  await expect.poll(() => sandbox.journal('GET_OUTSTANDING_AMOUNT')).toHaveLength(12);
});

test('a prepaid account is topped up from the list', async ({ page, texts, sandbox, signIn }) => {
  const LOAN = '1000530099';
  // This customer's dashboard is covered by a list of tasks.
  const openList = async () => {
    await isAt(page, 'DashboardDrawerScreen');
    await openScreen(page, 'MyAccountsScreen');
  };
  await signIn('99445566');
  await openList();
  await expect(entry(page, LOAN)).toContainText(/2\.820.*-7\.920/);
  await press(page, texts.top_up);
  // A locator is resolved anew at each use, so this one also serves the dialogs opened later, even
  // after the second sign-in.
  const amount = field(page, texts.topup_amt);
  await amount.fill('10');
  await press(page, texts.make_payment);
  await isTold(page, texts.topup_balance_negative);
  await amount.fill('30');
  await press(page, texts.cancel_payment);
  await expect(page.getByRole('dialog')).toBeHidden();
  await press(page, texts.top_up);
  await expect(amount).toHaveValue('');

  await amount.fill('20');
  await press(page, texts.make_payment);
  await expect(value(page, texts.net_topup)).toContainText('11.600');
  expect(await sandbox.received('CALCULATE_TOPUP')).toEqual([
    ['AccountId', LOAN],
    ['payAmt', '20'],
    ['UserId', '1009'],
    ['PostpaidInstallmentAmount', '5.000'],
  ]);
  await press(page, texts.make_payment);
  // Leaving the card sheet leads back to the top-up with its 20 in place, so the payment can be
  // taken up again from there.
  await cardSheet(page, texts).getByRole('button', { name: texts.cancel }).click();
  await expect(amount).toHaveValue('20');
  await payWithCard(page, texts);
  await payOnPage(page, texts);

  expect(await sandbox.received('CHECK_TRANSACTION_STATUS')).toEqual([['AccountId', 'H0530099']]);
  const form = await sandbox.received('PAY_BILL_LOGGED_IN_USER');
  // The first two and last four fields are compared and those between are left open. ActData is
  // compared as text, so the order of its keys counts. The typed 20 is sent with three decimals.
  expect([...form.slice(0, 2), ...form.slice(-4)]).toEqual([
    ['totalPayAmt', '20.000'],
    ['ActData', `[{"oldAcntNum":"H0530099","newAcntNum":"${LOAN}","PayAmount":"20.000","serviceType":"PREPAID"}]`],
    ['Istopup', 'true'],
    ['TopupData', expect.any(String)],
    ['WasteWaterCharge', '2.820'],
    ['PostpaidInstallmentAmount', '5.000'],
  ]);
  await press(page, texts.ok);
  await openList();
  // The charge is paid off and the net amount has been credited: -7.920 plus 11.600 is 3.680.
  await expect(entry(page, LOAN)).toContainText(/0\.000.*3\.680/);
  await act(page, texts, LOAN, 'statement_s');
  await expect(page.getByRole('listitem').first()).toHaveText('15 - Mar20.000 (OMR)Payment0.000');

  // The server may still name the charges that the top-up has paid.
  await sandbox.fault({ operation: 'GET_OUTSTANDING_FOR_PREPAID_GUEST', data: { totalBalance: '2.820' } });
  await openAccount(page, texts, LOAN);
  await payWithCard(page, texts);
  // The charge named again equals the one just paid, so the customer is asked before paying a
  // second time.
  await expect(question(page, texts)).toBeVisible();

  // The next month has the same charge.
  const charges = { totalOutstandingAmt: 2.82, wasteWaterDeductionAmount: 2.82, installmentActiveFlag: false };
  // Nine is more than the rest of the test is meant to use, so that the list, the top-up and the
  // payment all see the same charge.
  await sandbox.fault({ operation: 'GET_INSTALMENT_OUTSTANDING_AMT', data: charges, times: 9 });
  await signIn('99445566');
  await openList();
  await press(page, texts.top_up);
  await amount.fill('20');
  await press(page, texts.make_payment);
  // Waiting for a digit makes sure that the net amount has been worked out before the payment
  // starts.
  await expect(value(page, texts.net_topup)).toContainText(/\d/);
  await payWithCard(page, texts);
  await payOnPage(page, texts);
});

test('the list sells no top-up without its charges, and its limits stay in sight', async ({
  page,
  texts,
  sandbox,
  signIn,
}) => {
  await signIn('99445566');
  await isAt(page, 'DashboardDrawerScreen');
  // The faults below are meant for the list, so they are set after the dashboard and its dialog
  // have come up.
  await expect(page.getByRole('dialog', { name: texts.pendingTask })).toBeVisible();
  // The answer is a failure that still names an amount of 0, which must not be shown as nothing
  // owed. One fault meets the list and the other the first press on top-up; the second press gets
  // the real charges.
  await sandbox.fault({
    operation: 'GET_INSTALMENT_OUTSTANDING_AMT',
    data: { isSuccess: false, totalOutstandingAmt: 0 },
    times: 2,
  });
  await sandbox.fault({ operation: 'GET_TOPUP', drop: true, times: 2 });
  await openScreen(page, 'MyAccountsScreen');
  await expect(entry(page, '1000530099')).toContainText(/~.*--/);
  await press(page, texts.top_up);
  await isTold(page, texts.err_msg_outstanding_not_available);
  await press(page, texts.top_up);
  await expect(page.getByRole('dialog', { name: texts.top_up })).toContainText(/2\.820.*-7\.920/);

  // 300 lies above the limit of 200, so the amount is refused and the field emptied.
  await field(page, texts.topup_amt).fill('300');
  await page.keyboard.press('Enter');
  await expect(field(page, texts.topup_amt)).toHaveValue('');
  // Going back into the amount and on to another field must not take the message about the limits
  // away.
  await field(page, texts.topup_amt).click();
  await field(page, texts.gsm_number).click();
  await isTold(page, '200 OMR and minimum is 2 OMR');

  // The answer names a maximum and no minimum. The amount typed is one above it, and the message
  // must end after 300 OMR instead of naming a minimum it does not have.
  const onlyMaximum = { NetTopUpCurrency: 290, NetTopUpCredit: 230, MaximumToken: 300 };
  await sandbox.fault({ operation: 'CALCULATE_TOPUP', data: onlyMaximum });
  await field(page, texts.topup_amt).fill('301');
  await button(page, texts.make_payment).dblclick();
  await expect(field(page, texts.topup_amt)).toHaveValue('');
  await expect(page.getByRole('alert').getByText(/limit is +300 OMR$/)).toBeVisible();
});

test('what a group and its account lack is neither asked for nor shown', async ({ page, texts, sandbox, signIn }) => {
  const account = { CAID: 1, OldAccountNumber: 'H0451207', NewAccountNumber: null };
  await signIn();
  // The group comes without months, so the list falls back to the month of the clock and asks with
  // today's date.
  await sandbox.fault({ operation: 'GET_GROUPS', data: { GroupData: [{ GroupID: 10010, GroupName: 'Home' }] } });
  const data = { Content: JSON.stringify([account]) };
  await sandbox.fault({ operation: 'GET_ACCOUNTS_BASED_ON_GROUPS', data, times: 2 });
  await sandbox.fault({ operation: 'GET_OUTSTANDING_AMOUNT', data: { totalBalance: 5 }, times: 2 });
  await openMyAccounts(page, texts);
  await expect(button(page, 'March 2026')).toBeVisible();
  await expect(page.getByText(`-- ${texts.omr}`)).toBeVisible();
  // The checks run twice: on the list, which is then left through pay all, and on the screen that
  // opens, which is left through back. That is why the faults for accounts and amounts are set for
  // two uses.
  for (const openNext of [() => press(page, texts.pay_all), () => press(page, texts.back)]) {
    expect(Object.fromEntries(await sandbox.received('GET_ACCOUNTS_BASED_ON_GROUPS')).seldate).toBe(TODAY);
    // The label shows that the entry has been drawn. Without this wait the search for null and
    // undefined could pass on a page that is still empty.
    await expect(page.getByText(texts.new_account_no).last()).toBeVisible();
    await expect(page.getByText(/null|undefined/)).toHaveCount(0);
    await openNext();
  }
});

test('an account that a group lists twice is paid once', async ({ page, texts, sandbox, signIn }) => {
  const account = { NewAccountNumber: '1000451207', OldAccountNumber: 'H0451207', ServiceType: 'POSTPAID' };
  // The two rows differ in CAID alone and share one account number.
  const Content = JSON.stringify([1, 2].map((CAID) => ({ ...account, CAID, MonthCharges: '5.000' })));
  await signIn();
  await sandbox.fault({ operation: 'GET_ACCOUNTS_BASED_ON_GROUPS', data: { Content }, times: 2 });
  await openMyAccounts(page, texts);
  await press(page, texts.pay_all);
  await checkbox(page, texts.select_all).click();
  // A comma is not taken as a decimal sign, so this is no valid amount.
  await field(page, texts.amount_to_pay).fill('1,5');
  await press(page, texts.pay_now);
  await isTold(page, texts.err_msg_valid_amount_to_pay);
  await field(page, texts.amount_to_pay).fill('');
  await expect(value(page, texts.total_payable_amount_colon)).toContainText('15.120');
  await press(page, texts.pay_now);
  await payWithCard(page, texts);
  await payOnPage(page, texts);
  const { ActData } = Object.fromEntries(await sandbox.received('PAY_BILL_LOGGED_IN_USER'));
  // Both rows were selected, yet one payment must go out for their account.
  expect(JSON.parse(ActData)).toHaveLength(1);
});

test('a group is paid as a whole, and is not offered again', async ({ page, texts, sandbox, signIn }) => {
  const [LARGEST, MIDDLE] = ['1000610044', '1000610011'];
  const total = value(page, texts.total_payable_amount_colon);
  const checkboxOf = (number: string) => entry(page, number).getByRole('checkbox');
  await signIn('99778899');
  await openMyAccounts(page, texts);
  await press(page, texts.pay_all);
  await checkbox(page, texts.select_all).click();
  await checkboxOf('1000610055').click();
  await checkboxOf('1000610022').click();
  // The search leaves one entry in view, but the accounts selected before it stay selected: the
  // total below still includes the 118.340 of the other one.
  await press(page, texts.search);
  await field(page, texts.search_account).fill('610044');
  await expect(page.getByRole('checkbox')).toHaveCount(1);
  await field(page, texts.amount_to_pay).pressSequentially('0.5');
  await press(page, texts.pay_now);
  await isTold(page, texts.err_msg_minimum_1_omr);
  // Currency and thousands separator are accepted in the field, and the third decimal is cut to
  // zero: 1100.119 becomes 1100.110. Together with 118.340 that makes 1218.450.
  await field(page, texts.amount_to_pay).fill('OMR 1,100.119');
  await expect(total).toContainText('1218.450');
  await press(page, texts.clear);

  await press(page, texts.pay_now);
  await press(page, texts.make_payment);
  await cardSheet(page, texts).getByRole('button', { name: texts.cancel }).click();
  await payWithCard(page, texts);
  await payOnPage(page, texts);
  // The order of the fields shows whose request this is: the list sends UserId last, this screen
  // sends it first.
  expect((await sandbox.received('GET_ACCOUNTS_BASED_ON_GROUPS')).map(([name]) => name)).toEqual([
    'UserId',
    'GroupId',
    'seldate',
  ]);
  expect(await sandbox.received('GET_OUTSTANDING_FOR_PREPAID_LOGGEDIN')).toEqual([['accountNum', '1000610033']]);
  const { ActData, totalPayAmt } = Object.fromEntries(await sandbox.received('PAY_BILL_LOGGED_IN_USER'));
  // The two accounts unticked above must be missing here, and so must the prepaid one, which was
  // never unticked. The amounts add up to the total sent with them.
  expect([totalPayAmt, JSON.parse(ActData)]).toEqual([
    '1218.450',
    [
      { oldAcntNum: 'H0610044', newAcntNum: LARGEST, PayAmount: '1100.110' },
      { oldAcntNum: 'H0610011', newAcntNum: MIDDLE, PayAmount: '118.340' },
    ],
  ]);

  await press(page, texts.ok);
  await isAt(page, 'PayAllGroupsScreen');
  // The typed amount covered a part of this debt, so the rest stays on offer. The other account is
  // paid in full and can no longer be ticked.
  await expect(entry(page, LARGEST)).toContainText('223.170');
  await expect(checkboxOf(MIDDLE)).toBeDisabled();
  await expect(total).toContainText('0.000');
  await press(page, texts.back);
  await isAt(page, 'MyAccountsScreen');
  // The list behind was loaded before the payment, so it has to show the new rest as well when the
  // customer returns.
  await expect(entry(page, LARGEST)).toContainText('223.170');
});
