import type { Page } from '@playwright/test';

import { field, press } from './page';
import type { Sandbox } from './sandbox';
import { expect, type Texts } from './test';

/** Types the latest one-time password, whose screen is open, and submits it. */
export async function enterOtp(page: Page, sandbox: Sandbox, texts: Texts, sentBefore = 0) {
  const firstBox = field(page, `${texts.otp_verification} 1`);
  await expect(firstBox).toBeVisible();
  await expect.poll(async () => (await sandbox.messages()).length).toBeGreaterThan(sentBefore);
  // The answer to the sending empties the boxes.
  await expect(page.getByText(texts.please_wait)).toBeHidden();
  const { to, code } = (await sandbox.messages()).at(-1)!;
  await firstBox.fill(code!);
  await press(page, texts.submit);
  return { to, code: code! };
}
