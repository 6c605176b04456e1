/*
 * Draws a single material of a return: its name, number and quantity, and below them a line for
 * each task it comes from. The material arrives complete in the page argument `data`, so nothing
 * is requested here, and what shows is as old as the data of the page that passed it on.
 */
import batch from 'assets/images/marks/batch.svg';
import machine from 'assets/images/marks/machine.svg';
import task from 'assets/images/marks/number.svg';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import type { MaterialInfoEntity } from '@/entity/material/OrderLineEntities';
import { S } from '@/resources/S';
import { DvDetailsItemView } from '@/ui_kit/DvDetailsItemView/DvDetailsItemView';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvIconTagView } from '@/ui_kit/DvIconTagView/DvIconTagView';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { said } from '../words';
import style from '../lines.module.css';

class ReturnedMaterialController extends DvPageController<{ data: MaterialInfoEntity }> {
  /**
   * The page can't be opened without `data`: the `!` only satisfies the type checker, and drawing
   * would throw on the first field read from a missing material.
   */
  readonly material = this.getArg('data')!;
}

/** One material of a return, with the tasks that it comes from. */
export const ReturnedMaterialPage = page(ReturnedMaterialController, ({ controller: { material } }) => {
  // The quantity at the top is the material's own field and isn't added up from the tasks, so the
  // two agree only as far as the data does. Without tasks the heading stands alone.
  const t = S.loaded;
  return (
    <DvScaffold head={<DvHeadBar title={t.material_detail_label} />}>
      <DvDetailsItemView title={t.material_info_name} value={material.materialName} />
      <DvDetailsItemView title={t.material_info_no} value={material.materialNo} />
      <DvDetailsItemView title={t.material_return_number_text} value={said(material.quantity, material.unit)} />
      <h2 class={style.section}>{t.task_info_label}</h2>
      {material.tasks?.map((one) => (
        <section key={one.taskNo} class={style.line}>
          <div class={style.name}>
            {one.productName} | {one.productNo}
            <small class={style.facts}>
              {one.taskNo && <DvIconTagView icon={task} text={one.taskNo} />}
              {one.machineName && <DvIconTagView icon={machine} text={one.machineName} />}
              {one.batchNo && <DvIconTagView icon={batch} text={one.batchNo} />}
            </small>
          </div>
          <div class={style.amount}>{said(t.material_return_label, one.quantity, one.unit)}</div>
        </section>
      ))}
    </DvScaffold>
  );
});
