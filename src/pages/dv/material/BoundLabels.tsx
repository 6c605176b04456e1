import { S } from '@/resources/S';
import { DvSelectItemView } from '@/ui_kit/DvSelectItemView/DvSelectItemView';

interface Props {
  count: number | null;
  required?: boolean;
  onTap: () => void;
}

/** How many labels belong to what was prepared for a task. */
export function BoundLabels({ count, required, onTap }: Props) {
  const { material_code, please_scan_text, binded, product_unit } = S.loaded;
  return (
    <DvSelectItemView
      title={material_code}
      required={required}
      hint={required ? please_scan_text : undefined}
      value={count || !required ? `${binded} ${count ?? 0} ${product_unit}` : null}
      onTap={onTap}
    />
  );
}
