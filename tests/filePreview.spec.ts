/*
 * Opens files of several kinds in the preview and checks how each is shown: text, picture and PDF
 * in the app itself, office files through the document service. The file's content is replaced on
 * its way to the page, while its name comes from a record that the factory answers with. That lets
 * a test pair any name with any content, such as a PDF name with bytes that are no PDF. Failures,
 * unknown types and links from outside come last.
 */
import type { Page } from '@playwright/test';
import type { Factory } from '../factory/Factory';
import { pdf } from '../factory/pdf';
import { gate } from './gate';
import { button, rows, title } from './locators';
import { dot } from './steps';
import { expect, test } from './test';

/** Opens a file that a record names: no link leads to one. */
async function open(page: Page, factory: Factory, fileName: string, fileType = '1') {
  factory.answer('GET/productDefectiveDetail', { data: { linkFile: [{ fileType, attachFileId: '7', fileName }] } });
  await page.goto('/#/UnqualifiedDetailPage?unqualifiedId=1');
  // A goto that changes just the part after # loads no new document. The reload makes sure that
  // the record set above is fetched, also when a test opens several files in turn.
  await page.reload();
  await button(page, fileName).tap();
}
const files = '**/GET/downloadTdDocAttachment?*';
const serve = (page: Page, body: string | Buffer) => page.route(files, (route) => route.fulfill({ body }));

test('a text shows, also when an old machine has written it', async ({ page, factory }) => {
  // These bytes are not valid UTF-8, so the app has to fall back to another encoding. The ending
  // is in capitals, which must not matter either.
  await serve(page, Buffer.from([0xc4, 0xa3, 0xbe, 0xdf, 0x20, 0x4d, 0x31])); // 模具 M1
  await open(page, factory, 'notes.TXT');
  await expect(page.getByText('模具 M1')).toBeVisible();
});

test('a picture shows as one, whatever it is called', async ({ page, factory }) => {
  await page.route(files, (route) => route.fulfill({ body: dot, contentType: 'image/png' }));
  // The name has no ending, and its #, % and spaces would break an address if they were not
  // escaped. The file type '0' differs from the default here.
  await open(page, factory, '现场 #1 50%', '0');
  await expect(title(page, '1/1')).toBeVisible();
  await expect(page.locator('img[src*="attachFileId=7"]')).toBeVisible();
});

test('a PDF is drawn, with Chinese letters that it does not bring along', async ({ page, factory }) => {
  await serve(page, pdf('模具'));
  await open(page, factory, 'manual.PDF');
  const sheet = page.getByRole('img', { name: '1', exact: true });
  const darkPixels = () =>
    sheet.evaluate((canvas: HTMLCanvasElement) => {
      const { data } = canvas.getContext('2d')!.getImageData(0, 0, canvas.width || 1, canvas.height || 1);
      // Four values per pixel: i % 4 === 0 picks red, and data[i + 3] is its alpha. An untouched
      // canvas is transparent black, so without the alpha check an empty page would count as dark.
      return data.filter((value, i) => i % 4 === 0 && value < 100 && data[i + 3] === 255).length;
    });
  await expect.poll(darkPixels).toBeGreaterThan(500);
  expect((await sheet.boundingBox())!.width).toBe(414);
});

test('Back leaves a PDF that is still being drawn, which is no error', async ({ page, factory }) => {
  await serve(page, pdf('模具'));
  // Holds back the table of Chinese characters, so that Back is sure to come while the PDF is
  // still being drawn.
  const letters = gate();
  await page.route('**/UniGB-UCS2-H-*.bcmap', (route) => letters.opened.then(() => route.abort()));
  const asked = page.waitForRequest('**/UniGB-UCS2-H-*.bcmap');
  await open(page, factory, 'manual.PDF');
  await asked;
  await page.goBack();
  await expect(title(page, 'manual.PDF')).toBeHidden();
  letters.open();
});

test('the manual of a machine opens here when it is a PDF', async ({ page, factory }) => {
  await page.route('http://files.test/**', (route) =>
    route.fulfill({ body: pdf('模具'), headers: { 'access-control-allow-origin': '*' } }),
  );
  // The ending must be found in spite of the query behind it, and the title is the bare file name.
  factory.answer('GET/getManualLink', { data: { link: 'http://files.test/M01.PDF?key=1' } });
  await page.goto('/#/DeviceInstructionsPage?title=M01&dataId=M01');
  await expect(page.getByRole('heading', { name: 'M01.PDF' })).toBeVisible();
  await expect(page.getByRole('img', { name: '1', exact: true })).toBeVisible();
});

for (const [what, fileName] of [
  ['an office file', '计划.xlsx'],
  ['a PDF that the app cannot read', 'manual.pdf'],
] as const) {
  test(`${what} is shown by the document service`, async ({ page, factory }) => {
    // For the xlsx the content does not matter, but for manual.pdf it makes reading fail, and that
    // must lead to the service instead of an error.
    await serve(page, 'no PDF');
    await open(page, factory, fileName);
    await expect(page.frameLocator('iframe').getByRole('heading')).toHaveText(fileName);
    const [request] = factory.received('attachmentManage/previewUrl');
    expect(request!.form).toEqual({ fileName, fileUrl: expect.stringContaining('attachFileId=7') });
  });
}

test('what cannot be shown says so', async ({ page, factory }) => {
  await page.route(files, (route) => route.abort());
  await open(page, factory, 'notes.txt');
  await expect(page.getByText('文件加载失败')).toBeVisible();

  factory.answer('attachmentManage/previewUrl', { data: { url: 'http://files.test/' } });
  await open(page, factory, 'plan.docx');
  await expect(page.getByText('文件加载失败')).toBeVisible();

  // The last ending decides, so .pdf in the middle of a name does not make it a PDF.
  await open(page, factory, 'manual.pdf.zip');
  await expect(page.getByText('不支持预览的文件类型')).toBeVisible();
});

test('a link from outside shows no file of its own', async ({ page }) => {
  const asked: string[] = [];
  await page.route('http://files.test/**', (route) => {
    asked.push(route.request().url());
    return route.fulfill({ body: '请重新输入密码', headers: { 'access-control-allow-origin': '*' } });
  });
  await page.goto('/#/FilePreview?fileName=a.txt&url=http://files.test/a.txt&customTitle=登录');
  await expect(page.getByRole('heading', { name: '登录' })).toBeHidden();
  // Waits until the app shows some other page with rows. Checked earlier, the empty list of
  // requests would prove nothing.
  await expect(rows(page).first()).toBeVisible();
  expect(asked).toEqual([]);
});
