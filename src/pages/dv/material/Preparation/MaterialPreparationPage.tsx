/*
 * Draws the form for preparing one material: its name with the amount asked for, the rows to fill
 * in, and the totals over all tasks. Everything comes from the controller, which holds the state.
 * A failed load puts a message with a retry in place of the form.
 */
import { page } from '@/core_kit/pages/page';
import type { GetReceiveInfoByTaskNoEntity } from '@/entity/material/RequisitionEntities';
import { buttonsOf } from '@/page_kit/action/Action';
import { isShort } from '@/page_kit/amount/decimals';
import { ListFailure } from '@/page_kit/ListFailure';
import { S } from '@/resources/S';
import { DvForm } from '@/ui_kit/DvForm/DvForm';
import { DvFormScaffold } from '@/ui_kit/DvFormScaffold/DvFormScaffold';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { MaterialLine } from '../MaterialLine';
import { recycledPart, said } from '../words';
import { MaterialPreparationController } from './MaterialPreparationController';
import style from './MaterialPreparationPage.module.css';

interface Props {
  material: GetReceiveInfoByTaskNoEntity;
  /**
   * Taken from the controller's getter, so the two can't drift apart.
   */
  totals: MaterialPreparationController['totals'];
}
/** How much there is now for all tasks together. */
function Totals({ material: { quantity, recycleStat, recycleNum, unit }, totals: { prepared, recycled } }: Props) {
  // Each number is measured against its own target and turns red by itself: the whole against
  // `quantity`, the recycled part against `recycleNum`. The recycled part is left out unless
  // `recycleStat` is '1'.
  const { material_for_prepare_num_label, include_recycle_material_label } = S.loaded;
  return (
    <p class={style.totals}>
      {material_for_prepare_num_label} <b class={isShort(prepared, quantity) ? style.red : ''}>{prepared}</b> {unit}{' '}
      {recycleStat === '1' && (
        <span>
          ({include_recycle_material_label} <b class={isShort(recycled, recycleNum) ? style.red : ''}>{recycled}</b> {unit})
        </span>
      )}
    </p>
  );
}

/**
 * The buttons depend on `material`, just as the form does. When reading again fails, the
 * controller drops the material, and the way to save the old rows goes with it.
 */
export const MaterialPreparationPage = page(MaterialPreparationController, ({ controller }) => {
  // `rows` and `totals` are getters, so reading them here works them out afresh for each drawing.
  const { title, material, rows, totals, actions, loadFailure, loadAgain } = controller;
  return (
    <DvFormScaffold head={<DvHeadBar title={title} />} buttons={material ? buttonsOf(controller, actions, undefined) : []}>
      {loadFailure !== undefined && <ListFailure reason={loadFailure} onRetry={loadAgain} />}
      {material && (
        <>
          <MaterialLine
            material={material}
            note={said(
              S.loaded.material_receive_num_label,
              material.quantity,
              material.unit,
              recycledPart(material, material.unit),
            )}
          />
          <DvForm page={controller} rows={rows} />
          <Totals material={material} totals={totals} />
        </>
      )}
    </DvFormScaffold>
  );
});
