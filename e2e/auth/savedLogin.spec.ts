/*
 * Checks what the password forms offer to a browser that saves logins, and how a label reacts when
 * the browser fills a field in. A table pairs the ways to a password field with the login id
 * expected there; one test per entry opens the screen and reads the controls of its form inside
 * the page. The label test forces the autofill state through the DevTools protocol, which
 * Playwright offers for Chromium only.
 */
import type { Page } from '@playwright/test';

import { enterOtp } from '../support/otp';
import { field, radio } from '../support/page';
import { enterCard, openRegistration } from '../support/registration';
import type { Sandbox } from '../support/sandbox';
import { openScreen } from '../support/screens';
import { expect, inEachLanguage, test, type Texts } from '../support/test';

type Way = (page: Page, texts: Texts, sandbox: Sandbox) => Promise<void>;

/**
 * Binds the screen's parameters and returns a Way, so nothing is opened until the test calls it
 * with its page.
 */
const setPassword =
  (emailOrPhone: string, isChangePassword: boolean): Way =>
  async (page) => {
    await page.goto('/');
    await openScreen(page, 'SetPasswordScreen', { emailOrPhone, isChangePassword });
  };

/**
 * The login id is not always the value handed in: 96899123456 stays whole after a change, but
 * loses its 968 after a reset. An e-mail address stays as it is.
 */
const places: Record<string, [open: Way, loginId: string]> = {
  'after a change': [setPassword('96899123456', true), '96899123456'],
  'after a reset by number': [setPassword('96899123456', false), '99123456'],
  'after a reset by e-mail': [setPassword('007@example.com', false), '007@example.com'],
  'of a new person': [
    async (page, texts, sandbox) => {
      await openRegistration(page, texts);
      await enterCard(page, texts, '11223344');
      await enterOtp(page, sandbox, texts);
    },
    '99887766',
  ],
  'of a new company': [
    async (page, texts) => {
      await openRegistration(page, texts);
      await radio(page, texts.corporate).click();
      await field(page, texts.email_id).fill('wave@example.com');
    },
    'wave@example.com',
  ],
};

for (const [name, [open, loginId]] of Object.entries(places)) {
  test(`a browser learns whose password it saves ${name}`, { tag: '@browser' }, async ({ page, sandbox, texts }) => {
    await open(page, texts, sandbox);
    // A form's elements include its buttons, in document order, so adding any control to the form
    // changes this list.
    const told = await field(page, texts.password).evaluate((input: HTMLInputElement) =>
      [...input.form!.elements].map((element) => {
        const { autocomplete, type, value } = element as HTMLInputElement;
        return [autocomplete, type, value, element.checkVisibility()];
      }),
    );
    const newPassword = ['new-password', 'password', '', true];
    // The wording of the table's keys matters: only 'after a change' contains 'change' and so
    // expects a field for the current password.
    const current = name.includes('change') ? [['current-password', 'password', '', true]] : [];
    // The login id sits in a text field that is not rendered but still belongs to the form. The
    // new password comes twice, for the entry and its confirmation.
    expect(told).toEqual([['username', 'text', loginId, false], ...current, newPassword, newPassword]);
  });
}

inEachLanguage(() => {
  test(
    'a label stands above what the browser has filled in, and comes down when that has gone',
    { tag: '@browser' },
    async ({ page, texts }) => {
      await page.goto('/');
      const label = page.getByText(texts.password, { exact: true });
      // Measured from the top of the viewport, so a smaller value means that the label stands
      // higher.
      const heightOf = async () => (await label.boundingBox())!.y;
      const atRest = await heightOf();

      const tools = await page.context().newCDPSession(page);
      // The order counts: the CSS domain needs the DOM domain enabled, and the query below needs
      // the root node that getDocument returns.
      await tools.send('DOM.enable');
      await tools.send('CSS.enable');
      const { root } = await tools.send('DOM.getDocument');
      const { nodeId } = await tools.send('DOM.querySelector', { nodeId: root.nodeId, selector: '[type=password]' });
      const fillIn = (...forcedPseudoClasses: string[]) =>
        tools.send('CSS.forcePseudoState', { nodeId, forcedPseudoClasses });

      await fillIn('autofill');
      await expect.poll(heightOf).toBeLessThan(atRest - 15);
      // Called without arguments it sends an empty list, which lifts the forced state.
      await fillIn();
      await expect.poll(heightOf).toBe(atRest);
    },
  );
});
