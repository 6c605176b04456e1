/*
 * Holds the program detail of one machine as a record, requested with the machineId from the
 * page's arguments.
 */
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { MachineParamsApi } from '@/network/api/MachineParamsApi';
import { OneRecord } from '@/page_kit/record/OneRecord';

export class ProcedureInfoController extends DvPageController<{ machineId: string | null }> {
  readonly program = new OneRecord(this, () => MachineParamsApi.getProgramDetail(this.getArgOrParams('machineId')));
}
