// What only a phone has around files: permissions, other apps that show them, and a cache.
import type { FileChooser, Page } from '@playwright/test';

import type { ChildAttachment } from '@/app/device/attachments';

import { simplePdf } from '../../sandbox/pdf';
import { act, openMyAccounts } from '../support/groups';
import { beginAtDashboard, button, checkbox, closeDialog, field, isAt, openTab, press, select } from '../support/page';
import { AL_KHUWAIR, deviceAt } from '../support/places';
import { openScreen } from '../support/screens';
import { expect, inEachLanguage, test, type Texts } from '../support/test';
import { addPhoto, attach, confirm, goOn, startService } from '../support/wizard';

const ACCOUNT = '1000451207';
const PDF = simplePdf('A document');
const STORAGE = ['READ_EXTERNAL_STORAGE', 'WRITE_EXTERNAL_STORAGE'];

test.use(deviceAt(AL_KHUWAIR));
beginAtDashboard();

const dialog = (page: Page) => page.getByRole('dialog');

async function goToDocuments(page: Page, texts: Texts) {
  await startService(page, texts, 'NOC Request');
  await select(page, texts.request_type, 'Excavation');
  await field(page, texts.contact_person_name).fill('Ali');
  await field(page, texts.project_name).fill('Fibre');
  await field(page, texts.reference_letter).fill('L-7');
  await select(page, texts.select_noc_type, 'Cable Laying');
  await checkbox(page, 'Drawings').click();
  await goOn(page, texts, texts.location_details);
  await select(page, texts.governorate, 'Muscat');
  await select(page, texts.wilayath, 'Seeb');
  await field(page, texts.location).fill('Km 4');
  await goOn(page, texts, texts.attachments);
}

/** In lines, as in an e-mail. */
const openBill = (page: Page) =>
  openScreen(page, 'PdfDownloadViewScreen', {
    base64String: PDF.toString('base64').replace(/.{76}/g, '$&\r\n'),
    newAccountNo: ACCOUNT,
    monthYear: 'March 2026',
  });

const savings = [
  {
    what: 'statement',
    name: /^1000451207\(H0451207\)\.pdf$/,
    button: 'download_statement',
    lastToAsk: 28,
    async open(page: Page, texts: Texts) {
      await openMyAccounts(page, texts);
      await act(page, texts, ACCOUNT, 'statement_s');
    },
  },
  {
    what: 'report of consumption',
    name: /^screenshot_\d+\.png$/,
    button: 'download_report',
    lastToAsk: 29,
    open: (page: Page, texts: Texts) => press(page, texts.understand_usage.trim()),
  },
] as const;

test(
  'who refuses the camera for good is told, and sends a document',
  { tag: '@phone' },
  async ({ page, texts, phone }) => {
    const tryCamera = async () => {
      await press(page, `${texts.upload} ${texts.attachment}`);
      await press(page, texts.camera);
    };
    await goToDocuments(page, texts);
    await attach(page, texts, texts.attachment, 'route.pdf', PDF);
    expect(phone.asked).toEqual([]);

    // iOS asks only once, so any refusal is for good there.
    phone.permissions.CAMERA = 'denied';
    if (phone.os === 'android') {
      await tryCamera();
      await page.waitForTimeout(1000);
      await expect(dialog(page)).toBeHidden();
      phone.permissions.CAMERA = 'never_ask_again';
    }
    await tryCamera();
    await expect(dialog(page)).toContainText(texts.err_msg_camera_gallery_android);
    await closeDialog(page, texts);
    expect(phone.asked).toEqual(phone.os === 'android' ? ['CAMERA', 'CAMERA'] : ['CAMERA']);
    expect(phone.links).toEqual(['app-settings:']);

    await press(page, texts.submit);
    await confirm(page, texts, texts.request_complete_msg);
  },
);

test('a report takes photos from the gallery without the camera', { tag: '@phone' }, async ({ page, texts, phone }) => {
  phone.permissions.CAMERA = 'never_ask_again';
  await openScreen(page, 'ReportWaterLeakageScreen');
  await press(page, texts.upload);
  await press(page, texts.camera);
  await expect(dialog(page)).toContainText(
    phone.os === 'android' ? texts.err_msg_camera_gallery_android : texts.err_msg_camera_permission_ios,
  );
  await press(page, texts.cancel);
  await addPhoto(page, texts, 'leak.jpg');
});

inEachLanguage(() => {
  test('a bill opens once a viewer is installed', { tag: '@android' }, async ({ page, texts, phone }) => {
    await openScreen(page, 'FAQScreen');
    phone.hasViewer = false;
    await openBill(page);
    await expect(dialog(page)).toContainText(texts.err_msg_no_viewer);
    await closeDialog(page, texts);
    await isAt(page, 'FAQScreen');

    phone.hasViewer = true;
    await openBill(page);
    await isAt(page, 'DashboardDrawerScreen');
    expect(phone.opened).toEqual([expect.stringContaining(`/${ACCOUNT}-March 2026.pdf`)]);

    for (const screen of ['FAQScreen', 'DashboardDrawerScreen'] as const) {
      await phone.pressBackKey();
      await isAt(page, screen);
    }
    await openTab(page, texts.home);
    await press(page, texts.menu);
    await expect(button(page, new RegExp(texts.change_language))).toBeVisible();
  });
});

test('a dialog under the menu of apps shows after it', { tag: '@ios' }, async ({ page, phone, sandbox }) => {
  phone.timeInMenu = 5000;
  await expect.poll(() => sandbox.journal('GET_ACCOUNTS_BY_GROUP')).toHaveLength(1);
  // The dashboard, to which a document leads back, asks who has no account to add one.
  await sandbox.fault({ operation: 'GET_ACCOUNTS_BY_GROUP', data: [] });
  await openBill(page);
  await isAt(page, 'DashboardDrawerScreen');
  await page.waitForTimeout(3000);
  await expect(dialog(page)).toBeHidden();
  await expect(dialog(page)).toBeVisible();
});

test('two presses before the sheet has gone open one picker', { tag: '@phone' }, async ({ page, texts }) => {
  const pickers: FileChooser[] = [];
  page.on('filechooser', (picker) => pickers.push(picker));
  await openScreen(page, 'ReportWaterLeakageScreen');
  await press(page, texts.upload);
  const gallery = button(page, texts.gallery);
  await gallery.dispatchEvent('click');
  await gallery.dispatchEvent('click');
  await expect.poll(() => pickers).toHaveLength(1);
  await pickers[0].setFiles([]);
  await page.waitForTimeout(2000);
  expect(pickers).toHaveLength(1);
  await addPhoto(page, texts, 'leak.jpg');
});

test('a picker that never answers blocks nothing', { tag: '@phone' }, async ({ page, texts, phone }) => {
  await openScreen(page, 'ReportWaterLeakageScreen');
  phone.pickersAnswer = false;
  const choosing = page.waitForEvent('filechooser');
  await press(page, texts.upload);
  await press(page, texts.gallery);
  const picker = await choosing;
  await page.waitForTimeout(1000);
  await picker.setFiles([]);

  phone.pickersAnswer = true;
  await addPhoto(page, texts, 'leak.jpg');
});

test('a report that comes out blank is told', { tag: '@phone' }, async ({ page, texts, phone, provokes }) => {
  provokes(/came out blank/);
  phone.canDraw = false;
  await savings[1].open(page, texts);
  await press(page, texts.download_report);
  await expect(dialog(page)).toContainText(texts.err_msg_some_error_occurred);
  expect(phone.saved).toEqual([]);
});

for (const { what, name, button, lastToAsk, open } of savings) {
  test(`a ${what} is saved and opened, again and again`, { tag: '@phone' }, async ({ page, texts, phone }) => {
    phone.permissions.CAMERA = 'denied';
    await open(page, texts);
    for (const times of [1, 2]) {
      await press(page, texts[button]);
      await expect.poll(() => phone.opened).toHaveLength(times);
    }
    expect(phone.opened[1].split('/').at(-1)).toMatch(name);
    if (phone.os === 'android') expect(phone.asked).toEqual([]);
    else expect(phone.cachedFiles()).toEqual([]);
  });

  test(`an old phone tells why a ${what} does not open`, { tag: '@android' }, async ({ page, texts, phone }) => {
    Object.assign(phone, {
      version: lastToAsk,
      hasViewer: false,
      permissions: { WRITE_EXTERNAL_STORAGE: 'never_ask_again' },
    });
    await open(page, texts);
    await press(page, texts[button]);
    await expect(dialog(page)).toContainText(texts.err_msg_storage_permission_ios);
    await press(page, texts.cancel);
    expect(phone).toMatchObject({ asked: STORAGE, saved: [] });

    phone.permissions = {};
    await press(page, texts[button]);
    await expect(dialog(page)).toContainText(texts.err_msg_no_viewer_for_saved_file);
    expect(phone.saved[0]).toMatch(name);
  });
}

for (const [end, leave] of Object.entries({
  'a log-out': async (page: Page, texts: Texts) => {
    await openTab(page, texts.home);
    await press(page, texts.menu);
    await press(page, texts.log_out);
    await isAt(page, 'LoginScreen');
  },
  'a restart': (page: Page) => page.reload(),
})) {
  test(`nothing that was picked or viewed outlasts ${end}`, { tag: '@phone' }, async ({ page, texts, phone }) => {
    await goToDocuments(page, texts);
    await attach(page, texts, texts.attachment, 'identity.pdf', PDF);
    const address = `${process.env.PHONE_SANDBOX}/manuals/English/TopUpMobile.pdf`;
    const attachmentFile = { uri: address, serverUrl: address };
    await openScreen(page, 'ImageAndPdfViewerScreen', { item: { attachmentFile } as ChildAttachment });
    await expect.poll(phone.cachedFiles).toHaveLength(2);
    await openBill(page);
    await isAt(page, 'DashboardDrawerScreen');
    expect(phone.cachedFiles()).toHaveLength(3);

    await leave(page, texts);
    expect(phone.cachedFiles()).toEqual([]);
  });
}
