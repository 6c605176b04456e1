/*
 * Reads the tasks that go with one task number, keeps which are ticked and closes the route with
 * the ticked rows. Each successful read sets the ticks anew from the rows that came, so a task
 * that is no longer listed loses its tick.
 */
import { DvToast } from '@/core_kit/DvToast';
import type { CoproductionTaskEntity } from '@/entity/task/CoproductionTaskEntity';
import { TaskTransferApi } from '@/network/api/TaskTransferApi';
import { ListController } from '@/page_kit/list/ListController';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { Ticks } from '@/page_kit/list/Ticks';
import { S } from '@/resources/S';
import type { SelectTransferTaskArgs } from '@/router/ChooseRoute';

/** Lets the user choose among the tasks that come out of the same mould. */
export class SelectTransferTaskController extends ListController<CoproductionTaskEntity, SelectTransferTaskArgs> {
  readonly title = S.loaded.choose_task;
  override readonly ticks = new Ticks<CoproductionTaskEntity>(this, ({ id }) => id);
  /** Chosen before: the tasks themselves have yet to come. */
  private before = this.getArg('selectedTaskNos') ?? [];
  readonly lists = new RecordLists<CoproductionTaskEntity>(this, () => this.read());

  private async read() {
    const response = await this.send(TaskTransferApi.listCoproductionTask(this.getArgOrParams('taskNo') ?? ''));
    // A failed read leaves the ticks and `before` alone, so the caller's choice still counts at
    // the next try.
    if (response.code !== '1') return response;
    const chosen = (response.data ?? []).filter((task) => this.ticks.has(task) || this.before.includes(task.id ?? ''));
    // Used up by the first successful read. If kept, a reload would tick again what the user has
    // unticked since.
    this.before = [];
    this.ticks.set(chosen);
    return response;
  }

  save() {
    const chosen = this.lists.get('')?.rows.filter(this.ticks.has) ?? [];
    if (chosen.length) this.route.close(chosen);
    else DvToast.showNormal(S.loaded.please_select_at_least_one_piece_of_data_to_save);
  }
}
