import empty from 'assets/images/common/emptyList.svg';
import type { ComponentChildren } from 'preact';
import { S } from '@/resources/S';
import style from './DvEmptyView.module.css';

interface Props {
  text?: string;
  /** Below the text: a button that helps, for instance. */
  children?: ComponentChildren;
}

/** Says, in the middle of the room it gets, that there is nothing to show; or why, and what helps. It is there when the network is gone. */
export const DvEmptyView = ({ text = S.loaded.no_data, children }: Props) => (
  <div class={style.empty}>
    <img src={empty} alt="" />
    <p>{text}</p>
    {children}
  </div>
);
