/*
 * Looks up the link of a machine's manual and decides where it opens: a PDF goes to the file
 * preview, any other link stays on this page. The record uses find as its request, so this is
 * settled before the record gets its data.
 */
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { Navigator } from '@/core_kit/pages/Navigator';
import type { RequestOptions } from '@/network/Api';
import { MachineParamsApi } from '@/network/api/MachineParamsApi';
import { OneRecord } from '@/page_kit/record/OneRecord';

/**
 * Captures the last part of the path and ignores what follows it: /docs/guide.PDF?v=2 gives
 * guide.PDF. A name that stands only in the query does not count.
 */
const pdfAddress = /^https?:[^?#]*\/([^/?#]*\.pdf)([?#]|$)/i;

export class DeviceInstructionsController extends DvPageController<{ title: string | null; dataId: string | null }> {
  readonly title = this.getArgOrParams('title') ?? '';
  readonly manual = new OneRecord(this, () => ({ send: (options?: RequestOptions) => this.find(options) }));

  override onInit() {
    void this.manual.read();
  }

  private async find(options?: RequestOptions) {
    const response = await MachineParamsApi.getManualLink(this.getArgOrParams('dataId')).send(options);
    const url = response.data?.link;
    const fileName = pdfAddress.exec(url ?? '')?.[1];
    if (!fileName) return response;
    // Browsers show no PDF in a frame that is shut off from the app; the file preview does.
    void Navigator.replace('/FilePreview', { fileName, url });
    // Leaves the record without the link, which the preview has taken over.
    return { ...response, data: null };
  }
}
