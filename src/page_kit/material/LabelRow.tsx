/*
 * Draws one printed label as a row: a button that opens the label's own page, the material's name
 * and number with the label's code, and whatever the caller adds at the right end. The row keeps
 * no state, so after a tap on remove or edit it is the caller who has to change the list.
 */
import pen from 'assets/images/common/edit.svg';
import code from 'assets/images/common/qrCode.svg';
import remove from 'assets/images/common/remove.svg';
import type { ComponentChildren } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import type { PrintedLabel } from '@/entity/material/MaterialTagEntity';
import { S } from '@/resources/S';
import { goMaterialTagCodePage } from '@/router/MaterialBindRoute';
import style from './LabelRow.module.css';

interface Props {
  label: PrintedLabel;
  /**
   * Without a callback its button is not drawn. Neither is handed the label, so the caller binds
   * which row is meant.
   */
  onRemove?: () => void;
  onEdit?: () => void;
  /** At the right end: how much there is, a tag. */
  children?: ComponentChildren;
}

/** A label in a list. */
export function LabelRow({ label, onRemove, onEdit, children }: Props) {
  const { materialName, materialNo, labelCode } = label;
  // `delete` is a reserved word and can't name a variable, hence `removal`. The buttons hold only
  // icons, so these texts, joined with the label's code, are what a screen reader says.
  const { material_code, materialTag, delete: removal, edit } = S.loaded;
  return (
    <div role="listitem" class={style.row}>
      {onRemove && (
        <DvInkWell guarded class={style.mark} aria-label={`${removal} ${labelCode ?? ''}`} onTap={onRemove}>
          <DvIcon src={remove} />
        </DvInkWell>
      )}
      <DvInkWell
        class={style.mark}
        aria-label={`${materialTag} ${labelCode ?? ''}`}
        onTap={() => void goMaterialTagCodePage(label)}
      >
        <DvIcon src={code} />
      </DvInkWell>
      <div class={style.text}>
        {materialName} | {materialNo}
        <small>
          {material_code}: {labelCode}
        </small>
      </div>
      {children}
      {onEdit && (
        <DvInkWell guarded class={style.mark} aria-label={`${edit} ${labelCode ?? ''}`} onTap={onEdit}>
          <DvIcon src={pen} />
        </DvInkWell>
      )}
    </div>
  );
}
