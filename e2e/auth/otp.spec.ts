import type { Page } from '@playwright/test';

import { closeDialog, field, isAt, press } from '../support/page';
import { expect, inBrowser, inEachLanguage, test, type Texts } from '../support/test';

const boxes = (page: Page, texts: Texts) =>
  [1, 2, 3, 4].map((digit) => field(page, `${texts.otp_verification} ${digit}`));
const typed = (page: Page, texts: Texts) => Promise.all(boxes(page, texts).map((box) => box.inputValue()));

async function open(page: Page, texts: Texts) {
  await page.goto('/');
  await page.getByText(texts.forgot_your_password).click();
  await field(page, texts.gsm_email_id).fill('99123456');
  await press(page, texts.submit);
  await expect(boxes(page, texts)[0]).toBeFocused();
}

inEachLanguage(() => {
  test('the digits go from box to box, from left to right', async ({ page, sandbox, texts }) => {
    await open(page, texts);
    await page.keyboard.type('12');
    await page.keyboard.press('Backspace');
    await press(page, texts.submit);
    await expect(page.getByRole('alert')).toContainText('+968 99****56');
    expect(await sandbox.journal('VALIDATE_OTP_ENCRYPTION')).toEqual([]);

    await boxes(page, texts)[1].click();
    await page.keyboard.type('934');
    await boxes(page, texts)[1].click();
    await page.keyboard.type('2');
    expect(await typed(page, texts)).toEqual(['1', '2', '3', '4']);
    if (!inBrowser) return;
    await boxes(page, texts)[1].click({ position: { x: 4, y: 20 } });
    await page.keyboard.type('9');
    for (let i = 0; i < 3; i++) await page.keyboard.press('Backspace');
    expect(await typed(page, texts)).toEqual(['', '', '', '4']);
    const places = await Promise.all(boxes(page, texts).map(async (box) => (await box.boundingBox())!.x));
    expect(places).toEqual([...places].sort((a, b) => a - b));
  });

  test('a wrong code empties the boxes, a right one that is too old does not pass', async ({
    page,
    sandbox,
    texts,
  }) => {
    await open(page, texts);
    const { code } = (await sandbox.messages())[0];
    const wrong = code === '0000' ? '0001' : '0000';
    for (const attempt of [wrong, code!]) {
      await boxes(page, texts)[0].click();
      await page.keyboard.type(attempt);
      await press(page, texts.submit);
      await expect(page.getByRole('dialog')).toBeVisible();
      await closeDialog(page, texts);
      expect(await typed(page, texts)).toEqual(['', '', '', '']);
      await sandbox.setClock(new Date(Date.now() + 6 * 60_000).toISOString());
    }
  });
});

test.describe('with a keyboard that does not close', () => {
  test.use({ hasTouch: false });

  test(
    'Enter submits the code, and a wrong one is typed anew',
    { tag: '@browser' },
    async ({ page, sandbox, texts }) => {
      await open(page, texts);
      const { code } = (await sandbox.messages())[0];
      await page.keyboard.type(code === '0000' ? '0001' : '0000');
      await page.keyboard.press('Enter');
      await closeDialog(page, texts);
      await expect(boxes(page, texts)[0]).toBeFocused();
      await page.keyboard.type(code!);
      await page.keyboard.press('Enter');
      await isAt(page, 'SetPasswordScreen');
    },
  );
});

test(
  'a message fills the boxes while the screen is open',
  { tag: '@android' },
  async ({ page, sandbox, texts, phone }) => {
    const receive = (code: string) => phone.receiveSms(`${code} is your code. It is valid for 5 minutes.\nFA+9qCX9VSu`);
    await open(page, texts);
    await phone.receiveSms('Your request is registered.\nFA+9qCX9VSu');
    expect(await typed(page, texts)).toEqual(['', '', '', '']);
    await receive('123456');
    expect(await typed(page, texts)).toEqual(['1', '2', '3', '4']);

    // The phone has stopped waiting by now, and the next message is faster than the answer.
    await page.waitForTimeout(5 * 60_000);
    const answer = await sandbox.holdReply('GENERATE_OTP_ENCRYPTION');
    await press(page, texts.resend_otp);
    await expect.poll(async () => (await sandbox.messages()).length).toBe(2);
    await receive('5678');
    await answer();
    await expect(page.getByText(`${texts.resend_otp} (00:`)).toBeVisible();
    expect(await typed(page, texts)).toEqual(['5', '6', '7', '8']);
    expect(await sandbox.journal('VALIDATE_OTP_ENCRYPTION')).toEqual([]);

    // A wrong code goes, the one that came while it was checked stays.
    await sandbox.fault({ operation: 'VALIDATE_OTP_ENCRYPTION', data: { Output: 1, Message: null } });
    const verdict = await sandbox.holdReply('VALIDATE_OTP_ENCRYPTION');
    await press(page, texts.submit);
    await expect.poll(() => sandbox.journal('VALIDATE_OTP_ENCRYPTION')).toHaveLength(1);
    await receive('9012');
    await verdict();
    await closeDialog(page, texts);
    expect(await typed(page, texts)).toEqual(['9', '0', '1', '2']);

    await phone.pressBackKey();
    await expect.poll(() => receive('3456')).toBe(false);
  },
);
