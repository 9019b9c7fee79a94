/*
 * Adds files to an upload slot and checks how they are counted, named, shown, refused and removed.
 * Small PDFs are built in memory and handed to the file chooser by attach, which returns before
 * the app has judged the file, so the callers wait for a numbered button or a message. A second
 * group delays or aborts the script that reads PDFs, to show what the page does meanwhile.
 */
import type { Page } from '@playwright/test';

import { button, openGallery, press } from '../support/page';
import { expect, FAILED_CALL, inBrowser, inEachLanguage, test, type Texts } from '../support/test';

/**
 * Objects 1 and 2 are the catalog and the page tree, so the pages are numbered from 3. For two
 * pages the list is '3 0 R 4 0 R' and the count 2. There is no cross-reference table, so the
 * reader has to find the objects by scanning.
 */
const pdf = (pages: number) => {
  const kids = Array.from(
    { length: pages },
    (_, i) => `${i + 3} 0 obj<</Type/Page/Parent 2 0 R/MediaBox[0 0 300 400]>>endobj`,
  );
  const list = kids.map((_, i) => `${i + 3} 0 R`).join(' ');
  return `%PDF-1.4
1 0 obj<</Type/Catalog/Pages 2 0 R>>endobj
2 0 obj<</Type/Pages/Count ${pages}/Kids[${list}]>>endobj
${kids.join('\n')}
trailer<</Root 1 0 R>>`;
};

/**
 * The type is declared apart from the content, which lets a test pass plain text off as a PDF.
 */
const document = (name: string, content: string, mimeType = 'application/pdf') => ({
  name,
  mimeType,
  buffer: Buffer.from(content),
});

async function attach(page: Page, texts: Texts, file: ReturnType<typeof document>, source = texts.document) {
  await press(page, `${texts.upload} ${texts.resident_id}`);
  // The wait for the chooser has to begin before the click that opens it.
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('dialog').getByRole('button', { name: source }).click();
  await (await chooser).setFiles(file);
}

inEachLanguage(() => {
  test.beforeEach(({ page }) => openGallery(page, 'Attachments'));

  test('documents are checked, numbered, shown and removed', async ({ page, texts }) => {
    const back = button(page, /^(Back|رجوع)$/);
    const file = (name: string | RegExp) => page.getByRole('button', { name });
    // Waits until the dialog is gone, as the next attach looks for a dialog again and must not
    // meet this one.
    const expectRefusal = async (message: string) => {
      await expect(page.getByRole('dialog')).toContainText(message);
      await page.getByRole('dialog').getByRole('button', { name: texts.ok }).click();
      await expect(page.getByRole('dialog')).toBeHidden();
    };

    // Three pages are the most a document may have: this one is taken, and the one with four is
    // refused.
    await attach(page, texts, document('scan.pdf', pdf(3)));
    await expect(file('attachment_1.pdf scan.pdf')).toBeVisible();
    await attach(page, texts, document('scan.pdf', pdf(4)));
    await expectRefusal(texts.upload_only_3_pagesDoc);
    await attach(page, texts, document('scan.pdf', 'not a PDF'));
    await expectRefusal(texts.err_msg_invalid_document);
    await attach(page, texts, document('photo.png', '', 'image/png'), texts.gallery);
    await expectRefusal(texts.err_msg_invalid_document);

    // The refused files used up no number, so this one becomes attachment_2.
    await attach(page, texts, document('scan.pdf', pdf(2)));
    await file('attachment_1.pdf scan.pdf').click();
    // The page counter keeps its left-to-right order in Arabic too, or '1 / 3' would read as '3 /
    // 1'.
    if (inBrowser) await expect(page.getByRole('img', { name: '1 / 3' })).toHaveCSS('direction', 'ltr');
    await back.click();
    await file('attachment_2.pdf scan.pdf').click();
    if (inBrowser) await expect(page.getByRole('img', { name: '1 / 2' })).toBeVisible();
    await back.click();

    await file(`${texts.delete} attachment_1.pdf`).click();
    // A name given as text also matches within longer names, so this covers the file's delete
    // button as well. The other file keeps its number.
    await expect(file('attachment_1.pdf')).toHaveCount(0);
    await expect(file('attachment_2.pdf scan.pdf')).toBeVisible();
  });

  test('a photo that the server keeps is shown like a fresh one', async ({ page, texts }) => {
    // It lies on the browser's site.
    if (!inBrowser) await page.route(/favicon/, (route) => route.fulfill({ contentType: 'image/png', body: 'PNG' }));
    await press(page, 'permit.png');
    if (inBrowser) await expect(page.getByLabel('Viewer').locator('img')).toHaveJSProperty('complete', true);
    await expect(page.getByLabel('Viewer').getByRole('progressbar')).toBeHidden();
    await expect(page.getByRole('img', { name: texts.picture }).first()).toBeVisible();
  });

  test('a slot takes four files', async ({ page, texts }) => {
    // Each file has to show up under its number before the next is added. The fifth, after the
    // loop, must be refused.
    for (let i = 1; i <= 4; i++) {
      await attach(page, texts, document('photo.jpg', 'x', 'image/jpeg'), texts.camera);
      await expect(button(page, `attachment_${i}.jpg photo.jpg`)).toBeVisible();
    }
    await attach(page, texts, document('photo.jpg', 'x', 'image/jpeg'), texts.camera);
    await expect(page.getByRole('dialog')).toContainText(texts.you_can_upload_up_to_4_attachments_only);
  });
});

test.describe('on a poor connection', { tag: '@browser' }, () => {
  // Matches the script by its ending and leaves the middle open, since a build may change that
  // part of the name.
  const reader = /\/pdf-\w+\.js$/;

  test.beforeEach(({ page }) => openGallery(page, 'Attachments'));

  test('PDFs wait to be counted, and a viewer that is closed at once disturbs no other', async ({ page, texts }) => {
    // A promise runs its function at once, so letThrough is the real resolve before the route is
    // set. Until it is called, requests for the reader hang.
    let letThrough = () => {};
    const isFree = new Promise<void>((resolve) => (letThrough = resolve));
    await page.route(reader, (route) => isFree.then(() => route.continue()));
    await attach(page, texts, document('first.pdf', pdf(1)));
    await expect(page.getByText(texts.counting_pages)).toBeVisible();
    // Added while the first is still waiting. The numbers must follow the order of adding, so this
    // one is attachment_2.
    await attach(page, texts, document('second.pdf', pdf(2)));
    letThrough();
    await expect(button(page, 'attachment_2.pdf second.pdf')).toBeVisible();
    await expect(page.getByText(texts.counting_pages)).toBeHidden();

    // The first viewer is closed while it may still be loading. What it finishes later must not
    // reach the second, whose '1 / 2' tells the two apart.
    await press(page, 'attachment_1.pdf first.pdf');
    await press(page, texts.back);
    await press(page, 'attachment_2.pdf second.pdf');
    await expect(page.getByRole('img', { name: '1 / 2' })).toBeVisible();
  });

  test('a reader that did not arrive is a lost connection, and comes with the next PDF', async ({
    page,
    texts,
    provokes,
  }) => {
    provokes(FAILED_CALL, /The reader of PDFs did not come/);
    // Only the first request for the reader is aborted. The next PDF has to ask for it again, and
    // gets number 1 because the failed one was not kept.
    await page.route(reader, (route) => route.abort(), { times: 1 });
    await attach(page, texts, document('scan.pdf', pdf(1)));
    await expect(page.getByRole('dialog')).toContainText(texts.err_msg_connectionError);
    await press(page, texts.ok);
    await attach(page, texts, document('scan.pdf', pdf(1)));
    await expect(button(page, 'attachment_1.pdf scan.pdf')).toBeVisible();
  });
});
