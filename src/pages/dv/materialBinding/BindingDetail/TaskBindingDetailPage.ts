/*
 * Shows the labels bound to one task, below rows about its plan, product and schedule that vary
 * with the kind of plant. Task number and sign identify the binding for reading and for deletion;
 * the procedure is added for reading alone. Editing hands on the whole record together with the
 * sign.
 */
import { AccountUtils } from '@/account/AccountUtils';
import type { MaterialTaskDetailEntity } from '@/entity/materialBinding/BindingEntities';
import { MaterialBindApi } from '@/network/api/MaterialBindApi';
import { S } from '@/resources/S';
import { goAddMaterialBindingPage, type TaskBindingArgs } from '@/router/MaterialBindRoute';
import { detail, header } from '@/ui_kit/DvForm/DvFormEntity';
import { BindingDetailController } from './BindingDetailController';
import { bindingDetailPage } from './bindingDetailPage';

class TaskBindingDetailController extends BindingDetailController<MaterialTaskDetailEntity, TaskBindingArgs> {
  private readonly key = {
    taskNo: this.getArgOrParams('taskNo') ?? '',
    bucketBindingSign: this.getArgOrParams('bucketBindingSign') ?? '',
  };

  protected request() {
    // A missing and an empty procedure both become undefined, and the request takes it under the
    // name produceId.
    const produceId = this.getArgOrParams('procedureId') || undefined;
    return MaterialBindApi.getTaskMaterialBindDetail({ ...this.key, produceId });
  }
  protected editing(model: MaterialTaskDetailEntity) {
    const { bucketBindingSign } = this.key;
    return { right: 'add', open: () => goAddMaterialBindingPage({ model, bucketBindingSign }) } as const;
  }
  protected readonly removal = {
    right: 'delete',
    run: () => this.send(MaterialBindApi.deleteTaskMaterialBind(this.key)),
  } as const;

  rowsOf(binding: MaterialTaskDetailEntity) {
    const t = S.loaded;
    const isImm = AccountUtils.isImmMode();
    // Both pairs are built in every plant; the list below decides which of them appears.
    const procedure = [detail(t.procedure_no, binding.procedureNo), detail(t.procedure_name, binding.procedureName)];
    const mould = [detail(t.mold_no, binding.mouldNo), detail(t.mold_name, binding.mouldName)];
    // This is the order on the page. The header has to come last because the labels follow right
    // below the form.
    return [
      detail(t.plan_no, binding.planNo),
      detail(t.order_number, binding.orderNo),
      ...(AccountUtils.isAssembleMode() ? procedure : []),
      detail(t.product_no, binding.productNo),
      detail(t.product_name, binding.productName),
      ...(isImm ? mould : []),
      detail(t.task_start_time, binding.planStartTime),
      detail(t.task_qty, binding.planQty),
      ...(isImm ? [detail(t.finish_number, binding.finishQty)] : []),
      detail(t.station_operator, binding.bindingUserName),
      detail(t.opt_time, binding.bindingDate),
      header(isImm ? t.charge_info_label : t.label_information),
    ];
  }
}

export const TaskBindingDetailPage = bindingDetailPage(TaskBindingDetailController);
