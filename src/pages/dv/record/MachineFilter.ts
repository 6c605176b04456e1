import { toMinute } from '@/core_kit/dates';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { withNumber, type DropDownItem } from '@/entity/DropDownItem';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { S } from '@/resources/S';
import { DvBottomSheetManager } from '@/ui_kit/DvBottomSheet/DvBottomSheetManager';

const SEVEN_DAYS = 604_800_000;

const optionOf = (item: DropDownItem) => ({ ...withNumber(item), name: item.title });
type MachineOption = ReturnType<typeof optionOf>;

/** Which records of the machines a page shows: those of all, of a group or of one, in a period. */
export class MachineFilter {
  options: MachineOption[] = [optionOf({ title: S.loaded.all_devices, titleId: null })];
  machine = this.options[0]!;
  end = new Date();
  start = new Date(this.end.getTime() - SEVEN_DAYS);
  isPeriodOpen = false;
  /** The key of the list: with another one, it begins again at its top and loads itself. */
  choices = 0;

  constructor(private readonly page: DvPageController) {}

  /** As requests take it. */
  get query() {
    return { machineId: this.machine.titleId ?? '', startTime: toMinute(this.start), endTime: toMinute(this.end) };
  }

  async requestGroupList() {
    const { code, data } = await this.page.send(DropDownApi.getNormalDropdownOption(DropType.machinesByGroup));
    if (code !== '1' || !data) return;
    this.options = [this.options[0]!, ...data.map(optionOf)];
    this.page.update();
  }

  choose(machine: MachineOption) {
    this.machine = machine;
    this.choices++;
    this.page.update();
  }

  async setTimeRange(edited: 'start' | 'end') {
    this.showPeriod(true);
    const { start, end } = this;
    try {
      const range = await DvBottomSheetManager.showDateTimeRangePicker({ start, end, edited, maxDateTime: new Date() });
      if (!range) return;
      Object.assign(this, range);
      this.choices++;
    } finally {
      this.showPeriod(false);
    }
  }

  private showPeriod(isOpen: boolean) {
    this.isPeriodOpen = isOpen;
    this.page.update();
  }
}
