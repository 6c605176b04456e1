/*
 * Draws the sentence that names the two notices applied to. The tick is a plain picture without a
 * handler, so there is nothing to switch off and no value for the form.
 */
import ticked from 'assets/images/common/ticked.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { S } from '@/resources/S';
import style from './CertificationPage.module.css';

/** What the user agrees to by applying. */
export function Terms() {
  const { bk_read_agree, bk_protect_notice, bk_and, bk_after_sales } = S.loaded;
  return (
    <p class={style.terms}>
      <DvIcon src={ticked} class={style.tick} />
      <span>
        {bk_read_agree} <b>{bk_protect_notice}</b> {bk_and} <b>{bk_after_sales}</b>
      </span>
    </p>
  );
}
