/*
 * Draws a material as one line: name and number with an optional note, and an amount at the right.
 */
import arrow from 'assets/images/common/right.svg';
import type { ComponentChildren } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import style from './lines.module.css';

interface Props {
  /**
   * Only these two fields are asked for, so materials from different entities fit.
   */
  material: Record<'materialName' | 'materialNo', string | null>;
  /** Smaller, below its name. */
  note?: ComponentChildren;
  /** How much of it there is, at the right. */
  children?: ComponentChildren;
  /**
   * Whatever it returns is dropped, so a function that opens a page can be passed as it is.
   */
  onTap?: () => unknown;
}

/** A material of an order. */
export function MaterialLine({ material: { materialName, materialNo }, note, children, onTap }: Props) {
  const content = (
    <>
      <div class={style.name}>
        {materialName} | {materialNo}
        {note && <small>{note}</small>}
      </div>
      <div class={style.amount}>{children}</div>
    </>
  );
  // Without onTap the line is a plain block with no arrow, so it does not look as if it led
  // anywhere.
  if (!onTap) return <div class={style.line}>{content}</div>;
  return (
    <DvInkWell large class={style.line} onTap={() => void onTap()}>
      {content}
      <DvIcon src={arrow} class={style.arrow} />
    </DvInkWell>
  );
}
