import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { ApiRequest } from '@/network/Api';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';

type Ids = (string | null)[];
type Operation = (ids: string) => ApiRequest<unknown>;

/** A list whose rows a tap opens, or chooses in the batch mode, to treat several in one go. */
export abstract class MsgBatchController<
  Row extends { isChosen: boolean },
  Args extends object = object,
> extends DvPageController<Args> {
  isBatchMode = false;

  abstract readonly rows: Row[];
  abstract onRefresh(): Promise<unknown>;
  abstract setAllHasRead(): Promise<void>;
  abstract readChosenData(): Promise<void>;
  abstract deleteChosenData(): Promise<void>;
  protected abstract open(row: Row): Promise<void>;

  protected get chosen() {
    return this.rows.filter(({ isChosen }) => isChosen);
  }

  batchOpt() {
    this.isBatchMode = true;
    this.update();
  }

  cancelBatchMode() {
    if (!this.isBatchMode) return;
    for (const row of this.rows) row.isChosen = false;
    this.isBatchMode = false;
    this.update();
  }

  async onItemTap(row: Row) {
    if (!this.isBatchMode) return this.open(row);
    row.isChosen = !row.isChosen;
    this.update();
  }

  /** Leaves the batch mode and asks the server to treat these, if there are any. */
  protected async treat(ids: Ids, operation: Operation) {
    const joined = ids.filter(Boolean).join();
    await this.once(async () => {
      this.cancelBatchMode();
      if (!joined) return;
      if ((await operation(joined).send()).code === '1') await this.onRefresh();
    });
  }

  protected async treatIfConfirmed(question: string, ids: Ids, operation: Operation) {
    if (!ids.some(Boolean) || (await DvDialog.showConfirmDialog(question))) await this.treat(ids, operation);
  }
}
