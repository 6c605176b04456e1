/*
 * Runs the form that passes materials received by one task on to another. Once the task is loaded,
 * the user picks materials, and each of them becomes a group of rows made by materialRows, in
 * which the quantity is typed. The row for picking has no key of its own: the materials go out
 * through the groups, under materialTransferJson, next to the number of the receiving task.
 */
import { AccountUtils } from '@/account/AccountUtils';
import type { MaterialTaskEntity, TaskMaterialEntity } from '@/entity/task/TaskMaterialEntities';
import { TaskTransferApi } from '@/network/api/TaskTransferApi';
import type { Action } from '@/page_kit/action/Action';
import { choose, several, type Several } from '@/page_kit/form/choose';
import { FormController } from '@/page_kit/form/FormController';
import { marks } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { PushType } from '@/router/ChooseRoute';
import { goTaskOptMaterialPage } from '@/router/TaskRoute';
import { detail, groups, header, select } from '@/ui_kit/DvForm/DvFormEntity';
import { type MaterialRows, materialRows } from './materialRows';

/** Hands material that a task has received to another task. */
export class TaskTransferMaterialController extends FormController<{ taskNo: string }> {
  readonly title = S.loaded.transfer_material;
  private readonly taskNo = this.getArgOrParams('taskNo') ?? '';
  form?: ReturnType<TaskTransferMaterialController['rowsOf']>;

  override async onInit() {
    const task = await this.load(TaskTransferApi.getTaskDetails(this.taskNo));
    // Without a task the form stays unset, but the page is still updated.
    if (task) this.form = this.rowsOf(task);
    this.update();
  }

  private rowsOf(task: MaterialTaskEntity) {
    const t = S.loaded;
    // Counts from the bottom, since the last material stands first: of three groups the top one is
    // 3 - 0 = 3, shown as "03", and the lowest is "01". It reads parts from the line below, which
    // works because it is called only once that is set.
    const numberOf = (part: MaterialRows) => parts.value.length - parts.value.indexOf(part);
    const parts = groups('', [] as MaterialRows[], {
      nameOf: (part): string => `${t.transfer_material} ${String(numberOf(part)).padStart(2, '0')}`,
      key: 'materialTransferJson',
    });
    /** The last one stands first. What the user has typed for a material that was there before stays. */
    const show = (materials: TaskMaterialEntity[]) => {
      // Groups are recognised by the material id in their hidden row. With B and A shown and A, B
      // and C picked, the groups of A and B are used again with their quantities, C gets a new
      // one, and the order becomes C, B, A. A material that is no longer picked loses its group
      // and what was typed in it.
      const before = new Map(parts.value.map((part) => [part.id.value, part]));
      parts.value = materials.map((material) => before.get(material.id) ?? materialRows(material)).reverse();
    };
    const chooseMaterials = async () => {
      const materials = await goTaskOptMaterialPage(this.taskNo);
      // If no materials come back, that result is passed on as it is; otherwise they are bundled
      // into one choice, which keeps the full list in all.
      return materials && several(materials, marks().and);
    };
    return {
      head: header(t.forward_option_label),
      origin: detail(t.original_task_label, task.taskNo),
      materials: select<Several<TaskMaterialEntity>>(t.transfer_material, chooseMaterials, {
        required: true,
        missing: t.opt_transfer_material,
        onChange: (chosen) => chosen?.all?.length && show(chosen.all),
      }),
      target: select(t.change_into_task_label, choose.task({ pushType: PushType.material }), {
        key: 'transferInTaskNo',
        required: true,
        missing: t.please_choose_task_hint,
      }),
      parts,
      about: header(t.original_task_info_label),
      planNo: detail(t.plan_no, task.planNo),
      orderNo: detail(t.order_number, task.orderNo),
      planned: detail(t.task_qty, task.planned),
      finished: detail(t.finish_number, task.finished),
      productNo: detail(t.product_no, task.productNo),
      productName: detail(t.product_name, task.productName),
      ...(AccountUtils.isImmMode() && {
        mouldNo: detail(t.mold_no, task.mouldNo),
        mouldName: detail(t.mold_name, task.mouldName),
      }),
      remark: detail(t.remarks, task.taskComments),
    };
  }

  readonly actions: Action[] = [{ text: S.loaded.save_label, closes: true, run: () => this.handOn() }];

  /**
   * The number of the giving task is only shown in the form, in a row without a key, so it is
   * added here. The action above may name this field before it is set, because it reads it only
   * when run.
   */
  private readonly handOn = () =>
    this.submit((values) => this.send(TaskTransferApi.addTransferRecord({ transferOutTaskNo: this.taskNo, ...values })));
}
