/*
 * Shows one return order of material in the layout that orderDetailPage gives to orders.
 * ReturnDetailController says which requests belong to the order, and Info draws the data that
 * comes back. What Info shows beside the common rows depends on the status of the controller:
 * first the tasks with their materials, later one list of materials, then the inspection, and at
 * the end the storage as well. That status comes from how the page was opened, not from the loaded
 * order, so whoever opens the page has to pass one that fits.
 */
import place from 'assets/images/marks/place.svg';
import remark from 'assets/images/marks/remark.svg';
import type { GetReturnDetailByReturnIdEntity } from '@/entity/material/GetReturnDetailByReturnIdEntity';
import { MaterialReturn } from '@/entity/material/orderStates';
import { MaterialReturnApi } from '@/network/api/MaterialReturnApi';
import { isShort } from '@/page_kit/amount/decimals';
import { BoxUploadUtil } from '@/page_kit/form/BoxUploadUtil';
import { phrase } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { goMaterialReturnDetailInfo, type ReturnArgs } from '@/router/MaterialReturnRoute';
import { DvDetailsItemView } from '@/ui_kit/DvDetailsItemView/DvDetailsItemView';
import { DvIconTagView } from '@/ui_kit/DvIconTagView/DvIconTagView';
import { DvImageBoxItemView } from '@/ui_kit/DvImageBox/DvImageBoxItemView';
import { MaterialLine } from '../MaterialLine';
import { TaskHeading } from '../TaskHeading';
import { nameOf, returnReasons, returnResults, said, taskCount } from '../words';
import { OrderDetailController } from './OrderDetailController';
import { orderDetailPage } from './orderDetailPage';
import style from '../lines.module.css';

class ReturnDetailController extends OrderDetailController<GetReturnDetailByReturnIdEntity, ReturnArgs> {
  /**
   * The page argument wins over the parameter, and without either the order counts as waiting to
   * be submitted. It is settled once, when the controller is made, so loading the order again
   * doesn't change which sections show.
   */
  readonly status = this.getArg('status') ?? this.getParams('status') ?? MaterialReturn.WAIT_SUBMIT;
  readonly infoTitle = S.loaded.material_return_info_text;
  protected readonly deleteQuestion = S.loaded.is_delete_this_material_return;
  /**
   * The methods are handed over uncalled, so inside them `this` can't be counted on to be
   * MaterialReturnApi.
   */
  protected readonly requests = {
    order: MaterialReturnApi.getReturnDetailByReturnId,
    events: MaterialReturnApi.returnOperationRecord,
    remove: MaterialReturnApi.deleteReturnByReturnId,
  };
}

interface Props {
  controller: ReturnDetailController;
  order: GetReturnDetailByReturnIdEntity;
}

/** What was asked for: each task with what it gives back. */
const Asked = ({ tasks }: GetReturnDetailByReturnIdEntity) => (
  <>
    {tasks?.map((task) => (
      <section key={task.taskNo}>
        <TaskHeading task={task} />
        {task.materials?.map((material) => (
          <MaterialLine
            key={material.materialId}
            material={material}
            note={
              <>
                {said(S.loaded.material_return_can_num, material.open, material.unit)}
                {material.batchNo && <div>{phrase(S.loaded.material_info_batch_num, material.batchNo)}</div>}
              </>
            }
          >
            {said(S.loaded.material_return_label, material.quantity, material.unit)}
          </MaterialLine>
        ))}
      </section>
    ))}
  </>
);

/** What the inspection has found. */
function Inspection({ inspector, result, checkRemark, pics }: GetReturnDetailByReturnIdEntity) {
  // The pictures come as a list but go to BoxUploadUtil.stored as one string joined by commas, so
  // no entry may hold a comma itself. Without a list, undefined is passed on.
  const t = S.loaded;
  return (
    <section>
      <h2 class={style.section}>{t.material_check_info_text}</h2>
      <DvDetailsItemView title={t.checkout_person2} value={inspector} />
      <DvDetailsItemView title={t.result_text} value={nameOf(returnResults(), result)} />
      <DvDetailsItemView title={t.remarks} value={checkRemark} />
      <DvImageBoxItemView readOnly hideCount title={t.picture} value={BoxUploadUtil.stored(pics?.join())} />
    </section>
  );
}

/** Where the store has put what. */
function Storage({ storekeeper, materials }: GetReturnDetailByReturnIdEntity) {
  // These are the same `materials` that Info lists further up, so a finished order shows each of
  // them twice: there with the quantity of the return, here with what was stored. The stored
  // amount turns red when isShort holds for it against that quantity. Seat and remark take up room
  // only where they are filled in.
  const { material_storage_info_text, storage_person, in_text } = S.loaded;
  return (
    <section>
      <h2 class={style.section}>{material_storage_info_text}</h2>
      <DvDetailsItemView title={storage_person} value={storekeeper} />
      {materials?.map((material) => (
        <MaterialLine
          key={material.materialId}
          material={material}
          note={
            <span class={style.facts}>
              {material.seatNum && <DvIconTagView icon={place} text={material.seatNum} />}
              {material.storageRemark && <DvIconTagView icon={remark} text={material.storageRemark} />}
            </span>
          }
        >
          <span class={isShort(material.stored, material.quantity) ? style.red : ''}>
            {said(in_text, material.stored, material.unit)}
          </span>
        </MaterialLine>
      ))}
    </section>
  );
}

/**
 * The whole order is spread into the sections as props, so they can pick their fields by name.
 * Preact keeps `key` and `ref` for itself, so fields of the order with such names would not reach
 * them.
 */
function Info({ controller: { status }, order }: Props) {
  const t = S.loaded;
  const isAsked = status === MaterialReturn.WAIT_SUBMIT || status === MaterialReturn.WAIT_CHECK;
  // With END both this and the storage check hold: heading, materials, inspection and storage all
  // show. WAIT_STORAGE gives the same without the storage. Any status outside the four named here
  // gets the bare list of materials, set apart by its style instead of a heading, and no
  // inspection.
  const isInspected = status === MaterialReturn.WAIT_STORAGE || status === MaterialReturn.END;
  return (
    <>
      <DvDetailsItemView title={t.material_return_code_label} value={order.orderNo} />
      <DvDetailsItemView title={t.material_return_reason_label} value={nameOf(returnReasons(), order.reason)} />
      <DvDetailsItemView title={t.remake_taskNo} value={taskCount(order.taskNum)} />
      <DvDetailsItemView title={t.apply_person_label} value={order.applicant} />
      <DvDetailsItemView title={t.remarks} value={order.remark} />
      {isAsked ? (
        <Asked {...order} />
      ) : (
        <section class={isInspected ? '' : style.apart}>
          {isInspected && <h2 class={style.section}>{t.material_return_info_text2}</h2>}
          {order.materials?.map((material) => (
            <MaterialLine key={material.materialId} material={material} onTap={() => goMaterialReturnDetailInfo(material)}>
              {said(t.material_return_label, material.quantity, material.unit)}
            </MaterialLine>
          ))}
        </section>
      )}
      {isInspected && <Inspection {...order} />}
      {status === MaterialReturn.END && <Storage {...order} />}
    </>
  );
}

/**
 * The controller class fixes the type of `order` in Info, so a change of the entity there is
 * checked here too.
 */
export const ReturnDetailPage = orderDetailPage(ReturnDetailController, Info);
