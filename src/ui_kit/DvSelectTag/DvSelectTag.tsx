import { DvInkWell } from '@/core_kit/DvInkWell';
import style from './DvSelectTag.module.css';

interface Props {
  tags: string[];
  value: number | undefined;
  /** A tap on the chosen tag counts too. */
  onChange: (value: number) => void;
  /** Further lines take what does not fit; else the tags share the width, and scroll if they need more. */
  wrap?: boolean;
  class?: string;
}

/** Round tags, one of which is chosen. */
export const DvSelectTag = ({ tags, value, onChange, wrap, class: own = '' }: Props) => (
  <div role="radiogroup" class={`${style.tags} ${wrap ? style.wrapped : ''} ${own}`}>
    {tags.map((tag, i) => (
      <DvInkWell key={i} role="radio" aria-checked={i === value} class={style.item} onTap={() => onChange(i)}>
        <span class={style.tag}>{tag}</span>
      </DvInkWell>
    ))}
  </div>
);
