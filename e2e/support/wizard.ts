import type { Page } from '@playwright/test';

import { enterOtp } from './otp';
import { button, checkbox, field, isAt, openTab, press } from './page';
import type { Sandbox } from './sandbox';
import { openScreen } from './screens';
import { expect, inBrowser, nameIn, type Texts } from './test';
import type { SendBack } from '../../sandbox/requests/officer';
import { seedMenu } from '../../sandbox/seed/menu';

/** Accounts of the individual, as the lists show them. */
export const ACCOUNT = 'H0451207 (1000451207)';
export const OTHER_ACCOUNT = 'H0451399 (1000451399)';
export const NO_METER = 'H0460777 (1000460777)';
/** Has no new number. */
export const LEGACY = 'H0099120';

/** From the dashboard through the menu to the first step of a service, which goes by its English name there. */
export async function startService(page: Page, texts: Texts, name: string) {
  const row = seedMenu().find(({ Name }) => Name === name)!;
  await openTab(page, texts.home);
  await press(page, texts.more);
  await press(page, nameIn(texts, name, row.Module_Name_Arabic));
  await checkbox(page, texts.i_accept_the_terms_of_service).click();
  await press(page, texts.accept_and_proceed);
}

/** An officer sends a request back, and the customer opens it from my tasks. */
export async function reopen(page: Page, texts: Texts, sandbox: Sandbox, what: SendBack) {
  const task = await sandbox.sendBack(what);
  await openScreen(page, 'MyTaskScreen');
  await press(page, new RegExp(what.requestNumber));
  return task;
}

/** On to the step of that title. */
export async function goOn(page: Page, texts: Texts, title: string) {
  await press(page, texts.continue);
  await expect(page.getByRole('heading', { name: title })).toBeVisible();
}

/** Picks one of the customer's accounts. The click waits until no dialog lies over the field. */
export async function chooseAccount(page: Page, texts: Texts, label: string) {
  await field(page, texts.select_account_number).click();
  await press(page, label);
}

/** Puts a file into a slot: a PDF document or, by any other name, a picture. */
export async function attach(page: Page, texts: Texts, slot: string, name: string, buffer: Buffer = Buffer.from(name)) {
  const choosing = page.waitForEvent('filechooser');
  await press(page, `${texts.upload} ${slot}`);
  await press(page, texts.document);
  const mimeType = name.endsWith('.pdf') ? 'application/pdf' : 'image/jpeg';
  await (await choosing).setFiles({ name, mimeType, buffer });
  await expect(page.getByText(name)).toBeVisible();
}

/** Adds a picture from the gallery to the strip of a report. */
export async function addPhoto(page: Page, texts: Texts, name: string) {
  const choosing = page.waitForEvent('filechooser');
  await press(page, texts.upload);
  await press(page, texts.gallery);
  await (await choosing).setFiles({ name, mimeType: 'image/jpeg', buffer: Buffer.from(name) });
  await expect(button(page, `${texts.delete} ${name}`)).toBeVisible();
}

/** For the last steps in which the keyboard leaves no room for the disclaimer and the buttons. */
export async function writeRemarks(page: Page, texts: Texts, text: string) {
  const remarks = field(page, texts.remarks);
  const foot = [page.getByText(texts.disclaimer).last(), button(page, texts.previous)];
  await remarks.fill(text);
  for (const part of foot) await expect(part).toBeVisible({ visible: inBrowser });
  await remarks.blur();
  for (const part of foot) await expect(part).toBeVisible();
}

/** Ends the wizard and hands back the number of the request. */
export async function confirm(page: Page, texts: Texts, message: string) {
  const dialog = page.getByRole('dialog');
  await expect(dialog).toContainText(message);
  const number = /SR-\d+/.exec(await dialog.innerText())![0];
  await press(page, texts.ok);
  await isAt(page, 'DashboardDrawerScreen');
  return number;
}

/** Submit, Yes to its question, and the success dialog. */
export async function submitWithYes(page: Page, texts: Texts, message: string) {
  await press(page, texts.submit);
  await press(page, texts.yes);
  return confirm(page, texts, message);
}

/** The same for a new request that a one-time password confirms. */
export async function submitWithOtp(page: Page, texts: Texts, sandbox: Sandbox) {
  await press(page, texts.submit);
  await press(page, texts.yes);
  await enterOtp(page, sandbox, texts);
  return confirm(page, texts, texts.request_complete_msg);
}
