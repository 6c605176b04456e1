/*
 * Shows one printed label as a page of its own: the material's name, a picture, a list of facts,
 * its place among the labels printed with it, and a remark where there is one. The whole label
 * comes in as the page's argument, so nothing is asked of the server here.
 */
import code from 'assets/images/records/qrCode.svg';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import type { PrintedLabel } from '@/entity/material/MaterialTagEntity';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import style from './MaterialTagCodePage.module.css';

class MaterialTagCodeController extends DvPageController<{ model: PrintedLabel }> {
  /**
   * The page has to be opened with a `model`: the view takes the label apart at once and would
   * throw without one.
   */
  readonly label = this.getArg('model')!;
}

/** A label as it was printed. */
export const MaterialTagCodePage = page(MaterialTagCodeController, ({ controller: { label } }) => {
  const t = S.loaded;
  const { pageAll } = label;
  // Name, value and, for the amount only, a unit, which also makes the value bold. The names serve
  // as keys and must differ. Below, each name ends in exactly one colon: "Spec", "Spec:" and
  // "Spec： " all become "Spec:".
  const facts = [
    [t.material_info_no, label.materialNo],
    [t.material_spec, label.spec],
    [t.material_info_batch_num, label.batchNo],
    [t.supplier, label.supplier],
    [t.material_info_num, label.pageAmount, label.unit],
    [t.bar_code, label.labelCode],
  ];
  return (
    <DvScaffold head={<DvHeadBar title={t.materialTag} />}>
      <div class={style.ground}>
        <article class={style.label}>
          <h2>{t.materialTag}</h2>
          <h3>{label.materialName}</h3>
          <img src={code} alt="" class={style.code} />
          <dl>
            {facts.map(([name, value, unit]) => (
              <div key={name}>
                <dt>{name!.replace(/[:：]?\s*$/, ':')}</dt>
                <dd>
                  {unit ? <b>{value}</b> : value}
                  {unit}
                </dd>
              </div>
            ))}
          </dl>
          <p>
            {t.now_all_number}: <b>{pageAll ? `${label.page || 1}/${pageAll}` : '1/1'}</b>
            {t.sheets}
          </p>
        </article>
        {label.remark && (
          <p class={style.remark}>
            {t.remarks}: {label.remark}
          </p>
        )}
      </div>
    </DvScaffold>
  );
});
