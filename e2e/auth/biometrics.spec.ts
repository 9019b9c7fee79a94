import type { Page } from '@playwright/test';

import { enterOtp } from '../support/otp';
import { button, checkbox, closeDialog, field, isAt, openTab, press } from '../support/page';
import { enterCard, enterPasswords, openRegistration } from '../support/registration';
import { expect, test, type Texts } from '../support/test';

const sensors = [
  { sensor: 'finger', tag: '@phone', name: 'fingerprint', add: 'add_finger_print', TouchID: 'true', FaceID: 'false' },
  { sensor: 'face', tag: '@ios', name: 'face_id', add: 'add_face_id', TouchID: 'false', FaceID: 'true' },
] as const;

async function setSwitch(page: Page, texts: Texts, name: string, isOn: boolean) {
  await openTab(page, texts.settings);
  await page.getByRole('switch', { name }).click();
  await expect(page.getByRole('switch', { name })).toBeChecked({ checked: isOn });
}

for (const { sensor, tag, name, add, TouchID, FaceID } of sensors) {
  test.describe(`a ${sensor}`, { tag }, () => {
    test.beforeEach(({ phone }) => void (phone.sensor = sensor));

    test("signs in once it is switched on, if it is the owner's", async ({ page, phone, sandbox, signIn, texts }) => {
      await signIn();
      await setSwitch(page, texts, texts[name], true);
      expect(await sandbox.received('UPDATE_TOUCH_ID_FACE_ID')).toEqual(Object.entries({ TouchID, FaceID }));
      expect((await sandbox.journal('UPDATE_TOUCH_ID_FACE_ID'))[0].authorization).toMatch(/^Bearer ./);

      await page.reload();
      phone.isOwner = false;
      await press(page, texts[name]);
      await expect(page.getByRole('dialog')).toContainText(texts.err_msg_fingerprint_auth);
      await closeDialog(page, texts);
      expect(await sandbox.journal('LOGIN_TOUCH_ID_FACE_ID')).toEqual([]);

      phone.isOwner = true;
      await press(page, texts[name]);
      await isAt(page, 'DashboardDrawerScreen');
      expect(await sandbox.received('LOGIN_TOUCH_ID_FACE_ID')).toEqual(
        Object.entries({ loginName: '96899123456', FaceID, TouchID, language: 'en' }),
      );
      expect((await sandbox.journal('LOGIN_TOUCH_ID_FACE_ID'))[0].authorization).toBeUndefined();

      await setSwitch(page, texts, texts[name], false);
      await page.reload();
      await expect(field(page, texts.password)).toBeVisible();
      await expect(button(page, texts[name])).toBeHidden();
    });

    test('that is added at the registration signs the new customer in', async ({ page, sandbox, texts }) => {
      await openRegistration(page, texts);
      await enterCard(page, texts, '11223344');
      await enterOtp(page, sandbox, texts);
      await enterPasswords(page, texts, 'Secret77');
      await checkbox(page, texts[add]).check();
      await checkbox(page, texts.i_accept_terms_use).check();
      await press(page, texts.register);
      await press(page, texts.ok);
      await isAt(page, 'DashboardDrawerScreen');
      expect(Object.fromEntries(await sandbox.received('REGISTRATION_ENCRYPTION'))).toMatchObject({ TouchID, FaceID });

      await page.reload();
      await press(page, texts[name]);
      await isAt(page, 'DashboardDrawerScreen');
    });
  });
}

test("a finger doesn't sign in the next customer", { tag: '@phone' }, async ({ page, phone, signIn, texts }) => {
  phone.sensor = 'finger';
  await signIn();
  await setSwitch(page, texts, texts.fingerprint, true);
  await signIn('99300400');
  await isAt(page, 'SetPasswordScreen');
  await press(page, 'Back');
  await expect(field(page, texts.password)).toBeVisible();
  await expect(button(page, texts.fingerprint)).toBeHidden();
});
