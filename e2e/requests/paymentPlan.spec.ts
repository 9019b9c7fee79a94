/*
 * Takes payment plan requests from the chosen account to the send, and one of them on to the
 * payment of its initial settlement. The plan step combines three answers, the percentage, the
 * outstanding amount and the schedule of the chosen period, and the tests make each of them fail,
 * come empty or come malformed to see when sending is refused. Before each test the shared setup
 * signs in and stops at the premise details, so a test begins by entering the plan step. Faults
 * are set just before the tap that triggers the request they are meant for.
 */
import type { Page } from '@playwright/test';

import { processData, received, serviceParts } from '../support/forms';
import { closeDialog, field, isAt, press, selectBox, value } from '../support/page';
import { payFee } from '../support/payment';
import { currentScreen } from '../support/screens';
import { expect, inEachLanguage, test, type Texts } from '../support/test';
import { chooseAccount, confirm, goOn, reopen, startService } from '../support/wizard';

const period = (page: Page, texts: Texts) => selectBox(page, texts.installment_time_period_type);

async function choosePeriod(page: Page, texts: Texts, months: number) {
  await period(page, texts).click();
  // The options begin with the number, whatever the language. For 3 the pattern is /^3 /, where
  // the space keeps out a longer number such as 36 and the anchor a 3 further on in the text.
  await press(page, new RegExp(`^${months} `));
}

/**
 * Checks the message but closes nothing, so a caller whose refusal comes as a dialog has to close
 * it before the next tap.
 */
async function isRefused(page: Page, texts: Texts, message: string) {
  await press(page, texts.continue);
  await expect(page.getByText(message)).toBeVisible();
}

test.beforeEach(async ({ page, texts, signIn, sandbox }) => {
  // The fixed day decides expected values further down: the date 20-03-2026 in the sent parts, and
  // April 2026 as the month of the first instalment.
  await sandbox.setClock('2026-03-20T09:00:00');
  await signIn('99778899');
  await startService(page, texts, 'Payment Plan Request');
  await chooseAccount(page, texts, 'H0610044 (1000610044)');
  await goOn(page, texts, texts.premise_details);
});

inEachLanguage(() => {
  test('goes out, comes back, and its initial settlement is paid', async ({ page, texts, sandbox }) => {
    await goOn(page, texts, texts.pay_plan_details);
    // 396.98 is 30 per cent of the outstanding 1323.28 (396.984, rounded), which leaves 926.30 for
    // the instalments.
    await expect(value(page, texts.initial_settlement_amt)).toContainText('396.98');
    await choosePeriod(page, texts, 12);
    // Twelve instalments and the heading row. 926.30 over 12 months is about 77.19 a month, which
    // is below a hundred and so refused.
    await expect(page.getByRole('row')).toHaveCount(13);
    await isRefused(page, texts, texts.monthly_installment_amount_should_be_greater_than_hund);
    await choosePeriod(page, texts, 3);
    // 926.30 / 3 is 308.766..., so two instalments are rounded up to 308.77 and the last takes the
    // rest, 308.76, to make the sum exact. Given a list, toHaveText also checks the number of
    // rows; the /./ stands for the heading.
    const instalments = [/April 2026.*308\.77$/, /308\.77$/, /308\.76$/];
    await expect(page.getByRole('row')).toHaveText([/./, ...instalments]);
    await isRefused(page, texts, texts.err_msg_enter_remark);
    await field(page, texts.remarks).fill('A pipe had burst');
    // Leaving the step and coming back must keep both the period and the remark: the total is
    // still there, and the next tap sends without either being entered again.
    await press(page, texts.previous);
    await goOn(page, texts, texts.pay_plan_details);
    await expect(page.getByText(`${texts.total} 926.30`)).toBeVisible();
    await press(page, texts.continue);
    const requestNumber = await confirm(page, texts, texts.request_complete_msg);

    // The amount goes out without its trailing zero, as '926.3', although the screen shows 926.30.
    expect(await sandbox.received('GET_PAYMENT_PLAN_DETAILS')).toEqual([
      ['InstalmentAmount', '926.3'],
      ['NumberofMonth', '3'],
    ]);
    // toEqual tells numbers from strings, so the mix matters: OutstandingAmount and
    // InstallmentPeriod are numbers, InitialSettlementAmount is a string.
    expect(await received(sandbox, 'NC_SINGLE_SUBMISSION')).toEqual([
      ...serviceParts('CMPAYPLN', { by: expect.stringMatching(/^10\d\d$/), on: '20-03-2026' }),
      processData({
        CustomerName: 'Hamood Saleh Zahir Al Abri',
        NationalID: '77889900',
        GSMNumber: '99778899',
        EmailID: 'hamood@example.com',
        CustomerNameArabic: expect.stringContaining('العبري'),
        GovernorateID: 'Muscat',
        VillayathID: 'Bawshar',
        PlotNumber: '',
        PlotArea: '',
        MeterNumber: 'M20715544',
        Remarks: 'A pipe had burst',
        AlternateContactNumber: '',
        AccountNumber: '1000610044',
        AreaCode: '1104',
        OutstandingAmount: 1323.28,
        PremiseType: '571',
        InitialSettlementAmount: '396.98',
        InstallmentPeriod: 3,
      }),
      ['ProcessType', 'New'],
    ]);

    const task = await reopen(page, texts, sandbox, { requestNumber, internalStatusId: 330 });
    await expect(value(page, texts.national_id)).toContainText('77889900');
    await goOn(page, texts, texts.premise_details);
    // The schedule is asked for on entering the step, so the dropped answer brings a dialog there
    // and leaves the step without its rows.
    await sandbox.fault({ operation: 'GET_PAYMENT_PLAN_DETAILS', drop: true });
    await press(page, texts.continue);
    await closeDialog(page, texts);
    // There is no period to choose again, so this tap brings the schedule.
    await press(page, texts.make_payment);
    await expect(page.getByRole('row')).toHaveText([/./, ...instalments]);
    await expect(period(page, texts)).toBeHidden();
    // With the schedule in place, the same button now leads to the payment.
    await press(page, texts.make_payment);
    await isAt(page, 'MyNewPaymentScreen');
    expect((await currentScreen(page)).params).toMatchObject({
      CaseId: task.ProcessId,
      InitialSettlementAmount: '396.98',
      accountId: '1000610044',
    });
    await payFee(page, texts);

    await startService(page, texts, 'Payment Plan Request');
    await chooseAccount(page, texts, 'H0610044 (1000610044)');
    await goOn(page, texts, texts.premise_details);
    await goOn(page, texts, texts.pay_plan_details);
    // The paid settlement has lowered the debt: 1323.28 - 396.98 = 926.30. The left-to-right mark
    // before the amount is part of the text on the screen, and the locator wouldn't match without
    // it.
    await expect(page.getByText(`${texts.outstanding_amount} \u200e926.3`)).toBeVisible();
  });
});

test('no plan goes out without its percentage, its amount and the schedule of its period', async ({
  page,
  texts,
  sandbox,
}) => {
  // The third case carries the same 605 as the accepted send in permanentDisconnection.spec.ts, so
  // the failure has to be read from its data, and the balance of 0 must not be taken for a real
  // one.
  for (const fault of [
    { operation: 'GET_COMMON_DATA', drop: true },
    { operation: 'GET_ACCOUNT_OUTSTANDING_AMOUNT', statusCode: 604 },
    { operation: 'GET_ACCOUNT_OUTSTANDING_AMOUNT', statusCode: 605, data: { totalBalance: 0, status: -98 } },
  ] as const) {
    // Three failures cover the entry into the step and the two refused taps of the inner loop, so
    // the tap after them is the first to get an answer.
    await sandbox.fault({ ...fault, times: 3 });
    await press(page, texts.continue);
    // A missing percentage brings no dialog on entry, so the outstanding amount serves as the sign
    // that the step is there. The text may occur more than once, and Playwright's assertion fails
    // on several matches, hence last().
    if (fault.operation === 'GET_COMMON_DATA') await expect(page.getByText('1323.28').last()).toBeVisible();
    else await closeDialog(page, texts);
    await expect(value(page, texts.initial_settlement_amt)).toContainText('--');
    for (let taps = 0; taps < 2; taps++) {
      await isRefused(page, texts, texts.err_msg_some_error_occurred);
      await closeDialog(page, texts);
    }
    // The tap that brings the figures sends nothing.
    await press(page, texts.continue);
    await expect(value(page, texts.initial_settlement_amt)).toContainText('396.98');
    expect(await sandbox.journal('NC_SINGLE_SUBMISSION')).toEqual([]);
    // Back to the premise details, so that the next case enters the step anew and asks for its
    // figures again.
    await press(page, texts.previous);
  }

  // No period has been chosen, so this refusal is nothing to tell.
  await sandbox.fault({ operation: 'GET_PAYMENT_PLAN_DETAILS', statusCode: 606 });
  await goOn(page, texts, texts.pay_plan_details);
  await choosePeriod(page, texts, 6);
  await expect(page.getByRole('row')).toHaveCount(7);
  // A body that isn't JSON, and data that is a text where instalments belong, both count as
  // failures and bring a dialog.
  for (const reply of [{ body: '<html>' }, { data: 'Try later' }]) {
    await sandbox.fault({ operation: 'GET_PAYMENT_PLAN_DETAILS', ...reply });
    await choosePeriod(page, texts, 12);
    await closeDialog(page, texts);
  }
  // Filled in now, so that a missing remark can't be the cause of the refusals that follow.
  await field(page, texts.remarks).fill('A pipe had burst');
  // A plan without instalments has come, too.
  for (const data of [null, []]) {
    await sandbox.fault({ operation: 'GET_PAYMENT_PLAN_DETAILS', data });
    await choosePeriod(page, texts, 12);
    await isRefused(page, texts, texts.monthly_installment_amount_should_be_greater_than_hund);
  }
  await press(page, texts.previous);
  await sandbox.fault({ operation: 'GET_PAYMENT_PLAN_DETAILS', data: null });
  await goOn(page, texts, texts.pay_plan_details);
  await isRefused(page, texts, texts.monthly_installment_amount_should_be_greater_than_hund);
  await choosePeriod(page, texts, 6);
  await expect(page.getByRole('row')).toHaveCount(7);
  await press(page, texts.continue);
  await confirm(page, texts, texts.request_complete_msg);
  // The parts come as name and value pairs, and ProcessData is itself a list of such pairs, hence
  // the lookup by name and then the search for a pair.
  const sent = Object.fromEntries(await received(sandbox, 'NC_SINGLE_SUBMISSION'));
  expect(sent.ProcessData).toContainEqual(['InstallmentPeriod', 6]);
});

test('a period keeps its schedule after Previous, also where nothing is paid first', async ({
  page,
  texts,
  sandbox,
}) => {
  await goOn(page, texts, texts.pay_plan_details);
  await choosePeriod(page, texts, 6);
  // A percentage of zero, a missing one and an answer without any entry all mean a settlement of
  // 0.00, unlike a failed request, which shows '--'. The refusal for the missing remark shows that
  // the kept schedule was accepted.
  for (const data of [[{ InstalmentPercentage: 0 }], [{}], [], {}, null]) {
    await press(page, texts.previous);
    await sandbox.fault({ operation: 'GET_COMMON_DATA', data });
    await goOn(page, texts, texts.pay_plan_details);
    await expect(value(page, texts.initial_settlement_amt)).toContainText('0.00');
    await expect(page.getByRole('row')).toHaveCount(7);
    await isRefused(page, texts, texts.err_msg_enter_remark);
  }
});
