/*
 * Shows how many labels are bound as one row that can be tapped.
 */
import { S } from '@/resources/S';
import { DvSelectItemView } from '@/ui_kit/DvSelectItemView/DvSelectItemView';
import style from './lines.module.css';

interface Props {
  count: number | null;
  required?: boolean;
  onTap: () => void;
}

/** How many labels belong to what was prepared for a task. */
export function BoundLabels({ count, required, onTap }: Props) {
  const { material_code, please_scan_text, binded, product_unit } = S.loaded;
  // A count of null reads as 0. That row shows only where labels are not required; where they are,
  // 0 or null leaves the value empty and the hint to scan is given instead.
  const bound = (
    <>
      {binded} <span class={style.count}>{count ?? 0}</span> {product_unit}
    </>
  );
  return (
    <DvSelectItemView
      title={material_code}
      required={required}
      hint={required ? please_scan_text : undefined}
      value={count || !required ? bound : null}
      onTap={onTap}
    />
  );
}
