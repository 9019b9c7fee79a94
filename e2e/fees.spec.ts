/*
 * Pays one fee from start to end in each language, failing first and then succeeding, and checks
 * that only the success is reported through UPDATE_PANEL_DATA. The sandbox sends a request back as
 * a task, openFee turns that task into the parameters of the payment screen, and the journal shows
 * what was reported. openFee needs a sign-in just before it, as it begins by closing the dialog of
 * waiting tasks.
 */
import type { Page } from '@playwright/test';

import type { ParamsOf } from '../src/app/MyNavigation';
import type { TaskItem } from '../src/app/replies/tracking';
import { press } from './support/page';
import { payFee, payOnPage, payWithCard } from './support/payment';
import type { Sandbox } from './support/sandbox';
import { openScreen } from './support/screens';
import { expect, inEachLanguage, test, type Texts } from './support/test';
import { received } from './support/wizard';

const CUSTOMER = '99445566';
const ACCOUNT = '1000530044';

type Params = ParamsOf<'MyNewPaymentScreen'>;

/** The tasks that wait at the sign-in lie over the dashboard. */
async function openFee(page: Page, texts: Texts, task: TaskItem, params: Partial<Params> = {}) {
  await page.getByRole('dialog').getByRole('button', { name: texts.close }).click();
  // The caller's params are spread last, so they replace the empty defaults.
  await openScreen(page, 'MyNewPaymentScreen', {
    CaseId: task.ProcessId,
    itemFromMyTask: task,
    InitialSettlementAmount: '',
    accountId: '',
    screen: '',
    ...params,
  });
}

const feeOf = (sandbox: Sandbox, internalStatusId = 330, data = {}) =>
  sandbox.sendBack({ requestNumber: 'SR-100112', internalStatusId, data });
const amountBox = (page: Page, texts: Texts) => page.getByRole('group', { name: texts.amount_to_pay });
/**
 * One status for each recorded report, in order, so comparing the list checks the number of
 * reports as well as their outcome.
 */
const statuses = async (sandbox: Sandbox) =>
  (await sandbox.journal('UPDATE_PANEL_DATA')).map(({ statusCode }) => statusCode);

inEachLanguage(() => {
  test('a fee is reported to its request when it is paid, and not when it fails', async ({
    page,
    texts,
    sandbox,
    signIn,
  }) => {
    const task = await feeOf(sandbox);
    await signIn(CUSTOMER);
    await openFee(page, texts, task);
    await expect(amountBox(page, texts)).toContainText('110.000');
    await press(page, texts.make_payment);
    await payWithCard(page, texts);
    await payOnPage(page, texts, 'Failure');
    await press(page, texts.ok);

    await payFee(page, texts);
    // A report of the failed attempt would add a second entry here. The identifiers below end in 2
    // for the same reason: they belong to the second payment.
    expect(await statuses(sandbox)).toEqual([605]);
    expect(await received(sandbox, 'UPDATE_PANEL_DATA')).toEqual([
      ['ServiceType', 'KUNEWCON'],
      ['SourceType', 'Mobile'],
      ['RequestedBy', '1009'],
      ['SecurityToken', expect.any(String)],
      ['DidevID', 'DidevID'],
      ['ProcessID', task.ProcessId],
      ['TaskID', task.TaskID],
      ['ServiceRequestNo', 'SR-100112'],
      [
        'ProcessData',
        [
          ['PaymentAmount', '110'],
          ['PaymentMethod', '316'],
          ['PaymentMode', '575'],
          ['PaymentID', 'P7000002'],
          ['PaymentDatetime', expect.stringMatching(/^\d{4}-.+T/)],
          ['TrackingID', '7000002'],
          ['NewAccountNumber', ACCOUNT],
        ],
      ],
    ]);
  });
});
