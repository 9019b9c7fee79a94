import type { Page } from '@playwright/test';

import type { TaskItem } from '@/app/replies/tracking';
import type { Operation } from '@/app/tables/endpoints';

import { enterOtp } from './otp';
import { field, isAt, openTab, press } from './page';
import type { Sandbox } from './sandbox';
import { openScreen } from './screens';
import { expect, inBrowser, textsIn, type Texts } from './test';
import type { SendBack } from '../../sandbox/requests/officer';
import { seedMenu } from '../../sandbox/seed/menu';

/** Accounts of the individual, as the lists show them. */
export const ACCOUNT = 'H0451207 (1000451207)';
export const OTHER_ACCOUNT = 'H0451399 (1000451399)';
export const NO_METER = 'H0460777 (1000460777)';
/** Has no new number. */
export const LEGACY = 'H0099120';

/** The individual, as most forms name a customer. */
export const names = { CustomerName: 'Salim Hamed Nasser Al Habsi', CustomerNameArabic: 'سالم حمد ناصر الحبسي' };
export const contact = { GSMNumber: '99123456', EmailID: 'individual@example.com' };

/** From the dashboard through the menu to the first step of a service, which goes by its English name there. */
export async function startService(page: Page, texts: Texts, name: string) {
  const row = seedMenu().find(({ Name }) => Name === name)!;
  await openTab(page, texts.home);
  await press(page, texts.more);
  await press(page, texts === textsIn.ar ? row.Module_Name_Arabic : name);
  await page.getByRole('checkbox', { name: texts.i_accept_the_terms_of_service }).click();
  await press(page, texts.accept_and_proceed);
}

/** An officer sends a request back, and the customer opens it from my tasks. */
export async function reopen(page: Page, texts: Texts, sandbox: Sandbox, what: SendBack) {
  const task = await sandbox.sendBack(what);
  await openScreen(page, 'MyTaskScreen');
  await page.getByRole('button', { name: what.requestNumber }).last().click();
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

/** For the last steps in which the keyboard leaves no room for the disclaimer and the buttons. */
export async function writeRemarks(page: Page, texts: Texts, text: string) {
  const remarks = field(page, texts.remarks);
  const foot = [page.getByText(texts.disclaimer).last(), page.getByRole('button', { name: texts.previous }).last()];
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

/** Sends a new request, which a one-time password confirms. */
export async function submitNew(page: Page, texts: Texts, sandbox: Sandbox) {
  await press(page, texts.submit);
  await press(page, texts.yes);
  await enterOtp(page, sandbox, texts);
  return confirm(page, texts, texts.request_complete_msg);
}

/** The parts as they came, the request itself as a list that shows the order of its keys. */
export async function received(sandbox: Sandbox, operation: Operation) {
  const parts = await sandbox.received(operation);
  return parts.map(([name, value]) => [name, name === 'ProcessData' ? Object.entries(JSON.parse(value)) : value]);
}

/** A request as `received` shows it, in the order of these keys. */
export const processData = (values: object) => ['ProcessData', Object.entries(values)];

/** As `on`: whichever day it was. */
export const ANY_DAY = expect.stringMatching(/^\d\d-\d\d-\d{4}$/);

/** How most forms name the service, who asks for it and, in some, the day. */
export const serviceParts = (code: string, { by = '1001', on }: { by?: unknown; on?: unknown } = {}): unknown[][] => [
  ['ServiceType', code],
  ['SourceType', 'Mobile'],
  ['RequestedBy', by],
  ...(on ? [['RequestedTime', on]] : []),
  ['SecurityToken', 'SANDBOXT'],
  ['DidevID', 'DidevID'],
];

/** How most forms name the task that they answer. */
export const taskParts = (task: TaskItem): unknown[][] => [
  ['ProcessType', 'Edit'],
  ['ProcessID', task.ProcessId],
  ['TaskID', task.TaskID],
  ['ServiceRequestNo', task.ServiceReferenceNumber],
];
