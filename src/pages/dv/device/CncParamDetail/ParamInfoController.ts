/*
 * Holds the CNC data of one machine as a record, requested with the machineId from the page's
 * arguments.
 */
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { MachineParamsApi } from '@/network/api/MachineParamsApi';
import { OneRecord } from '@/page_kit/record/OneRecord';

export class ParamInfoController extends DvPageController<{ machineId: string | null }> {
  readonly info = new OneRecord(this, () => MachineParamsApi.getMachineCncData(this.getArgOrParams('machineId')));
}
