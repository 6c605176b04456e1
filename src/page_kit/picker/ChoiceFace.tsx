import related from 'assets/images/common/linked.svg';
import type { ComponentChildren } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import style from './ChoiceFace.module.css';

interface Props {
  name: string | null;
  /** Under the name. */
  text?: ComponentChildren;
  /** The colour of a dot before the name; an empty one keeps its place. */
  dot?: string;
  /** It goes with the thing that is chosen for. */
  isRelated?: boolean | null;
  /** It is what the caller holds now. */
  isCurrent?: boolean;
  /** At the right end. */
  children?: ComponentChildren;
}

/** What most things look like in a list to choose from. */
export const ChoiceFace = ({ name, text, dot, isRelated, isCurrent, children }: Props) => (
  <>
    <span class={`${style.texts} ${isCurrent ? style.current : ''}`}>
      <span class={`${style.name} ${dot === undefined ? '' : style.besideDot}`}>
        {dot !== undefined && <i class={style.dot} style={{ background: dot }} />}
        {name}
      </span>
      {text && <span class={`${style.text} ${dot === undefined ? '' : style.belowName}`}>{text}</span>}
    </span>
    {children}
    {isRelated && <DvIcon src={related} class={style.related} />}
  </>
);
