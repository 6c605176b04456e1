/*
 * Serves a canvas as the camera's video stream and draws on it a QR code made in Node. The two
 * functions meet in the data attributes of the body: one counts starts there, the other leaves the
 * picture. Init scripts run on navigation, so addCamera comes before page.goto.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { Page } from '@playwright/test';
import { prepareZXingModule, writeBarcode } from 'zxing-wasm/writer';

const writer = readFileSync(createRequire(import.meta.url).resolve('zxing-wasm/writer/zxing_writer.wasm'));
// Copying gives a buffer of exactly the file's bytes, as a Node Buffer may be a view into a larger
// one.
prepareZXingModule({ overrides: { wasmBinary: new Uint8Array(writer).buffer } });

/** Gives the browser a camera, which counts how often it was started, … */
export const addCamera = (page: Page) =>
  page.addInitScript(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 640, height: 480 });
    const context = canvas.getContext('2d')!;
    context.fillStyle = 'gray';
    navigator.mediaDevices.getUserMedia = async () => {
      const { dataset } = document.body;
      dataset.starts = String(Number(dataset.starts ?? 0) + 1);
      return canvas.captureStream();
    };
    const seen = new Image();
    setInterval(() => {
      const { sight } = document.body?.dataset ?? {};
      if (sight && seen.src !== sight) seen.src = sight;
      // Grey covers the last frame first. The code is centred: (640 - 260) / 2 = 190 and (480 -
      // 260) / 2 = 110.
      context.fillRect(0, 0, 640, 480);
      if (seen.complete && seen.naturalWidth) context.drawImage(seen, 190, 110, 260, 260);
    }, 50);
  });

/** … and points it at this code. */
export async function pointAt(page: Page, code: string) {
  const { image } = await writeBarcode(code, { format: 'QRCode', scale: 8, addQuietZones: true });
  const url = `data:image/png;base64,${Buffer.from(await image!.arrayBuffer()).toString('base64')}`;
  await page.evaluate((sight) => (document.body.dataset.sight = sight), url);
}
