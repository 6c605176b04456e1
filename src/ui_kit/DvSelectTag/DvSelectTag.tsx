import { DvInkWell } from '@/core_kit/DvInkWell';
import style from './DvSelectTag.module.css';

interface Props {
  tags: string[];
  /** The place of the chosen tag; a list where several can be chosen. */
  value: number | undefined | readonly number[];
  /** A tap on the chosen tag counts too. */
  onChange: (value: number) => void;
  /** Further lines take what does not fit; else the tags share the width, and scroll if they need more. */
  wrap?: boolean;
  class?: string;
}

/** Round tags, one of which is chosen, or any number of them. */
export const DvSelectTag = ({ tags, value, onChange, wrap, class: own = '' }: Props) => (
  <div role={Array.isArray(value) ? 'group' : 'radiogroup'} class={`${style.tags} ${wrap ? style.wrapped : ''} ${own}`}>
    {tags.map((tag, i) => (
      <DvInkWell
        key={i}
        role={Array.isArray(value) ? 'checkbox' : 'radio'}
        aria-checked={[value].flat().includes(i)}
        class={style.item}
        onTap={() => onChange(i)}
      >
        <span class={style.tag}>{tag}</span>
      </DvInkWell>
    ))}
  </div>
);
