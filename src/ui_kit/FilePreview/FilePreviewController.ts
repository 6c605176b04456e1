/*
 * Decides by the ending of the file name, not of the address, how a file is shown, and fetches
 * what that takes. `onInit` starts `open`, which downloads a text, reads a PDF or asks the
 * document service for an address. A PDF that cannot be read here goes to that service as well.
 * Until `isLoading` falls, only `progress` is reported to the page.
 */
import type { PDFDocumentProxy } from 'pdfjs-dist/legacy/build/pdf.mjs';
import { download } from '@/core_kit/http/download';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { toUrl } from '@/core_kit/toUrl';
import { S } from '@/resources/S';
import { onlineAddress } from './onlineAddress';

const pdfFile = /\.pdf$/i;
const textFile = /\.(txt|json|html|java|xml)$/i;
const officeFile = /\.(xlsx?|docx?|csv|pptx?)$/i;

/** Files from older office machines are not written in UTF-8. */
function decode(bytes: Uint8Array) {
  try {
    // Without `fatal`, wrong bytes would turn into replacement characters, and the other encoding
    // would never get its turn.
    return new TextDecoder('utf-8', { fatal: true }).decode(bytes);
  } catch {
    return new TextDecoder('gb18030').decode(bytes);
  }
}

export class FilePreviewController extends DvPageController<{ fileName: string; url: string }> {
  readonly title = this.getArg('fileName') ?? '';
  isLoading = true;
  /** In percent, once something has come. */
  progress?: number;
  /** One of these holds the file, or else why it does not show. */
  pdf?: { document: PDFDocumentProxy; ratio: number };
  text?: string;
  address?: string;
  failure?: string;

  override onInit() {
    void this.open();
  }

  private readonly onProgress = (percent: number) => {
    this.progress = percent;
    this.update();
  };

  private async open() {
    const { title: fileName, cancelToken: signal } = this;
    const url = await toUrl(this.getArg('url') ?? '');
    const { file_load_failed, file_type_not_supported_for_preview } = S.loaded;
    if (textFile.test(fileName)) {
      const bytes = await download(url, { signal, onProgress: this.onProgress });
      this.text = bytes && decode(bytes);
    } else if (pdfFile.test(fileName)) {
      this.pdf = await this.openPdf(url);
    } else if (!officeFile.test(fileName)) {
      this.failure = file_type_not_supported_for_preview;
    }
    // The document service also reads what its server keeps from other sites.
    if (officeFile.test(fileName) || (pdfFile.test(fileName) && !this.pdf)) {
      this.address = await onlineAddress(fileName, url, signal);
    }
    // An empty file gives an empty text, which is no failure, hence the comparison with undefined.
    // `??=` keeps the message about an unsupported type if there is one already.
    if (this.text === undefined && !this.pdf && !this.address) this.failure ??= file_load_failed;
    this.isLoading = false;
    this.update();
  }

  private async openPdf(url: string) {
    try {
      // Imported here, so that the PDF reader is loaded only once a PDF is opened.
      const { openPdf } = await import('./openPdf');
      const document = await openPdf(url, this.cancelToken, this.onProgress);
      const { width, height } = (await document.getPage(1)).getViewport({ scale: 1 });
      // The first page gives the ratio: 600 by 800 makes 0.75.
      return { document, ratio: width / height };
    } catch (error) {
      // Closing the page also makes the reading fail. Throwing then ends `open`, which would
      // otherwise go on to ask the document service.
      this.cancelToken.throwIfAborted();
      console.debug('A PDF cannot be read', error);
      return undefined;
    }
  }
}
