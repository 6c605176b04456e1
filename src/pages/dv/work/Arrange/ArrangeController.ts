import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { ReportSortEntity } from '@/entity/work/ReportSortEntity';

/** A tab of tiles, which the user puts in order and hides. */
export abstract class ArrangeController extends DvPageController {
  /** The user is just arranging the tiles. */
  isEdit = false;

  /** The tiles of all grids. */
  protected abstract get entries(): ReportSortEntity[];
  /** Keeps what the user has arranged on the phone. */
  protected abstract save(): void;

  handleEdit() {
    for (const entry of this.entries) entry.tempEnable = entry.enable;
    this.isEdit = true;
    this.update();
  }

  handleCancel() {
    this.isEdit = false;
    this.update();
  }

  handleComplete() {
    for (const entry of this.entries) entry.enable = entry.tempEnable;
    if (this.entries.length) this.save(); // with nothing on the screen, the user has arranged nothing
    this.handleCancel();
  }

  toggle(entry: ReportSortEntity) {
    entry.tempEnable = !entry.tempEnable;
    this.update();
  }

  move(grid: ReportSortEntity[], oldIndex: number, newIndex: number) {
    grid.splice(newIndex, 0, ...grid.splice(oldIndex, 1));
    this.update();
  }
}
