import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { ChosenOptions } from '@/page_kit/list/ChosenOptions';
import type { DropDownOption } from '@/ui_kit/PullDownMenu/PullDownPanel';
import { StopRecordListController } from '../StopRecordList/StopRecordListController';

const MACHINES = 'sp_key_mac_ids_record';

/** The stops of all machines, or of those that the user has chosen. */
export class StopRecordController extends StopRecordListController {
  machines: DropDownOption[] = [];
  /** None stands for all. */
  chosen = ChosenOptions.get(MACHINES);

  protected override get macIds() {
    return this.chosen.flatMap(({ titleId }) => titleId || []);
  }

  override onInit() {
    super.onInit();
    void this.requestMacData();
  }

  chooseMachines(machines: DropDownOption[]) {
    this.chosen = machines;
    ChosenOptions.set(MACHINES, machines);
    this.callRefresh();
  }

  private async requestMacData() {
    const { data } = await this.send(DropDownApi.getNormalDropdownOption(DropType.stoppableMachines));
    this.machines = data ?? [];
    this.update();
  }
}
