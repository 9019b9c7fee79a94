/*
 * Plays a double tap whose first half brings up a new control, and checks that the second half
 * doesn't press it. Each entry of `scenes` leads the app to the point just before such a change
 * and returns what to tap, what appears and which screen must remain. The loop at the end crosses
 * these scenes with a finger and a mouse in a browser, and runs each of them once on a phone. In
 * the browser the page's clock is moved by hand between the halves, while the phone gets the same
 * gap through `tapTwice`.
 */
import type { Locator, Page } from '@playwright/test';

import type { RouteName } from '@/app/tables/routes';

import type { Locator as PhoneLocator } from '../phone/playwright/Locator';
import { button, checkbox, enterAsGuest, field, isAt, openTab, press, radio, selectBox } from '../support/page';
import { cardSheet, openAccount } from '../support/payment';
import { openScreen } from '../support/screens';
import { expect, test, textsIn } from '../support/test';

/**
 * One language is enough here, and it must be English, since scenes name some controls by English
 * words such as 'Very Good'.
 */
const texts = textsIn.en;
/**
 * In milliseconds. The browser test spends it as 150 before and 150 after it looks for the new
 * control.
 */
const BETWEEN_HALVES = 300;

/** What is tapped, a control that this brings, and the screen that both halves must end on. */
type Scene = { tapped: Locator; brought: Locator; screen: RouteName };

const scenes: Record<string, (page: Page, signIn: () => Promise<void>) => Promise<Scene>> = {
  // Back is on both screens, so one locator serves for the old button and for the one that takes
  // its place. A second press would leave the feedback screen too.
  async 'a screen'(page) {
    await enterAsGuest(page, texts);
    await openScreen(page, 'FeedbackScreen');
    await expect(selectBox(page, texts.feedback_type)).toBeVisible();
    await openScreen(page, 'ForgotPasswordScreen');
    await expect(page.getByText(texts.enter_your_email_gsm_we_will_send_otp)).toBeVisible();
    return { tapped: button(page, texts.back), brought: button(page, texts.back), screen: 'FeedbackScreen' };
  },

  // Each round goes one question on and answers it. The last answer is left without its Continue,
  // which is the tap under test: it brings Submit.
  async 'a step'(page, signIn) {
    await signIn();
    await openTab(page, texts.home);
    await press(page, texts.menu);
    await press(page, texts.appointments);
    await openTab(page, texts.al_tormel_wet_land);
    await openTab(page, texts.history);
    await press(page, texts.give_feedback);
    await radio(page, 'Very Good').click();
    for (const name of ['This app', 'The birds', 'Facilities (which?)']) {
      await press(page, texts.continue);
      await checkbox(page, name).click();
    }
    return {
      tapped: button(page, texts.continue),
      brought: button(page, texts.submit),
      screen: 'WetlandAppointmentFeedbackScreen',
    };
  },

  async 'a sheet'(page, signIn) {
    await signIn();
    await isAt(page, 'DashboardDrawerScreen');
    await openAccount(page, texts, 'H0451207');
    // The number is filled in once the account is there, so the tap doesn't come too early.
    await expect(field(page, texts.gsm_number)).toHaveValue('99123456');
    return {
      tapped: button(page, texts.make_payment),
      brought: cardSheet(page, texts).getByRole('button', { name: texts.pay_now }),
      screen: 'AccountBillInfoScreen',
    };
  },

  async 'a dialog'(page) {
    await enterAsGuest(page, texts);
    await openScreen(page, 'FeedbackScreen');
    return {
      tapped: selectBox(page, texts.feedback_type),
      brought: page.getByRole('dialog').getByRole('button', { name: 'Complaint' }),
      screen: 'FeedbackScreen',
    };
  },
};

/**
 * `strays` is how many pixels to the right of the first half the second one lands, more for a
 * finger than for a mouse.
 */
const pointers = {
  finger: { tap: (page: Page, x: number, y: number) => page.touchscreen.tap(x, y), strays: 10 },
  mouse: { tap: (page: Page, x: number, y: number) => page.mouse.click(x, y), strays: 2 },
};

/** The page's clock stands still but for the time between the halves, however slow the machine is. */
async function doubleTap(page: Page, { tapped, brought }: Scene, { tap, strays }: typeof pointers.mouse) {
  // A trial click waits until the control is visible, still and uncovered but doesn't press it, so
  // the box measured next is its final place.
  await tapped.click({ trial: true });
  const { x, y, width, height } = (await tapped.boundingBox())!;
  // Jumps 30 seconds ahead and stops there. Timers due by then have fired, and can't mix with what
  // the tap sets off.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 30_000));
  await tap(page, x + width / 2, y + height / 2);
  // The new control must show within 150 ms of the page's time, well before the second half.
  await page.clock.runFor(BETWEEN_HALVES / 2);
  await expect(brought).toBeVisible();
  await page.clock.runFor(BETWEEN_HALVES / 2);
  // The listener is added after the first half, so it records presses of the second alone. It
  // listens in the capture phase, where a handler further down can't hide an event from it. The
  // handle refers to the live array, which is read at the end.
  const pressed = await page.evaluateHandle(() => {
    const seen: unknown[] = [];
    document.body.addEventListener('mousedown', ({ target }) => seen.push((target as Node).textContent), true);
    return seen;
  });
  await tap(page, x + width / 2 + strays, y + height / 2);
  // Gives delayed effects a second of the page's time to appear before the clock runs freely
  // again.
  await page.clock.runFor(1000);
  await page.clock.resume();
  // Whatever the layout has put there.
  expect(await pressed.jsonValue()).toEqual([]);
}

/**
 * Changes the type alone. It is right just in the tests tagged for the phone, whose locators have
 * `tapTwice`.
 */
const onPhone = (locator: Locator) => locator as unknown as PhoneLocator;

for (const [name, reach] of Object.entries(scenes)) {
  for (const [by, pointer] of Object.entries(pointers)) {
    test(
      `a double tap by ${by} leaves ${name} that it brought alone`,
      { tag: '@browser' },
      async ({ page, signIn }) => {
        // Comes before the scene opens the app, so that the app's timers run on the clock that the
        // test controls.
        await page.clock.install();
        const scene = await reach(page, signIn);
        await doubleTap(page, scene, pointer);
        // Proves, without pressing it, that the new control is still there and can be pressed.
        await scene.brought.click({ trial: true });
        await isAt(page, scene.screen);
      },
    );
  }

  test(`a double tap leaves ${name} that it brought alone`, { tag: '@phone' }, async ({ page, signIn }) => {
    const { tapped, brought, screen } = await reach(page, signIn);
    await onPhone(tapped).tapTwice(onPhone(brought), BETWEEN_HALVES);
    // Real time here: a late effect of the second half gets a second to show.
    await page.waitForTimeout(1000);
    await expect(brought).toBeVisible();
    await isAt(page, screen);
  });
}

test('two quick taps on one control are two taps', async ({ page }) => {
  await page.goto('/');
  const box = checkbox(page, texts.remember_me);
  // The counterpart to the scenes: both clicks must count, ticking the box and clearing it. If one
  // were swallowed, the box would stay ticked.
  await box.dblclick();
  await expect(box).not.toBeChecked();
});
