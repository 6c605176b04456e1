/*
 * Shows one material of a requisition and how it is shared among tasks. The amounts at the top
 * come with the arguments and need no request, while the tasks' shares are read when the page
 * opens. isPrepared adds what was prepared, and isScan gives each share its bound labels. The same
 * component shows prepared amounts for the whole material and for one share.
 */
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import type { GetMaterialPrepareDetailsEntity } from '@/entity/material/RequisitionEntities';
import { MaterialReceiveApi } from '@/network/api/MaterialReceiveApi';
import { isShort } from '@/page_kit/amount/decimals';
import { OneRecord } from '@/page_kit/record/OneRecord';
import { RecordView } from '@/page_kit/record/RecordView';
import { S } from '@/resources/S';
import { goMaterialReceiveBarCodePage, type OrderedMaterialArgs } from '@/router/MaterialReceiveRoute';
import { DvDetailsItemView } from '@/ui_kit/DvDetailsItemView/DvDetailsItemView';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { BoundLabels } from '../BoundLabels';
import { TaskHeading } from '../TaskHeading';
import { recycledPart, said } from '../words';
import style from '../lines.module.css';

class OrderedMaterialController extends DvPageController<OrderedMaterialArgs> {
  /**
   * The page must be opened with this material: its id is needed to ask for the shares, and its
   * amounts fill the upper rows.
   */
  readonly material = this.getArg('data')!;
  readonly isScan = this.getArg('isScan') ?? false;
  readonly isPrepared = this.getArg('isForPrepare') ?? false;
  /**
   * The request is built when the record is read, from the requisition's id and the material's id.
   * The result is one record that holds a list.
   */
  readonly shares = new OneRecord(this, () =>
    MaterialReceiveApi.getMaterialPrepareDetails(this.getArg('id') ?? null, this.material.materialId),
  );

  override onInit() {
    // Nothing waits for this read; RecordView shows the record's state in its place on the page.
    void this.shares.read();
  }
}

/**
 * The fields that a material and a task's share have in common, so that Prepared accepts either.
 */
type Quantities = Pick<
  GetMaterialPrepareDetailsEntity,
  'quantity' | 'recycleStat' | 'recycleNum' | 'prepared' | 'preparedRecycled' | 'unit'
>;
/** What was prepared, red where it is less than was asked for. */
function Prepared({ title, of }: { title: string; of: Quantities }) {
  // The recycled amount is measured separately, against recycleNum. With 10 asked for and 8
  // prepared, the first row is red even if the recycled amount is complete; the second row appears
  // only for recycleStat '1'.
  const { quantity, prepared, preparedRecycled, recycleNum, recycleStat, unit } = of;
  return (
    <>
      <DvDetailsItemView title={title} value={said(prepared, unit)} red={isShort(prepared, quantity)} />
      {recycleStat === '1' && (
        <DvDetailsItemView
          title={S.loaded.material_return_num_for_prepare_label}
          value={said(preparedRecycled, unit)}
          red={isShort(preparedRecycled, recycleNum)}
        />
      )}
    </>
  );
}

interface Props {
  share: GetMaterialPrepareDetailsEntity;
  controller: OrderedMaterialController;
}
/** What a task gets of the material. */
function Share({ share, controller: { isScan, isPrepared } }: Props) {
  const { material_receive_label, prepare_material_label, material_for_prepare_num_label2 } = S.loaded;
  const { quantity, prepared, preparedRecycled, recycleStat, recycleNum, unit, labels } = share;
  // The recycled part is added only if the share has a recycleNum.
  const wanted = said(material_receive_label, quantity, unit, recycleNum && recycledPart(share, unit));
  // With scanning, a share shows the wanted and the prepared amount as two lines and then its
  // label count.
  if (isScan) {
    // recycledPart takes its amount from recycleNum, so the prepared amount is passed under that
    // name to be worded in the same way as the wanted one.
    const recycled = preparedRecycled && recycledPart({ recycleStat, recycleNum: preparedRecycled }, unit);
    return (
      <section>
        <TaskHeading task={share} />
        <div class={style.line}>{wanted}</div>
        <div class={style.line}>{said(prepare_material_label, prepared, unit, recycled)}</div>
        <BoundLabels
          count={share.bindingNum}
          onTap={() => void goMaterialReceiveBarCodePage({ data: labels ?? [], canEdit: false })}
        />
      </section>
    );
  }
  // Without scanning, the wanted amount stands under the heading, and the prepared rows follow
  // only if isPrepared is set. Labels are not shown here.
  return (
    <section>
      <TaskHeading task={share}>
        <p class={style.wanted}>{wanted}</p>
      </TaskHeading>
      {isPrepared && <Prepared title={material_for_prepare_num_label2} of={share} />}
    </section>
  );
}

/** One material of a requisition, with the tasks that it is for. */
export const OrderedMaterialPage = page(OrderedMaterialController, ({ controller }) => {
  const t = S.loaded;
  const { material, isPrepared, shares } = controller;
  const { quantity, recycleNum, recycleStat, unit, location } = material;
  // recycleStat has to be '1' in either case. Once prepared, the row is shown even when recycleNum
  // is null; before that, only when there is an amount.
  const hasRecycled = recycleStat === '1' && Boolean(isPrepared || recycleNum);
  // RecordView wraps the shares alone, so the rows above are there while the shares are still
  // being read. The location is left out unless the material is prepared and has one.
  return (
    <DvScaffold head={<DvHeadBar title={t.material_detail_label} />}>
      <DvDetailsItemView title={t.material_info_name} value={material.materialName} />
      <DvDetailsItemView title={t.material_info_no} value={material.materialNo} />
      {isPrepared && <Prepared title={t.material_for_prepare_num_label} of={material} />}
      <DvDetailsItemView title={t.material_receive_num_label} value={said(quantity, unit)} />
      {hasRecycled && (
        <DvDetailsItemView
          title={isPrepared ? t.return_request_num : t.material_return_num_label}
          value={said(recycleNum, unit)}
        />
      )}
      {isPrepared && location && <DvDetailsItemView title={t.material_receive_location_label} value={location} />}
      <h2 class={style.section}>{t.task_detail_label}</h2>
      <RecordView record={shares}>
        {(all) => all.map((share) => <Share key={share.taskNo} share={share} controller={controller} />)}
      </RecordView>
    </DvScaffold>
  );
});
