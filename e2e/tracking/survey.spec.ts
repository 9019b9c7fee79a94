/*
 * Answers a customer survey that is opened from its task, and follows it until it is accepted. The
 * sandbox supplies the task, whose identifiers must come back in the calls that load and submit
 * the survey. One refused submission lies in between, so the answers have to outlast it.
 */
import { serviceParts } from '../support/forms';
import { button, checkbox, closeDialog, field, isAt, press } from '../support/page';
import { expect, test } from '../support/test';
import { reopen } from '../support/wizard';

const OVERALL = 'Are you satisfied with the overall services?';
const requestNumber = 'SR-100101';

test('a survey is answered from its task, which closes', async ({ page, sandbox, signIn, texts }) => {
  await signIn('99445566');
  await isAt(page, 'DashboardDrawerScreen');
  await press(page, texts.close);
  const task = await reopen(page, texts, sandbox, { requestNumber, internalStatusId: '151' });
  await isAt(page, 'SurveyFormMainScreen');
  await expect(page.getByText('Fatma Saud Hilal Al Hinai').last()).toBeVisible();
  // Polled, because the screen can be up before its request has reached the sandbox.
  await expect
    .poll(() => sandbox.received('GET_PANNEL_DATE'))
    .toEqual([
      ['ServiceCode', 'SURVEY'],
      ['ProcessID', task.ProcessId],
    ]);

  await expect(button(page, texts.accept_and_proceed)).toBeDisabled();
  await checkbox(page, 'Confirm the survey completion').click();
  await press(page, texts.accept_and_proceed);
  // Ticking the confirmation enables the button, yet the unanswered question still stops the
  // submission and is named in the alert.
  await expect(page.getByRole('alert')).toContainText(OVERALL);

  await page.getByRole('radiogroup', { name: OVERALL }).getByRole('radio', { name: texts.no }).click();
  await field(page, 'Suggetion to improve survey').fill('Come earlier');
  await sandbox.fault({ operation: 'SUBMIT_CUSTOMER_SERVEY', statusCode: 606, data: 'Try later.' });
  await press(page, texts.accept_and_proceed);
  await expect(page.getByText('Try later.')).toBeVisible();
  await closeDialog(page, texts);
  // The double click must send the survey once. With the refused attempt before it that makes two
  // entries in the journal; a third would mean that the second click got through.
  await button(page, texts.accept_and_proceed).dblclick();
  await expect(page.getByRole('dialog').getByText(requestNumber)).toBeVisible();

  expect(await sandbox.journal('SUBMIT_CUSTOMER_SERVEY')).toHaveLength(2);
  // ProcessData is compared as text, so the order of its keys counts. The answer 'no' arrives as 0
  // and the ticked confirmation as 1.
  expect(await sandbox.received('SUBMIT_CUSTOMER_SERVEY')).toEqual([
    ...serviceParts(task.Service, { by: '1009' }),
    ['ProcessID', task.ProcessId],
    ['ServiceRequestNo', requestNumber],
    ['BaseRefNo', task.BaseReference],
    [
      'ProcessData',
      '{"AreYouSatisfiedWithOurOverallService":0,"AreYouSatisfiedWithOurContractorsCustomerType":"3",' +
        '"ConfirmTheServiceCompletion":1,"SuggestionsForImproveOurService":"Come earlier"}',
    ],
  ]);
  await press(page, texts.ok);
  await isAt(page, 'DashboardDrawerScreen');
});
