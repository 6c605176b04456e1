import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { ReportSortEntity } from '@/entity/work/ReportSortEntity';
import { EntryOrder } from '../EntryOrder';

/** A tab of tiles, which the user puts in order and hides. */
export abstract class ArrangeController extends DvPageController {
  /** The user is just arranging the tiles. */
  isEdit = false;
  /** Why nobody knows which tiles there are, if so. */
  failure?: string | null;
  /** Whose tiles these are. */
  protected owner = EntryOrder.owner();

  /** The tiles of all grids. */
  protected abstract get entries(): ReportSortEntity[];
  /** Keeps what the user has arranged on the phone. */
  protected abstract save(): void;
  /** Forgets all that the server has said. */
  protected abstract forget(): void;

  /** In another factory, nothing shows of the old one. */
  protected forgetOldFactory() {
    if (this.owner === EntryOrder.owner()) return;
    this.owner = EntryOrder.owner();
    this.isEdit = false;
    this.failure = undefined;
    this.forget();
    this.update();
  }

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
