import { test as base } from '@playwright/test';

import ar from '@/app/tables/texts.ar.json';
import en from '@/app/tables/texts.en.json';

import { Sandbox } from './sandbox';
import { PASSWORD } from '../../sandbox/seed/users';
import type { Phone } from '../phone/phone';

export { expect } from '@playwright/test';

export type Language = 'en' | 'ar';
export type Texts = Record<keyof typeof en, string>;
export const textsIn: Record<Language, Texts> = { en, ar: { ...en, ...ar } };

/** What the server names in both languages, in that of the texts. */
export const nameIn = (texts: Texts, english: string, arabic: string) => (texts === textsIn.ar ? arabic : english);

/** Signs in as a company's customer. */
export const COMPANY = 'company@example.com';

/** False on the code of Android and iOS, which has no layout, mouse or document. For the odd line that needs them. */
export const inBrowser = !process.env.PHONE_SANDBOX;

/** Playwright runs scripts of its own in every frame, also where the app forbids them. */
const FORBIDDEN_TO_TESTS = /^Blocked script execution/;

/** What a call that comes to nothing leaves in the log. */
export const FAILED_CALL = /RequestFailure|Failed to (load resource|fetch)|Network request failed/;

type Fixtures = {
  /** The stored language; null is a first start, which asks for it. */
  language: Language | null;
  texts: Texts;
  sandbox: Sandbox;
  /** Missing in a browser: for tests that are tagged `@phone`, `@android` or `@ios`. */
  phone: Phone;
  /**
   * An error that the app logs fails the test, also when the app has caught it. Not so a failed call once the sandbox
   * was given a fault. What a test provokes in another way it names here.
   */
  provokes: (...errors: RegExp[]) => void;
  /** Opens the app and signs a customer in: the individual, when none is named. */
  signIn: (loginId?: string, password?: string) => Promise<void>;
};

/** Every test has a sandbox of its own, fresh from its seed, and a phone-sized page. */
export const test = base.extend<Fixtures>({
  language: ['en', { option: true }],
  texts: ({ language }, provide) => provide(textsIn[language ?? 'en']),

  extraHTTPHeaders: ({ extraHTTPHeaders }, provide, { parallelIndex }) =>
    provide({ ...extraHTTPHeaders, 'x-sandbox-world': `test-${parallelIndex}` }),

  page: async ({ page, language }, provide) => {
    await page.addInitScript((code) => {
      // A frame apart from the app has no storage.
      if (window.origin === 'null') return;
      if (code && !localStorage.getItem('AppLanguage')) localStorage.setItem('AppLanguage', code);
      // The dashboard's one-time hint would lie over whatever a test opens after the sign-in.
      localStorage.setItem('IS_ALERT_UPDATE_PROMPT_SHOWN', '1');
    }, language);
    await provide(page);
  },

  sandbox: [
    async ({ request, page }, provide) => {
      const sandbox = new Sandbox(request, page);
      await sandbox.reset();
      await provide(sandbox);
    },
    { auto: true },
  ],

  provokes: [
    async ({ context, sandbox }, provide) => {
      const errors: string[] = [];
      const expected = [FORBIDDEN_TO_TESTS];
      context.on('console', (line) => line.type() === 'error' && errors.push(line.text()));
      if (inBrowser) context.on('weberror', (error) => errors.push(`Uncaught ${error.error()}`));
      await provide((...which) => expected.push(...which));
      if (sandbox.isSpoiled) expected.push(FAILED_CALL);
      const unprovoked = errors.find((error) => !expected.some((one) => one.test(error)));
      if (!unprovoked) return;
      const [what, ...places] = unprovoked.split('\n');
      const message = `Nothing in this test provokes this error: ${what}`;
      throw Object.assign(new Error(message), { stack: [`Error: ${message}`, ...places].join('\n') });
    },
    { auto: true },
  ],

  phone: ({ context }, provide) => provide(Reflect.get(context, 'phone')),

  signIn: ({ page, texts }, provide) =>
    provide(async (loginId = '99123456', password = PASSWORD) => {
      await page.goto('/');
      await page.getByRole('textbox', { name: texts.gsm_email_id }).fill(loginId);
      await page.getByRole('textbox', { name: texts.password }).fill(password);
      await page.getByRole('button', { name: texts.login, exact: true }).click();
    }),
});

/** Runs the same tests in English and in Arabic. They find things by the `texts` of their language. */
export function inEachLanguage(define: (language: Language) => void) {
  for (const language of ['en', 'ar'] as const) {
    test.describe(language, () => {
      test.use({ language });
      define(language);
    });
  }
}
