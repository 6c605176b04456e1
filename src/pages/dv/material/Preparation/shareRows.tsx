/*
 * Builds the form rows for preparing one task's share of a material, either with amounts that
 * follow the request or are typed, or with an amount summed from labels. Both functions return the
 * rows together with `now`, which copies the share and lays the current amounts over the copy. The
 * share that was passed in is not written to, so a caller gets the result only by calling `now`.
 */
import scanner from 'assets/images/common/scanBlue.svg';
import type { TaskInfoForMaterialVOSEntity } from '@/entity/material/RequisitionEntities';
import { isShort, sumOf } from '@/page_kit/amount/decimals';
import { S } from '@/resources/S';
import { type DvFormEntity, edit, own, radio, type RadioRow } from '@/ui_kit/DvForm/DvFormEntity';
import { decimal } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import { BoundLabels } from '../BoundLabels';
import { TaskHeading } from '../TaskHeading';
import { recycledPart, said } from '../words';
import style from '../lines.module.css';

type Share = TaskInfoForMaterialVOSEntity;

/** What a task gets of a material, as it is being prepared. */
export interface ShareRows {
  rows: DvFormEntity[];
  /** The share as it is now. */
  now: () => Share;
}

const asWanted = '0';
const byHand = '1';

/** The task gets as much as it has asked for, or as much as the user says. */
export function allottedShare(share: Share, unit: string | null): ShareRows {
  const t = S.loaded;
  const { quantity, recycleNum } = share;
  const amountRow = (title: string, value: string | null, wanted: string | null) => {
    const row = edit(title, {
      value,
      unit,
      red: isShort(value, wanted),
      input: 'decimal',
      formatter: decimal(),
      // `way` is declared further down, so `amountRow` is called only after that declaration.
      readOnly: () => way.value !== byHand,
      onChange: (typed) => set(typed),
    });
    // Typed amounts and those set by the radio both come through here, so that the value and its
    // red mark change together.
    const set = (amount: string | null) => Object.assign(row, { value: amount, red: isShort(amount, wanted) });
    return { row, set };
  };
  const way: RadioRow = radio(
    t.share_type_text,
    [
      { id: asWanted, name: t.distribution_on_demand_text },
      { id: byHand, name: t.manual_allocation_text },
    ],
    {
      value: share.receiveWay === byHand ? byHand : asWanted,
      // One that came with another amount gets this one as soon as the user says so.
      isUnsettled: () => way.value === asWanted && prepared.row.value !== quantity,
      onChange: (chosen) => {
        // On demand puts the request back, by hand empties both rows: with a quantity of '10' and
        // a recycleNum of '2', the rows get '10' and '2', or null and null.
        prepared.set(chosen === asWanted ? quantity : null);
        recycled.set(chosen === asWanted ? recycleNum : null);
      },
    },
  );
  // Only a share on demand with no prepared amount starts from the request. One that came with '8'
  // of '10' keeps its '8', and `isUnsettled` then holds for it.
  const isUntouched = way.value === asWanted && !share.prepared;
  const prepared = amountRow(t.material_for_prepare_num_label, isUntouched ? quantity : share.prepared, quantity);
  Object.assign(prepared.row, { required: true, missing: t.please_input_prepare_num_text });
  // This follows the test on `prepared`: a share with a prepared amount but no recycled one starts
  // with an empty recycled row, not with recycleNum.
  const given = isUntouched ? recycleNum : share.preparedRecycled;
  const recycled = amountRow(t.material_return_num_for_prepare_label, given, recycleNum);
  recycled.row.absent = share.recycleStat !== '1';
  const heading = own(() => (
    <div class={style.ground}>
      <TaskHeading task={share}>
        <p class={style.wanted}>{said(t.material_receive_label, quantity, unit, recycledPart(share, unit))}</p>
      </TaskHeading>
    </div>
  ));
  return {
    rows: [heading, way, prepared.row, recycled.row],
    now: () => ({
      ...share,
      prepared: prepared.row.value,
      preparedRecycled: recycled.row.value,
      receiveWay: way.value,
    }),
  };
}

/** With its decimal point, as the server has it. */
const withPoint = (sum: string) => (sum.includes('.') ? sum : `${sum}.0`);

/** The task gets what its labels say. `openLabels` shows them, or the scanner at once. */
export function labelledShare(share: Share, unit: string | null, openLabels: (isScanning: boolean) => unknown): ShareRows {
  const t = S.loaded;
  // A sum of '5' becomes '5.0', while '2.5' stays as it is.
  const prepared = withPoint(sumOf((share.labels ?? []).map(({ pageAmount }) => pageAmount)));
  const heading = own(() => (
    <div class={style.ground}>
      <TaskHeading task={share}>
        <p class={style.wanted}>
          {said(t.material_receive_label, share.quantity, unit)}
          <span>{said(t.prepare_material_label, prepared, unit)}</span>
        </p>
      </TaskHeading>
    </div>
  ));
  // A tap on the row goes straight to the scanner while nothing is bound, and otherwise shows the
  // labels. The button scans in both cases.
  const labels = own(() => <BoundLabels required count={share.bindingNum} onTap={() => openLabels(!share.bindingNum)} />, {
    buttons: [{ text: t.scan_code_and_add, icon: scanner, onTap: () => openLabels(true) }],
  });
  // The sum was taken when the rows were built, so rows have to be built anew from a share whose
  // labels have changed.
  return { rows: [heading, labels], now: () => ({ ...share, prepared, receiveWay: byHand }) };
}
