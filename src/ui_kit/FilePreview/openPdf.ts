import { getDocument, PDFWorker } from 'pdfjs-dist/legacy/build/pdf.mjs';
// oxlint-disable-next-line import/default -- the build makes a worker of it
import Reader from 'pdfjs-dist/legacy/build/pdf.worker.min.mjs?worker';

/** What some documents need to be read: the tables of Chinese fonts that they leave out, and decoders of scans. */
const aids = import.meta.glob<string>(['/node_modules/pdfjs-dist/cmaps/*.bcmap', '/node_modules/pdfjs-dist/wasm/*.wasm'], {
  query: '?url&no-inline',
  import: 'default',
  eager: true,
});

class Aids {
  async fetch({ filename }: { filename: string }) {
    const path = Object.keys(aids).find((name) => name.endsWith(`/${filename}`));
    if (!path) throw new Error(`There is no ${filename}`);
    return new Uint8Array(await (await fetch(aids[path]!)).arrayBuffer());
  }
}

/** Reads a PDF, whose pages come as they are asked for. It is given up with the signal. */
export async function openPdf(url: string, signal: AbortSignal, onProgress: (percent: number) => void) {
  const port = new Reader();
  const reading = getDocument({
    url,
    worker: PDFWorker.create({ port }),
    BinaryDataFactory: Aids,
    cMapUrl: '/', // without one, the reader asks for no tables
    wasmUrl: '/',
  });
  reading.onProgress = ({ loaded, total }: { loaded: number; total: number }) => {
    if (total) onProgress(Math.min((loaded / total) * 100, 100));
  };
  const close = () => void reading.destroy().finally(() => port.terminate());
  signal.addEventListener('abort', close, { once: true });
  return reading.promise;
}
