/*
 * Fetches the materials of the task given by the taskNo argument and offers them as one list with
 * several choices. The first load also ticks the rows whose ifOpt is '1'; later loads bring the
 * rows up to date without setting the ticks again.
 */
import type { TaskMaterialEntity } from '@/entity/task/TaskMaterialEntities';
import { TaskTransferApi } from '@/network/api/TaskTransferApi';
import { ChoiceList } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { S } from '@/resources/S';

/** Lets the user choose which materials of a task go on to another one. */
export class TaskOptMaterialController extends PickerController<TaskMaterialEntity, { taskNo: string }> {
  readonly title = S.loaded.material_select;
  override readonly isSingle = false;
  private readonly materials = new ChoiceList<TaskMaterialEntity>(this);
  readonly lists = [this.materials];

  protected load() {
    // Read before the request goes out, since the page may already count as loaded when the answer
    // is handled.
    const isFirst = !this.isLoaded;
    return this.ask(TaskTransferApi.findTaskMaterialInfo(this.getArgOrParams('taskNo') ?? ''), (materials) => {
      this.materials.offer(materials);
      if (isFirst) this.materials.ticks.set(materials.filter(({ ifOpt }) => ifOpt === '1'));
    });
  }
}
