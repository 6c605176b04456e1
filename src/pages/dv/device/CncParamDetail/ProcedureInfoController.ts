import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { ProgramFileDetailEntity } from '@/entity/cloudPan/ProgramFileDetailEntity';
import { MachineParamsApi } from '@/network/api/MachineParamsApi';

export class ProcedureInfoController extends DvPageController<{ deviceId: string | null }> {
  program: ProgramFileDetailEntity | null = null;
  lines: { text: string }[] = [];

  async refresh() {
    const { cancelToken } = this;
    const { code, data } = await MachineParamsApi.getProgramDetail(this.getArgOrParams('deviceId'), { cancelToken });
    if (code !== '1') return;
    this.program = data;
    this.lines = (data?.programContent?.split('\n') ?? []).map((text) => ({ text }));
    this.update();
  }
}
