import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { ParamInfoEntity } from '@/entity/device/ParamInfoEntity';
import { MachineParamsApi } from '@/network/api/MachineParamsApi';

export class ParamInfoController extends DvPageController<{ deviceId: string | null }> {
  info: ParamInfoEntity | null = null;

  async refresh() {
    const { code, data } = await this.send(MachineParamsApi.getMachineCncData(this.getArgOrParams('deviceId')));
    if (code !== '1') return;
    this.info = data;
    this.update();
  }
}
