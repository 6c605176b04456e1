/*
 * Shows what one order is about: how many materials it has, the first two of them, and an arrow
 * that unfolds the rest when there are more. The amount beside each material is worded by the
 * order's state and by whether it is a return. Whether the box is open is the one thing kept here;
 * the rest comes in with the props.
 */
import arrow from 'assets/images/common/down.svg';
import { useState } from 'preact/hooks';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import type { MaterialOrder } from '@/entity/material/MaterialOrderEntities';
import { S } from '@/resources/S';
import { said } from '../words';
import type { OrderKind } from './orderKinds';
import style from './MaterialBox.module.css';

interface Props {
  order: MaterialOrder;
  state: string;
  kind: OrderKind;
}
type Material = NonNullable<MaterialOrder['materials']>[number];

/** How much of a material was asked for, prepared, fetched or returned. */
function amountOf({ quantity, received, unit }: Material, { order, state, kind }: Props) {
  const { return_label, please_get_and_already_get_label, prepare_label, receive_label } = S.loaded;
  if (kind.isReturn) return said(return_label, quantity, unit);
  if (state === kind.handled) return said(prepare_label, received, unit);
  if (state !== kind.ended) return said(receive_label, quantity, unit);
  // An ended requisition shows asked and fetched side by side: quantity 5 with 3 received gives
  // "5/3", a revoked order "5/-", and an unknown received amount "5/".
  const fetched = order.isRevocation ? '-' : (received ?? '');
  return said(please_get_and_already_get_label, `${quantity ?? ''}/${fetched}`, unit);
}

/** So many materials always show. */
const few = 2;

/** What an order is about. */
export function MaterialBox(props: Props) {
  const [isOpen, setOpen] = useState(false);
  const { materials } = props.order;
  // A missing list counts as empty for the lines and the arrow, while the number in the heading is
  // read from `materials` itself and stays blank then.
  const all = materials ?? [];
  const { total_get_label, material_type_qty_label } = S.loaded;
  return (
    <div class={style.box}>
      <p class={style.count}>
        {total_get_label} <b class={props.kind.isReturn ? style.back : ''}>{materials?.length}</b> {material_type_qty_label}
      </p>
      {(isOpen ? all : all.slice(0, few)).map((material) => (
        <p key={material} class={style.material}>
          <span>
            {material.materialName} | {material.materialNo}
          </span>
          <span>{amountOf(material, props)}</span>
        </p>
      ))}
      {all.length > few && (
        <DvInkWell class={style.fold} aria-label={S.loaded.wl_info_label} aria-expanded={isOpen} onTap={() => setOpen(!isOpen)}>
          <DvIcon src={arrow} class={isOpen ? style.open : ''} />
        </DvInkWell>
      )}
    </div>
  );
}
