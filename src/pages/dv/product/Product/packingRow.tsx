/*
 * Makes a single form row out of two typed values, a quantity and the name of its unit. Both are
 * held in the closure: drawing reads them, typing replaces them and updates the page, and send
 * hands over whatever they are by then. When read-only, the two are joined into one phrase.
 */
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { phrase } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { DvDetailsItemView } from '@/ui_kit/DvDetailsItemView/DvDetailsItemView';
import { edit, type EditRow, own } from '@/ui_kit/DvForm/DvFormEntity';
import { Edit } from '@/ui_kit/DvForm/DvFormFields';
import { DvTextFiled } from '@/ui_kit/DvTextFiled/DvTextFiled';
import style from './packingRow.module.css';

interface Packing {
  packageSpecQty: string | null;
  packageSpecUnit: string | null;
}

/** How many pieces are packed together, and what that is called: both are typed. */
export function packingRow(page: DvPageController, stored: Packing | undefined, field: Partial<EditRow>) {
  const { pack_spec, material_info_num, unit } = S.loaded;
  // The value and hint come after the spread, so field can set other properties but not these two.
  const quantity = edit(pack_spec, { ...field, value: stored?.packageSpecQty ?? null, hint: material_info_num });
  let name = stored?.packageSpecUnit ?? '';
  const draw = (readOnly: boolean) =>
    readOnly ? (
      <DvDetailsItemView title={pack_spec} value={phrase(quantity.value ?? '', name)} />
    ) : (
      <div class={style.row}>
        <Edit
          row={quantity}
          onChange={(typed) => {
            quantity.value = typed;
            page.update();
          }}
        />
        <DvTextFiled
          value={name}
          hint={unit}
          class={style.unit}
          onChange={(typed) => {
            // name is a plain variable, so the page has to be told to draw again.
            name = typed;
            page.update();
          }}
        />
      </div>
    );
  // Both are sent together even if just one was changed. Without a stored record and untouched,
  // the quantity goes out as null and the name as an empty string.
  return own(draw, { send: () => ({ packageSpecQty: quantity.value, packageSpecUnit: name }) });
}
