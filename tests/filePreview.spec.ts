import type { Page } from '@playwright/test';
import { expect, test } from './test';

/** A PDF of one A4 page, whose Chinese font it leaves to the reader. */
function pdf(text: string) {
  const code = [...text].map((letter) => letter.codePointAt(0)!.toString(16).padStart(4, '0')).join('');
  const content = `BT /F1 60 Tf 60 600 Td <${code}> Tj ET`;
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    '<</Type/Pages/Kids[3 0 R]/Count 1>>',
    '<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Contents 4 0 R/Resources<</Font<</F1 5 0 R>>>>>>',
    `<</Length ${content.length}>>stream\n${content}\nendstream`,
    '<</Type/Font/Subtype/Type0/BaseFont/SimSun/Encoding/UniGB-UCS2-H/DescendantFonts[6 0 R]>>',
    '<</Type/Font/Subtype/CIDFontType2/BaseFont/SimSun/CIDSystemInfo<</Registry(Adobe)/Ordering(GB1)/Supplement 2>>/FontDescriptor 7 0 R>>',
    '<</Type/FontDescriptor/FontName/SimSun/Flags 4/FontBBox[0 -200 1000 900]/ItalicAngle 0/Ascent 859/Descent -141/CapHeight 700/StemV 80>>',
  ];
  return `%PDF-1.4\n${objects.map((object, i) => `${i + 1} 0 obj\n${object}\nendobj\n`).join('')}trailer<</Root 1 0 R>>`;
}

const open = (page: Page, fileName: string) =>
  page.goto(`/#/FilePreview?${new URLSearchParams({ fileName, url: `http://files.test/${fileName}` })}`);
const serve = (page: Page, body: string | Buffer, mayRead = '*') =>
  page.route('http://files.test/**', (route) => route.fulfill({ body, headers: { 'access-control-allow-origin': mayRead } }));

test('a text shows, also when an old machine has written it', async ({ page }) => {
  await serve(page, Buffer.from([0xc4, 0xa3, 0xbe, 0xdf, 0x20, 0x4d, 0x31])); // 模具 M1
  await open(page, 'notes.TXT');
  await expect(page.getByText('模具 M1')).toBeVisible();
});

test('a PDF is drawn, with Chinese letters that it does not bring along', async ({ page }) => {
  await serve(page, pdf('模具'));
  await open(page, 'manual.PDF');
  const sheet = page.getByRole('img', { name: '1', exact: true });
  const darkPixels = () =>
    sheet.evaluate((canvas: HTMLCanvasElement) => {
      const { data } = canvas.getContext('2d')!.getImageData(0, 0, canvas.width || 1, canvas.height || 1);
      return data.filter((value, i) => i % 4 === 0 && value < 100 && data[i + 3] === 255).length;
    });
  await expect.poll(darkPixels).toBeGreaterThan(500);
  expect((await sheet.boundingBox())!.width).toBe(414);
});

test('the manual of a machine opens here when it is a PDF', async ({ page, factory }) => {
  await serve(page, pdf('模具'));
  factory.answer('GET/getManualLink', { data: { link: 'http://files.test/M01.PDF?key=1' } });
  await page.goto('/#/DeviceInstructionsPage?title=M01&dataId=M01');
  await expect(page.getByRole('heading', { name: 'M01.PDF' })).toBeVisible();
  await expect(page.getByRole('img', { name: '1', exact: true })).toBeVisible();
});

for (const [what, fileName] of [
  ['an office file', 'plan.xlsx'],
  ['a PDF that its server keeps from other sites', 'manual.pdf'],
] as const) {
  test(`${what} is shown by the document service`, async ({ page, factory }) => {
    await serve(page, pdf('模具'), 'http://files.test');
    await open(page, fileName);
    await expect(page.frameLocator('iframe').getByRole('heading')).toHaveText(fileName);
    const [request] = factory.received('attachmentManage/previewUrl');
    expect(request!.form).toEqual({ fileName, fileUrl: `http://files.test/${fileName}` });
  });
}

test('what cannot be shown says so', async ({ page, factory }) => {
  await page.route('http://files.test/**', (route) => route.abort());
  await open(page, 'notes.txt');
  await expect(page.getByText('文件加载失败')).toBeVisible();

  factory.answer('attachmentManage/previewUrl', { data: { url: 'http://files.test/' } });
  await open(page, 'plan.docx');
  await page.reload();
  await expect(page.getByText('文件加载失败')).toBeVisible();

  await open(page, 'manual.pdf.zip');
  await page.reload();
  await expect(page.getByText('不支持预览的文件类型')).toBeVisible();
});
