/*
 * Lists what is known of a sheet as pairs of name and value, with a button below that calls
 * onClose. The pairs come from the sheet's otherInfo, and isSystem chooses between them: the mould
 * quantity shows only without it, the production figures only with it. Without otherInfo the names
 * still stand there, their values empty.
 */
import up from 'assets/images/cloudPan/toTop.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { S } from '@/resources/S';
import type { Sheet } from '../layouts/SheetLayout';
import style from './SheetHeader.module.css';

interface Props {
  sheet: Sheet;
  /** The system has made the backup, and says how production went. */
  isSystem: boolean;
  onClose: () => void;
}

/** What a sheet belongs to. It lies over the parameters, which stay in use below it. */
export function SheetHeader({ sheet: { otherInfo: info }, isSystem, onClose }: Props) {
  const t = S.loaded;
  // Four rows without isSystem, nine with it. The names serve as keys below, so no two rows of one
  // list may share a label.
  const rows = [
    [t.mac_name, info?.machineName],
    ...(isSystem ? [] : [[t.current_close_mold_qty, info?.moldQty]]),
    [t.mold_name, info?.mouldName],
    [t.product_name, info?.product?.[0]?.productName],
    ...(isSystem
      ? [
          [t.scrap_rate, info?.badRate],
          [t.production_modulus_label, info?.workNum],
          [t.average_standard_period, info?.cycle],
          [t.plan_no, info?.planNo],
          [t.task_no, info?.taskNo],
          [t.process_update_time_label, info?.backupDate],
        ]
      : []),
  ];
  return (
    <div class={style.header}>
      <dl class={style.rows}>
        {rows.map(([name, value]) => (
          <div key={name} class={style.row}>
            <dt class={style.name}>{name}</dt>
            <dd class={style.value}>{value}</dd>
          </div>
        ))}
      </dl>
      <DvInkWell class={style.fold} aria-label={t.collapse_label} onTap={onClose}>
        <DvIcon src={up} class={style.arrow} />
      </DvInkWell>
    </div>
  );
}
