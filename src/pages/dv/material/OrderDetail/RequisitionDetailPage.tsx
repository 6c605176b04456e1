/*
 * Shows a requisition in one of two forms, chosen by the status with which the page was opened.
 * While it waits to be submitted or checked, it is read with its tasks and their materials; later
 * it is read with its materials, which open their details on a tap. Info tells the two apart by
 * the order that arrived, not by the status. Reading, events and deleting come from
 * OrderDetailController.
 */
import { flagOrFalse } from '@/core_kit/json/entity';
import type { MaterialInfoVOSEntity } from '@/entity/material/OrderLineEntities';
import { MaterialReceive } from '@/entity/material/orderStates';
import type { GetMaterialReceiveDetailsEntity, GetPrepareReceiveDetailsEntity } from '@/entity/material/RequisitionEntities';
import type { ApiRequest } from '@/network/Api';
import { MaterialReceiveApi } from '@/network/api/MaterialReceiveApi';
import { isShort } from '@/page_kit/amount/decimals';
import { S } from '@/resources/S';
import { goMaterialDetail, type RequisitionArgs } from '@/router/MaterialReceiveRoute';
import { DvDetailsItemView } from '@/ui_kit/DvDetailsItemView/DvDetailsItemView';
import { MaterialLine } from '../MaterialLine';
import { TaskHeading } from '../TaskHeading';
import { nameOf, recycledPart, requisitionTypes, said, taskCount } from '../words';
import { OrderDetailController, type OrderRequests } from './OrderDetailController';
import { orderDetailPage } from './orderDetailPage';
import style from '../lines.module.css';

/** As it was handed in, or as it is prepared. */
type Requisition = GetMaterialReceiveDetailsEntity | GetPrepareReceiveDetailsEntity;

class RequisitionDetailController extends OrderDetailController<Requisition, RequisitionArgs> {
  /**
   * Without a status in the arguments or the parameters, the requisition counts as waiting to be
   * submitted, and so as handed in.
   */
  readonly status = this.getArg('status') ?? this.getParams('status') ?? MaterialReceive.WAIT_SUBMIT;
  /**
   * A false in the arguments stands; the parameter is looked at only if the argument is absent.
   */
  readonly isScan = this.getArg('isScan') ?? flagOrFalse.read(this.getParams('isScan'));
  /**
   * Worked out from `status`, so it must come after it, and before infoTitle, which uses it:
   * fields are set from top to bottom. It stays fixed while the page is open.
   */
  private readonly isHandedIn = this.status === MaterialReceive.WAIT_SUBMIT || this.status === MaterialReceive.WAIT_CHECK;
  readonly infoTitle = this.isHandedIn ? S.loaded.material_receive_info_text : S.loaded.material_for_prepare_receive_info_text;
  protected readonly deleteQuestion = S.loaded.is_delete_this_material_receive;
  /**
   * The base class passes in the id. Since isHandedIn does not change, a reload asks the same
   * request as the first read.
   */
  protected readonly requests: OrderRequests<Requisition> = {
    order: (id): ApiRequest<Requisition> =>
      this.isHandedIn ? MaterialReceiveApi.getMaterialReceiveDetails(id) : MaterialReceiveApi.getPrepareReceiveDetails(id),
    events: MaterialReceiveApi.receiveOperationRecord,
    remove: MaterialReceiveApi.deleteMaterialReceive,
  };
}

interface Props {
  controller: RequisitionDetailController;
  order: Requisition;
}

/**
 * A material of a requisition that was read in its prepared form, with what was asked for as the
 * note.
 */
function PreparedMaterial({
  material,
  controller: { status, id, isScan },
}: Omit<Props, 'order'> & { material: MaterialInfoVOSEntity }) {
  const { material_receive_label, prepare_material_label } = S.loaded;
  const { quantity, prepared, unit } = material;
  // While preparing has yet to begin, the prepared amount is left out. The same flag goes along to
  // the details, which then leave it out too.
  const isForPrepare = status !== MaterialReceive.WAIT_PREPARE;
  // With 100 asked for and 60 prepared, the 60 is red; once nothing is short, it has no colour of
  // its own. The requisition's id goes along because the details ask for the shares with it.
  return (
    <MaterialLine
      material={material}
      note={said(material_receive_label, quantity, unit, recycledPart(material, unit))}
      onTap={() => goMaterialDetail({ data: material, id, isScan, isForPrepare })}
    >
      {isForPrepare && (
        <>
          {prepare_material_label} <span class={isShort(prepared, quantity) ? style.red : ''}>{prepared}</span> {unit}
        </>
      )}
    </MaterialLine>
  );
}

/**
 * The rows common to both forms come first and last, with those that differ in between, followed
 * by the materials.
 */
function Info({ controller, order }: Props) {
  const t = S.loaded;
  // This looks for the key and not its value, so an order whose tasks are null still counts as
  // handed in and simply lists none. The receiver is added only at the status END. The titles
  // serve as keys below, so they have to differ from each other.
  const rows: [title: string, value: string | null][] =
    'tasks' in order
      ? [[t.remake_taskNo, taskCount(order.taskNum)]]
      : [
          [t.apply_person_label, order.applicant],
          [t.material_prepare_people_label, order.handler],
          ...(controller.status === MaterialReceive.END ? [[t.material_receive_person, order.receiver] as [string, string]] : []),
        ];
  // For a handed-in order the materials stand under their tasks, with the open amount as the note
  // and no tap. Otherwise they form a single section, and each line can be tapped.
  return (
    <>
      <DvDetailsItemView title={t.material_receive_code_label} value={order.orderNo} />
      <DvDetailsItemView title={t.type_text} value={nameOf(requisitionTypes(), order.receiveType)} />
      {rows.map(([title, value]) => (
        <DvDetailsItemView key={title} title={title} value={value} />
      ))}
      <DvDetailsItemView title={t.material_receive_department_label} value={order.receiveDepartment} />
      <DvDetailsItemView title={t.remarks} value={order.remark} />
      {'tasks' in order ? (
        order.tasks?.map((task) => (
          <section key={task.taskNo}>
            <TaskHeading task={task} />
            {task.materials?.map((material) => (
              <MaterialLine
                key={material.materialId}
                material={material}
                note={said(t.material_receive_not_num, material.open, material.unit)}
              >
                {said(t.material_receive_label, material.quantity, material.unit)}
              </MaterialLine>
            ))}
          </section>
        ))
      ) : (
        <section class={style.apart}>
          {order.materials?.map((material) => (
            <PreparedMaterial key={material.materialId} material={material} controller={controller} />
          ))}
        </section>
      )}
    </>
  );
}

/**
 * The common order page gets the controller for its data and Info for drawing the order once it
 * has been read.
 */
export const RequisitionDetailPage = orderDetailPage(RequisitionDetailController, Info);
