import { DvPageController } from '@/core_kit/pages/DvPageController';
import { Navigator } from '@/core_kit/pages/Navigator';
import { MachineParamsApi } from '@/network/api/MachineParamsApi';

const pdfAddress = /^https?:[^?#]*\/([^/?#]*\.pdf)([?#]|$)/i;

export class DeviceInstructionsController extends DvPageController<{ title: string | null; dataId: string | null }> {
  readonly title = this.getArgOrParams('title') ?? '';
  isLoading = true;
  url: string | null = null;

  override onInit() {
    void this.requestData();
  }

  private async requestData() {
    const { code, data } = await this.send(MachineParamsApi.getManualLink(this.getArgOrParams('dataId')));
    const url = (code === '1' && data?.link) || null;
    const fileName = pdfAddress.exec(url ?? '')?.[1];
    // Browsers show no PDF in a frame that is shut off from the app; the file preview does.
    if (fileName) void Navigator.replace('/FilePreview', { fileName, url });
    else this.url = url;
    this.isLoading = false;
    this.update();
  }
}
