/*
 * Shows the history of one machine as a row of tags with one part for each kind of record: its
 * uses, its repairs and its maintenances. The controller is itself the History that the parts
 * receive as context, so they learn from it whose records to load. Choosing a tag changes the
 * shown index and redraws the page.
 */
import { flagOrFalse } from '@/core_kit/json/entity';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import type { History } from '@/page_kit/history/History';
import { MaintenancesPart } from '@/page_kit/history/MaintenancesPart';
import { RepairsPart } from '@/page_kit/history/RepairsPart';
import { PartView } from '@/page_kit/PartView';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvSelectTag } from '@/ui_kit/DvSelectTag/DvSelectTag';
import { UsesPart } from './UsesPart';
import style from './MachineHistoryPage.module.css';

interface Args {
  machineId: string | null;
  /** Nobody knows what other devices were used for. */
  isOther: boolean;
}

class MachineHistoryController extends DvPageController<Args> implements History {
  readonly target = 'device';
  readonly id = this.getArgOrParams('machineId') ?? null;
  /**
   * Without this argument the device counts as a machine, and its uses are listed too.
   */
  private readonly isOther = this.getArgOrParams('isOther', flagOrFalse) ?? false;
  readonly records = [
    ...(this.isOther ? [] : [{ title: S.loaded.usage_record, part: UsesPart }]),
    { title: S.loaded.maintenance_records, part: RepairsPart },
    { title: S.loaded.maintain_records, part: MaintenancesPart },
  ];
  /**
   * An index into records, whose meaning depends on isOther: 0 is the uses of a machine, but the
   * repairs of another device.
   */
  shown = 0;

  show(part: number) {
    this.shown = part;
    this.update();
  }
}

/** What has happened to a machine. */
export const MachineHistoryPage = page(MachineHistoryController, ({ controller }) => {
  // A PartView is made for each record and told whether it is the shown one, so tags and parts
  // have to come from the same array in the same order.
  const { records, shown } = controller;
  return (
    <DvScaffold head={<DvHeadBar title={S.loaded.equipment_resume} />}>
      <DvSelectTag tags={records.map(({ title }) => title)} value={shown} onChange={(part) => controller.show(part)} />
      {records.map(({ title, part }, i) => (
        <PartView
          key={title}
          whole={controller}
          load={() => ({ part })}
          context={controller}
          shown={i === shown}
          class={style.part}
        />
      ))}
    </DvScaffold>
  );
});
