import { expect, type Page } from '@playwright/test';
import { press, signedIn, test } from '../support';

const plan = { name: 'plan.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') };
/** Large enough to be uploaded in several chunks. */
const drawing = `<svg xmlns="http://www.w3.org/2000/svg" width="40" height="30"><!--${'~'.repeat(600_000)}--></svg>`;
const beach = { name: 'ชายหาด 1.svg', mimeType: 'image/svg+xml', buffer: Buffer.from(drawing) };
/** The smallest possible JPEG. */
const dot = Buffer.from(
  '/9j/4AAQSkZJRgABAQEASABIAAD/2wBDAP//////////////////////////////////////////////////////////////////////////////////////wgALCAABAAEBAREA/8QAFBABAAAAAAAAAAAAAAAAAAAAAP/aAAgBAQABPxA=',
  'base64',
);

const pick = async (page: Page, ...files: (typeof plan)[]) => {
  await press(page, 'UPLOAD MEDIA');
  const chooser = page.waitForEvent('filechooser');
  await press(page, 'Upload a File or Image(s)');
  await (await chooser).setFiles(files);
};

const uploadOf = (page: Page, name: string) => page.getByRole('progressbar', { name, exact: true });
const uploads = '**/v0/b/**';

test('files are uploaded despite a lost connection, and a refused one can be retried alone', async ({ page }) => {
  await signedIn(page, { scene: 'gallery', props: { only: 'AttachmentField' } });
  await pick(page, plan, beach, { ...plan, name: 'notes.txt', mimeType: 'text/plain' });
  await expect(page.getByRole('progressbar')).toHaveCount(2);
  await press(page, 'UPLOAD MEDIA');
  await press(page, 'Upload Video');
  await expect(page.getByRole('status')).toHaveText('A video stands alone');

  let cuts = 0;
  await page.route(uploads, async (route) => {
    const request = route.request();
    const isPiece = request.headers()['x-goog-upload-command']?.includes('upload');
    if (request.url().includes('plan.pdf')) await route.fulfill({ status: 403, json: {} });
    else if (isPiece && cuts++ === 0) await route.abort('internetdisconnected');
    else await route.continue();
  });
  await press(page, 'SAVE');
  await expect(uploadOf(page, beach.name)).toHaveAttribute('aria-valuenow', '100');
  expect(cuts).toBeGreaterThan(1);
  await expect(page.getByRole('status')).toHaveText('Not stored');
  await page.unroute(uploads);

  const requestedUrls: string[] = [];
  page.on('request', (request) => {
    if (request.method() === 'POST' && request.url().includes('/v0/b/')) requestedUrls.push(request.url());
  });
  await press(page, 'Retry plan.pdf');
  await expect(uploadOf(page, plan.name)).toHaveAttribute('aria-valuenow', '100');
  await press(page, 'SAVE');
  await expect(page.getByRole('status')).toHaveText('Stored');
  expect(requestedUrls.every((address) => address.includes('plan.pdf'))).toBe(true);
});

test('images that a browser cannot open are listed and left out, the others are added', async ({ page }) => {
  await signedIn(page, { scene: 'gallery', props: { only: 'AttachmentField' } });
  const photo = { name: 'IMG_0001.heic', mimeType: 'image/heic', buffer: dot };
  const broken = { name: 'broken.jpg', mimeType: 'image/jpeg', buffer: Buffer.from('No picture') };
  const empty = { ...broken, name: 'empty.png', mimeType: 'image/png', buffer: Buffer.alloc(0) };
  await pick(page, photo, beach, broken, empty);
  const notice = page.getByRole('dialog', { name: 'Alert' });
  await expect(notice).toContainText('IMG_0001.heic, broken.jpg, empty.png cannot be opened.');
  await press(page, 'OK');
  await expect(page.getByRole('progressbar')).toHaveCount(1);
  await expect(uploadOf(page, beach.name)).toBeVisible();
});

test('a photo is uploaded without its location', async ({ page }) => {
  await signedIn(page, { scene: 'gallery', props: { only: 'AttachmentField' } });
  const metadata = 'exif:GPSLatitude="13,45.1N" exif:FNumber="2.8"';
  await pick(page, { name: 'canal.jpg', mimeType: 'image/jpeg', buffer: Buffer.concat([dot, Buffer.from(metadata)]) });
  const row = page.getByRole('button', { name: 'Open canal.jpg' });
  const toSend = row.locator('img').evaluate(async (picture: HTMLImageElement) => (await fetch(picture.src)).text());
  expect(await toSend).toMatch(/exif:GPSLatitude="00,00.0N" exif:FNumber="2.8"$/);
});

test("a form can be shared with houses or with teams, the user's own ones first", async ({ page }) => {
  await signedIn(page, { scene: 'gallery', props: { only: 'ShareWithField' } });
  await press(page, 'Share with: Everyone');
  const dialog = page.getByRole('dialog', { name: 'Share with' });
  const box = (name: string) => dialog.getByRole('checkbox', { name, exact: true });
  // The whole row takes the tap.
  await dialog.getByText('Product Design', { exact: true }).click();
  await expect(box('House of Corvus')).toBeDisabled();
  await dialog.getByPlaceholder('Search by House or Team').fill('SALES');
  await expect(box('Product Design')).toHaveCount(0);
  await box('Sales').click();
  await press(page, 'Remove Product Design');
  await press(page, 'SELECT');
  await press(page, 'Share with: Sales');
  await expect(box('Sales')).toBeChecked();
  await press(page, 'Remove Sales');
  await expect(box('House of Corvus')).toBeEnabled();
  await press(page, 'Close');
  await expect(page.getByRole('button', { name: 'Share with: Sales' })).toBeVisible();
});
