import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { ProgramFileDetailEntity } from '@/entity/cloudPan/ProgramFileDetailEntity';
import { MachineParamsApi } from '@/network/api/MachineParamsApi';

export class ProcedureInfoController extends DvPageController<{ deviceId: string | null }> {
  program: ProgramFileDetailEntity | null = null;
  lines: { text: string }[] = [];

  async refresh() {
    const { code, data } = await this.send(MachineParamsApi.getProgramDetail(this.getArgOrParams('deviceId')));
    if (code !== '1') return;
    this.program = data;
    this.lines = (data?.programContent?.split('\n') ?? []).map((text) => ({ text }));
    this.update();
  }
}
