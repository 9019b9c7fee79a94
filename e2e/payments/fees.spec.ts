/*
 * Follows a fee from its task through payment to the report its request receives, above all when
 * that report is lost, refused, delayed or repeated. The sandbox makes the task, the openFee and
 * beginToPay fixtures bring the app to the payment or to the bank's page, and the journals of
 * UPDATE_PANEL_DATA and PAY_BILL_LOGGED_IN_USER show what was reported and what was paid. Faults
 * must be laid before the step that sends the request. Each signIn serves as a new start of the
 * app, so calling a fixture again within a test plays a customer who comes back.
 */
import type { Page } from '@playwright/test';

import type { ParamsOf } from '@/app/navigation/MyNavigation';
import type { TaskItem } from '@/app/replies/tracking';

import { PASSWORD } from '../../sandbox/seed/users';
import { processData, received, serviceParts } from '../support/forms';
import { button, closeDialog, closeMessage, enterAsGuest, field, isAt, press, radio, value } from '../support/page';
import { bankButton, hoursLater, openAccount, payFee, payOnPage, payWithCard, question } from '../support/payment';
import type { Sandbox } from '../support/sandbox';
import { openScreen } from '../support/screens';
import { expect, inEachLanguage, test as base, type Texts } from '../support/test';
import { attach, confirm } from '../support/wizard';

const CUSTOMER = '99445566';
const ACCOUNT = '1000530044';

type Params = ParamsOf<'MyNewPaymentScreen'>;

/** The fee of a task, over my tasks. */
async function openFromTasks(page: Page, task: TaskItem, params: Partial<Params> = {}) {
  // My tasks is opened first so that it lies beneath the fee, and Back from the payment returns
  // there.
  await openScreen(page, 'MyTaskScreen');
  await openScreen(page, 'MyNewPaymentScreen', {
    CaseId: task.ProcessId,
    itemFromMyTask: task,
    InitialSettlementAmount: '',
    accountId: '',
    screen: '',
    ...params,
  });
}

type Fixtures = {
  /** Signs the customer in, and opens the fee of a task. */
  openFee: (task: TaskItem, params?: Partial<Params>) => Promise<void>;
  /** The same up to the bank's page, or to what comes before it. The amount needs no look-up. */
  beginToPay: (task: TaskItem, accountId?: string) => Promise<void>;
};

/**
 * Both fixtures hand over a function, so nothing is opened until the test calls it. That lets a
 * test make its task and lay its faults first, and call the function again later for another
 * start.
 */
const test = base.extend<Fixtures>({
  openFee: ({ page, texts, signIn }, provide) =>
    provide(async (task, params = {}) => {
      await signIn(CUSTOMER);
      // The tasks that wait lie over the dashboard.
      await page.getByRole('dialog').getByRole('button', { name: texts.close }).click();
      await openFromTasks(page, task, params);
    }),

  beginToPay: ({ page, texts, openFee }, provide) =>
    provide(async (task, accountId = '') => {
      await openFee(task, { InitialSettlementAmount: 110, accountId });
      await payWithCard(page, texts);
    }),
});

const feeOf = (sandbox: Sandbox, internalStatusId = 330, data = {}) =>
  sandbox.sendBack({ requestNumber: 'SR-100112', internalStatusId, data });
/**
 * The id is that of the first payment made in a test, so this finds nothing for a second one,
 * which would be 7000002.
 */
const notReported = (page: Page, texts: Texts) =>
  page.getByRole('dialog').filter({ hasText: texts.payment_not_reported.replace('{id}', '7000001') });
/**
 * A report whose reply was dropped or lost stands in the list as undefined, so it still counts as
 * an attempt.
 */
const statuses = async (sandbox: Sandbox) =>
  (await sandbox.journal('UPDATE_PANEL_DATA')).map(({ statusCode }) => statusCode);

inEachLanguage(() => {
  test('a fee is reported to its request when it is paid, and not when it fails', async ({
    page,
    texts,
    sandbox,
    openFee,
  }) => {
    const task = await feeOf(sandbox);
    await openFee(task);
    await expect(value(page, texts.amount_to_pay)).toContainText('110.000');
    await payWithCard(page, texts);
    await payOnPage(page, texts, 'Failure');
    await press(page, texts.ok);

    await payFee(page, texts);
    expect(await statuses(sandbox)).toEqual([605]);
    expect(await received(sandbox, 'UPDATE_PANEL_DATA')).toEqual([
      ...serviceParts('KUNEWCON', { by: '1009' }),
      ['ProcessID', task.ProcessId],
      ['TaskID', task.TaskID],
      ['ServiceRequestNo', 'SR-100112'],
      processData({
        PaymentAmount: '110',
        PaymentMethod: '316',
        PaymentMode: '575',
        PaymentID: 'P7000002',
        PaymentDatetime: expect.stringMatching(/^\d{4}-.+T/),
        TrackingID: '7000002',
        NewAccountNumber: ACCOUNT,
      }),
    ]);
  });
});

test('a fee that was paid as the app closed is told and reported at the next start, once', async ({
  page,
  texts,
  sandbox,
  signIn,
  openFee,
}) => {
  const task = await feeOf(sandbox);
  await openFee(task);
  await expect(value(page, texts.amount_to_pay)).toContainText('110.000');
  await payWithCard(page, texts);
  // Holds back the result of the payment so that the app can't learn it before the next start. The
  // poll below makes sure the bank's step is over and the app has asked.
  await sandbox.fault({ operation: 'GET_TRANSACTION_STATUS', delayMs: 30_000 });
  await bankButton(page, 'Success').click();
  await expect.poll(() => sandbox.journal('GET_TRANSACTION_STATUS')).toHaveLength(1);

  // The first start gets no answer to its report and has to tell the customer so. The next is
  // refused with 606 and the one after is taken with 605, which gives the growing list of statuses
  // below.
  await sandbox.fault({ operation: 'UPDATE_PANEL_DATA', drop: true });
  await signIn(CUSTOMER);
  await expect(notReported(page, texts)).toBeVisible();
  await hoursLater(sandbox, 2);
  await sandbox.fault({ operation: 'UPDATE_PANEL_DATA', statusCode: 606 });
  await signIn(CUSTOMER);
  await expect.poll(() => statuses(sandbox)).toEqual([undefined, 606]);
  await signIn(CUSTOMER);
  await expect.poll(() => statuses(sandbox)).toEqual([undefined, 606, 605]);
  await signIn(CUSTOMER);
  await expect(page.getByRole('dialog', { name: texts.pendingTask })).not.toContainText('SR-100112');

  await signIn(CUSTOMER);
  // Seeing the tasks shows that this further start has come up before the accepted reports are
  // counted. One that was sent again would make two.
  await expect(page.getByRole('dialog', { name: texts.pendingTask })).toBeVisible();
  // The app may have closed before it had the answer.
  expect((await statuses(sandbox)).filter((status) => status === 605)).toHaveLength(1);
});

test('a fee that comes half a year after its request needs no question where nothing has been paid', async ({
  page,
  texts,
  sandbox,
  openFee,
}) => {
  const task = await feeOf(sandbox);
  // 190 days in hours, a little more than half a year. The steps that follow expect the bank's
  // page straight after the card, so a question in between would stop the test.
  await hoursLater(sandbox, 190 * 24);
  await openFee(task, { InitialSettlementAmount: 110, accountId: ACCOUNT, owed: 110 });
  await payWithCard(page, texts);
  await payOnPage(page, texts);
});

test('a report without an answer is repeated, and the fee is not paid again unasked', async ({
  page,
  texts,
  sandbox,
  beginToPay,
}) => {
  const task = await feeOf(sandbox);
  // The request takes this report, but the app does not hear of it. The repeated report is
  // therefore refused with 606, which gives undefined and then 606 at the end.
  await sandbox.fault({ operation: 'UPDATE_PANEL_DATA', loseReply: true });
  await beginToPay(task);
  await payOnPage(page, texts);
  await expect(notReported(page, texts)).toBeVisible();

  for (let start = 0; start < 2; start++) {
    // Signs in again and opens the same task, now already paid. Together with the first call that
    // makes three attempts to pay, yet the journal below must hold a single payment.
    await beginToPay(task);
    // A question, or the result itself where the request has taken the report only since the fee was opened.
    await expect(page.getByText(/7000001/).last()).toBeVisible();
  }
  expect(await sandbox.journal('PAY_BILL_LOGGED_IN_USER')).toHaveLength(1);
  expect(await statuses(sandbox)).toEqual([undefined, 606]);
});

test('a fee that was opened anew before its report was taken is paid again only by one who was told', async ({
  page,
  texts,
  sandbox,
  beginToPay,
}) => {
  await beginToPay(await feeOf(sandbox));
  // A reply without data does not count as a report that was taken, so the customer is told the
  // same as when no answer comes.
  await sandbox.fault({ operation: 'UPDATE_PANEL_DATA', data: null });
  await payOnPage(page, texts);
  await expect(notReported(page, texts)).toBeVisible();

  // The same request is sent back again, giving a new task for a fee already paid. The question
  // must come at both starts, so one left unanswered does not count as consent to pay twice.
  const newTask = await feeOf(sandbox);
  for (let start = 0; start < 2; start++) {
    await beginToPay(newTask);
    await expect(question(page, texts)).toBeVisible();
  }
});

test('OK waits for no report, and the dashboard makes one that was refused again', async ({
  page,
  texts,
  sandbox,
  beginToPay,
}) => {
  await beginToPay(await feeOf(sandbox));
  await sandbox.fault({ operation: 'UPDATE_PANEL_DATA', statusCode: 606 });
  // Gives back a function that lets the held reply go. OK is pressed and the dashboard reached
  // while the report is still open, which shows that neither waits for it. Only then does the
  // refusal arrive, and the dashboard reports again.
  const refuse = await sandbox.holdReply('UPDATE_PANEL_DATA');
  await payOnPage(page, texts);
  await press(page, texts.ok);
  await isAt(page, 'DashboardDrawerScreen');
  await refuse();
  await expect.poll(() => statuses(sandbox)).toEqual([606, 605]);
  await expect(notReported(page, texts)).toHaveCount(0);
});

test(
  'whoever is paying while a guest goes on at another tab learns the result, and his fee is reported after the next sign-in',
  { tag: '@browser' },
  async ({ page, context, texts, sandbox, beginToPay }) => {
    await beginToPay(await feeOf(sandbox));
    await expect(bankButton(page, 'Success')).toBeVisible();
    // A page of the same context shares its storage, so entering as a guest here also changes who
    // is signed in for the paying tab. The bank's page must be open by then, or the payment would
    // not have begun as the customer's.
    const other = await context.newPage();
    await enterAsGuest(other, texts);
    await payOnPage(page, texts);
    await press(page, texts.ok);
    await isAt(page, 'LoginScreen');
    // The payment has gone through but nobody is signed in, so no report is sent yet. It has to be
    // kept until the sign-in below.
    expect(await statuses(sandbox)).toEqual([]);

    await closeDialog(page, texts);
    await field(page, texts.gsm_email_id).fill(CUSTOMER);
    await field(page, texts.password).fill(PASSWORD);
    await press(page, texts.login);
    await expect.poll(() => statuses(sandbox)).toEqual([605]);
  },
);

test('a fee of which its request knows nothing holds up no bill, and is reported again and again', async ({
  page,
  context,
  texts,
  sandbox,
  beginToPay,
}) => {
  await beginToPay(await feeOf(sandbox), '1000451207');
  // Three refusals are used up one by one: at the payment, after OK, and after the bill has been
  // paid. The fourth report is the first to be taken.
  await sandbox.fault({ operation: 'UPDATE_PANEL_DATA', statusCode: 606, times: 3 });
  await payOnPage(page, texts);
  await expect(notReported(page, texts)).toBeVisible();
  await closeDialog(page, texts);
  await press(page, texts.ok);
  await expect.poll(() => statuses(sandbox)).toEqual([606, 606]);

  await openAccount(page, texts, 'H0451207');
  await payWithCard(page, texts);
  await payOnPage(page, texts);
  await press(page, texts.ok);
  await expect.poll(() => statuses(sandbox)).toEqual([606, 606, 606]);
  // Going offline and back makes the browser announce a connection again, and the waiting report
  // must follow without a new sign-in.
  await context.setOffline(true);
  await context.setOffline(false);
  await expect.poll(() => statuses(sandbox)).toEqual([606, 606, 606, 605]);
});

test('a fee is shared among its accounts, and is not paid without its amount', async ({
  page,
  texts,
  sandbox,
  openFee,
}) => {
  const task = await feeOf(sandbox, 2440);
  // A total of zero with no accounts leaves nothing to pay, so the tap must be refused with a
  // message and not lead on to the cards.
  await sandbox.fault({ operation: 'GET_CHILD_ACC_DETAILS', data: { TotalAmount: 0, ChildAct: [] } });
  await openFee(task, { screen: 'NCS_NCM' });
  await press(page, texts.make_payment);
  await closeMessage(page, texts, texts.err_msg_valid_amount_to_pay);
  await press(page, texts.back);
  await isAt(page, 'MyTaskScreen');

  // This time the look-up itself fails at opening. The fault is spent by then, so the tap on
  // payment asks again and gets the accounts.
  await sandbox.fault({ operation: 'GET_CHILD_ACC_DETAILS', statusCode: 606 });
  await openFromTasks(page, task, { screen: 'NCS_NCM' });
  await closeDialog(page, texts);
  await press(page, texts.make_payment);
  await press(page, texts.payment_child_accounts);
  // The text of the row's cells runs together: account 2001001122 followed by 55.000. Two such
  // shares make up the fee of 110.
  await expect(page.getByRole('row').last()).toHaveText('200100112255.000');
  await press(page, texts.close);
  await payFee(page, texts);
  const { ActData } = Object.fromEntries(await sandbox.received('PAY_BILL_LOGGED_IN_USER'));
  expect(JSON.parse(ActData)).toEqual(
    ['2001001121', '2001001122'].map((newAcntNum) => ({
      oldAcntNum: '',
      newAcntNum,
      PayAmount: '55.000',
      serviceType: '',
    })),
  );
});

test('an amount that came without a figure is asked for again by each tap', async ({
  page,
  texts,
  sandbox,
  openFee,
}) => {
  const task = await feeOf(sandbox);
  // The first reply is for the look-up at opening and the other three are for one tap each. None
  // holds a usable amount, so each must end in a dialog. The tap after the loop meets no fault and
  // brings 110.000.
  const [atOpening, ...atTaps] = [{ currentBalance: null, accountId: null }, [], {}, 'none'];
  await sandbox.fault({ operation: 'GET_CASE_ACCOUNT_BALANCE', data: atOpening });
  await openFee(task);
  await closeDialog(page, texts);
  for (const data of atTaps) {
    await sandbox.fault({ operation: 'GET_CASE_ACCOUNT_BALANCE', data });
    await press(page, texts.make_payment);
    await closeDialog(page, texts);
  }
  await press(page, texts.make_payment);
  await expect(value(page, texts.amount_to_pay)).toContainText('110.000');
  await payFee(page, texts);
});

test('a down payment lies between the least that is taken and the whole', async ({ page, texts, sandbox, openFee }) => {
  // The least amount comes from the task and the whole from InitialSettlementAmount. 27.49 and
  // 110.01 each miss a limit by 0.01, while 27.5 itself is accepted, so the lower limit is
  // included. It is sent with three decimals, as 27.500.
  const task = { ...(await feeOf(sandbox)), minimumThreashold: 27.5, approvedInstallments: 6 };
  await openFee(task, {
    InitialSettlementAmount: '110.000',
    accountId: ACCOUNT,
    screen: 'MeterReplacementInstalment',
  });
  for (const [amount, refusal] of [
    ['27.49', 'Minimum Installment'],
    ['110.01', texts.err_msg_amount_pay_greater],
  ]) {
    await field(page, texts.initial_installment_payment).fill(amount);
    await press(page, texts.make_payment);
    await expect(page.getByRole('dialog')).toContainText(refusal);
    await closeDialog(page, texts);
  }
  await field(page, texts.initial_installment_payment).fill('27.5');
  await payFee(page, texts);
  expect(Object.fromEntries(await sandbox.received('PAY_BILL_LOGGED_IN_USER'))).toMatchObject({
    totalPayAmt: '27.500',
    PostpaidInstallmentAmount: '27.500',
  });
});

test('a transfer is recorded once, with its receipts', async ({ page, texts, sandbox, openFee }) => {
  const task = await sandbox.sendBack({ requestNumber: 'SR-100114', internalStatusId: 330 });
  await openFee(task);
  await radio(page, texts.bank_transfer).click();
  // Pairs each complaint with the entry that settles it. The form names one missing entry at a
  // time in this order, so each round submits, sees its message and mends only that. Changing the
  // order of the form's checks means changing this list.
  const steps: [string, () => Promise<void>][] = [
    [texts.err_msg_enter_account_holder, () => field(page, texts.account_holder).fill('Fatma')],
    [texts.err_msg_enter_receipt_number, () => field(page, texts.receipt_number).fill('R-17')],
    [texts.err_msg_select_transfered_date, () => page.getByLabel(texts.transfered_Date).fill('2025-03-04')],
    [texts.err_msg_upload_documents, () => attach(page, texts, texts.payment_receipt, 'first.pdf')],
  ];
  for (const [fault, mend] of steps) {
    await press(page, texts.submit);
    await expect(page.getByText(fault)).toBeVisible();
    await mend();
  }
  await attach(page, texts, texts.payment_receipt, 'second.jpg');
  // Two quick clicks must lead to one report, so the second has to be ignored while the first is
  // under way.
  await button(page, texts.submit).dblclick();
  await expect(page.getByText(texts.request_complete_msg)).toBeVisible();
  expect(await sandbox.journal('UPDATE_PANEL_DATA')).toHaveLength(1);
  // Leaves out the six leading parts, which end with ProcessID, and compares the rest in order.
  // The date was typed with the year first but is sent with the day first, and both receipts go
  // along as parts of their own.
  expect((await received(sandbox, 'UPDATE_PANEL_DATA')).slice(6)).toEqual([
    ['TaskID', task.TaskID],
    ['InternalStatusID', '330'],
    ['ServiceRequestNo', 'SR-100114'],
    ['PreviousBill1', 'Image_1'],
    ['PreviousBill2', 'Image_1'],
    processData({
      PaymentMethod: 320,
      PaymentAccountNumber: ACCOUNT,
      AccountHolder: 'Fatma',
      BankName: '',
      TransferAmount: '10.000',
      TransferredDate: '04-03-2025',
      ReceiptNo: 'R-17',
    }),
  ]);
  expect(await confirm(page, texts, texts.request_complete_msg)).toBe('SR-100114');
});

test('a session that has expired by the sheet of cards ends at the sign-in', async ({
  page,
  texts,
  sandbox,
  openFee,
}) => {
  const task = await feeOf(sandbox);
  // Up to two requests for the cards meet the expired session. The customer should still have just
  // one message to dismiss, so no dialog may be left over the sign-in at the end.
  await sandbox.fault({ operation: 'Payments_Save_Card', statusCode: 604, times: 2 });
  await openFee(task, { InitialSettlementAmount: 110 });
  await press(page, texts.make_payment);
  await expect(page.getByText(texts.err_msg_token_expired)).toBeVisible();
  await press(page, texts.ok);
  await isAt(page, 'LoginScreen');
  await expect(page.getByRole('dialog')).toHaveCount(0);
});
