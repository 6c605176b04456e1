/*
 * Draws a title that folds and unfolds the rows below it. Folded rows are not drawn at all, but
 * their values stay on the row objects and are there again on opening.
 */
import arrow from 'assets/images/common/down.svg';
import type { ComponentType } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import type { FormProps, RowProps } from './DvForm';
import type { SectionRow } from './DvFormEntity';
import style from './DvForm.module.css';

/**
 * Folding is no change of value, so onToggle takes the place of onChange; the owner flips row.open
 * and draws again.
 */
interface Props extends Omit<RowProps<SectionRow>, 'onChange'> {
  onToggle: () => void;
  form: ComponentType<FormProps>;
}

/** Rows that fold away below their title. */
export const DvFormSection = ({ row, page, readOnly, onToggle, form: Form }: Props) => (
  <section aria-label={row.title}>
    <DvInkWell class={`${style.header} ${style.foldable}`} aria-expanded={row.open} onTap={onToggle}>
      {row.title}
      <DvIcon src={arrow} class={`${style.fold} ${row.open ? style.open : ''}`} />
    </DvInkWell>
    {row.open && <Form page={page} rows={Object.values(row.value)} readOnly={readOnly} />}
  </section>
);
