import type { Page } from '@playwright/test';

import { holder, processData, received, serviceParts, taskParts } from '../support/forms';
import { beginAtDashboard, button, closeDialog, field, press, value } from '../support/page';
import { currentScreen, openScreen } from '../support/screens';
import { expect, inEachLanguage, test, type Texts } from '../support/test';
import {
  ACCOUNT,
  attach,
  chooseAccount,
  confirm,
  goOn,
  LEGACY,
  NO_METER,
  OTHER_ACCOUNT,
  startService,
  submitWithOtp,
} from '../support/wizard';

const REFUSED = 'H0460018 (1000460018)';

/** Everything of a new request but its sending. */
async function fillIn(page: Page, texts: Texts, account = ACCOUNT) {
  await chooseAccount(page, texts, account);
  await expect(field(page, texts.select_account_number)).toHaveValue(account);
  await field(page, texts.alternate_contact_number).fill('91234567');
  await goOn(page, texts, texts.premise_details);
  await field(page, texts.no_of_connections).fill('3');
  await field(page, texts.case_id).fill('C-77');
  await field(page, texts.remarks).fill('Three flats more');
  await goOn(page, texts, texts.attachments);
  await attach(page, texts, texts.municipality_approval, 'approval.jpg');
  await attach(page, texts, texts.koorki, 'old plan.jpg');
  await attach(page, texts, texts.mulkiya, 'deed 1.jpg');
  await attach(page, texts, texts.mulkiya, 'deed 2.jpg');
  await attach(page, texts, texts.cr_number_civil_id, 'card.jpg');
  await attach(page, texts, texts.previous_bill, 'bill.jpg');
}

const common = serviceParts('KUNCADD');
const account = {
  AccountNumber: '1000451207',
  LegacyID: 'H0451207',
  ...holder,
  SecondContact: '96891234567',
};
const premise = {
  Governorate: 'Muscat',
  Villayath: 'Bawshar',
  NoOfConnection: '3',
  NearestElectricityConnection: '',
  PersonId: '700100',
  PremiseId: '810001',
  CustomerClass: '283',
  PremiseType: '571',
  PlotNumber: '',
  CRNumber: '',
  CaseID: 'C-77',
  PlotArea: '',
  NationalID: '12345678',
};
const plan = { ServiceType: 490, KrookyNumber: '1-14-022-01-214' };

beginAtDashboard();

inEachLanguage((language) => {
  test('goes out, comes back, and goes out again with one document kept, one replaced and one removed', async ({
    page,
    texts,
    sandbox,
  }) => {
    await startService(page, texts, 'Additional Connection');
    await fillIn(page, texts);
    const requestNumber = await submitWithOtp(page, texts, sandbox);

    const checks = ['CHECK_SERVICE_STATUS', 'GetPrepaidPostpaidOutstanding', 'GET_CUSTOMER_INFO_SERVICE'] as const;
    expect(await Promise.all(checks.map(sandbox.received, sandbox))).toEqual([
      [
        ['ServiceCode', 'KUNCADD'],
        ['AccountNumber', '1000451207'],
        ['LangCode', language.toUpperCase()],
      ],
      [['accountNum', '1000451207']],
      [
        ['accountNumber', '1000451207'],
        ['islegacy', '0'],
      ],
    ]);
    expect(await received(sandbox, 'NC_SINGLE_SUBMISSION')).toEqual([
      processData({
        ...account,
        Remarks: 'Three flats more',
        ...premise,
        ...plan,
      }),
      ['ProcessType', 'New'],
      ...common,
      ['MunicipalityApproval', 'FileName_1'],
      ['Krooky', 'FileName_2'],
      ['Mulkiya1', 'FileName_1'],
      ['Mulkiya2', 'FileName_2'],
      ['ResidentID', 'FileName_4'],
      ['PreviousBill', 'FileName_5'],
    ]);

    const task = await sandbox.sendBack({ requestNumber, comments: 'The Krooki is too old.' });
    await openScreen(page, 'MyTaskScreen');
    await press(page, `${texts.edit} ${requestNumber}`);
    await expect(field(page, texts.alternate_contact_number)).toHaveValue('91234567');
    await press(page, texts.officeer_comments);
    await expect(page.getByText('The Krooki is too old.')).toBeVisible();
    await goOn(page, texts, texts.premise_details);
    await expect(field(page, texts.case_id)).toHaveValue('C-77');
    await field(page, texts.no_of_connections).fill('2');
    await goOn(page, texts, texts.attachments);
    await press(page, `${texts.delete} PreviousBill_1.jpeg`);
    await press(page, `${texts.delete} Krooky_1.jpeg`);
    await attach(page, texts, texts.koorki, 'new plan.jpg');
    await press(page, texts.update);
    expect(await confirm(page, texts, texts.request_re_submited_complete_msg)).toBe(requestNumber);

    expect(await received(sandbox, 'UPDATE_PANEL_DATA')).toEqual([
      ...taskParts(task),
      ['DeleteFiles', expect.stringMatching(/^[\da-f-]{36},[\da-f-]{36}$/)],
      processData({
        ...account,
        ...premise,
        NoOfConnection: '2',
        Initiatorcomments: '',
        remarks: 'Three flats more',
        ...plan,
      }),
      ...common,
      ['MunicipalityApproval', 'null'],
      ['Krooky', 'FileName_2'],
      ['Mulkiya1', 'null'],
      ['Mulkiya2', 'null'],
      ['ResidentID', 'null'],
    ]);
  });
});

test('a fee of child accounts can be read through before it is paid, and blocks the account', async ({
  page,
  texts,
  sandbox,
}) => {
  await openScreen(page, 'NewAdditionalWaterConnectionScreen');
  await fillIn(page, texts);
  const requestNumber = await submitWithOtp(page, texts, sandbox);
  const task = await sandbox.sendBack({ requestNumber, internalStatusId: 2440, data: { Remarks: '' } });
  const payment = { name: 'MyNewPaymentScreen', params: { CaseId: task.ProcessId, itemFromMyTask: task } };

  await openScreen(page, 'NewAdditionalWaterConnectionScreen', { task });
  await expect(page.getByText(requestNumber)).toBeVisible();
  await press(page, texts.pay_now);
  await expect.poll(() => currentScreen(page)).toMatchObject(payment);
  await press(page, 'Back');

  await goOn(page, texts, texts.premise_details);
  await expect(value(page, texts.no_of_connections)).toContainText('3');
  await goOn(page, texts, texts.attachments);
  await expect(button(page, 'Krooky_1.jpeg')).toBeVisible();
  await expect(page.getByRole('button', { name: new RegExp(`^(${texts.delete}|${texts.upload}) `) })).toHaveCount(0);
  await press(page, texts.pay_now);
  await expect.poll(() => currentScreen(page)).toMatchObject(payment);

  await openScreen(page, 'NewAdditionalWaterConnectionScreen', {});
  await chooseAccount(page, texts, ACCOUNT);
  await expect(page.getByRole('dialog')).toContainText(
    'You have an outstanding payment for a previous water connection',
  );
});

test('a case that waits for its payment is loaded before it is paid', async ({ page, texts, sandbox }) => {
  await openScreen(page, 'NewAdditionalWaterConnectionScreen');
  await fillIn(page, texts, LEGACY);
  const requestNumber = await submitWithOtp(page, texts, sandbox);
  const task = await sandbox.sendBack({ requestNumber, internalStatusId: 330, data: { CustomerNameArabic: 'Salim' } });

  await sandbox.fault({ operation: 'GET_PANNEL_DATE', drop: true });
  await openScreen(page, 'NewAdditionalWaterConnectionScreen', { task });
  await expect(page.getByRole('dialog')).toContainText(texts.err_msg_some_error_occurred);
  await closeDialog(page, texts);
  await press(page, texts.pay_now);
  await expect(field(page, texts.select_account_number)).toHaveValue(LEGACY);
  await expect(page.getByText(texts.err_msg_enter_name_arabic)).toBeVisible();
  await field(page, texts.customer_name_arabic).fill('سالم');
  await press(page, texts.pay_now);
  await expect
    .poll(() => currentScreen(page))
    .toMatchObject({
      name: 'MyNewPaymentScreen',
      params: { CaseId: task.ProcessId, itemFromMyTask: task },
    });
});

test(
  'quick taps on several accounts never mix two customers',
  { tag: '@browser' },
  async ({ page, texts, sandbox }) => {
    await openScreen(page, 'NewAdditionalWaterConnectionScreen');
    await field(page, texts.select_account_number).click();
    await sandbox.fault({ operation: 'CHECK_SERVICE_STATUS', delayMs: 1500 });
    await page.evaluate(
      (labels) => {
        const rows = labels.map((label) =>
          [...document.querySelectorAll('button')].find((row) => row.innerText === label)!,
        );
        for (const row of rows) row.click();
      },
      [ACCOUNT, LEGACY],
    );
    await expect(field(page, texts.select_account_number)).toHaveValue(LEGACY);
    await expect(value(page, texts.legacy_account_number)).toContainText('H0099120');
    await page.waitForTimeout(2000);
    await expect(field(page, texts.select_account_number)).toHaveValue(LEGACY);
    expect(await sandbox.journal('GET_CUSTOMER_INFO_SERVICE')).toHaveLength(1);
    expect(await sandbox.received('GET_CUSTOMER_INFO_SERVICE')).toEqual([
      ['accountNumber', 'H0099120'],
      ['islegacy', '1'],
    ]);
  },
);

test('an account is taken only when all its checks pass', async ({ page, texts, sandbox }) => {
  await openScreen(page, 'NewAdditionalWaterConnectionScreen');
  await press(page, texts.continue);
  await expect(page.getByText(texts.err_enter_account_id)).toBeVisible();

  for (const [account, message, left] of [
    [REFUSED, 'A request for this account is already being processed.', ACCOUNT],
    [NO_METER, texts.err_msg_account_data_null, ''],
    [OTHER_ACCOUNT, texts.err_msg_some_error_occurred, ''],
  ]) {
    await chooseAccount(page, texts, ACCOUNT);
    await expect(value(page, texts.legacy_account_number)).toContainText('H0451207');
    if (account === OTHER_ACCOUNT) await sandbox.fault({ operation: 'GET_CUSTOMER_INFO_SERVICE', drop: true });
    await chooseAccount(page, texts, account);
    await expect(page.getByRole('dialog')).toContainText(message);
    await closeDialog(page, texts);
    await expect(value(page, texts.legacy_account_number)).toHaveText(
      new RegExp(left ? 'H0451207' : `^${texts.legacy_account_number}$`),
    );
  }

  // Only an amount above nothing refuses it. After a refusal the list is open again by itself.
  await sandbox.fault({ operation: 'GetPrepaidPostpaidOutstanding', statusCode: 605, data: null });
  await press(page, ACCOUNT);
  await expect(value(page, texts.legacy_account_number)).toContainText('H0451207');
});

test('without its lists, which say whether a one-time password is due, a request goes out with one', async ({
  page,
  texts,
  sandbox,
}) => {
  await sandbox.fault({ operation: 'NC_DROPDOWN', drop: true, times: 2 });
  await openScreen(page, 'NewAdditionalWaterConnectionScreen');
  await fillIn(page, texts);
  await submitWithOtp(page, texts, sandbox);
  expect(await sandbox.journal('NC_DROPDOWN')).toHaveLength(2);
});
