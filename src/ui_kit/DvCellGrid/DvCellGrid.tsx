import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import style from './DvCellGrid.module.css';

interface Title {
  text?: string | null;
  /** Before the text. */
  icon?: string;
  /** It begins a section. */
  isHeading?: boolean;
}

export interface GridCell extends Title {
  /** A title, a value, one that follows from others, or one that does not exist here: its text does not show. */
  kind: 'title' | 'value' | 'fixed' | 'disabled';
  /** Where it begins, and how wide it is: in cells, to the half. */
  at: number;
  width?: number;
  /** What a reader says before the text. */
  label?: string | null;
  onTap?: () => void;
}

export interface GridRow {
  title?: Title;
  cells: GridCell[];
}

/** Two lines hold so much; a word that is longer than a line would be broken. */
const isLong = (text: string) => text.length > 18 || text.split(' ').some((word) => word.length > 9);

const looksOf = ({ text, isHeading }: Title) => `${isHeading ? style.heading : ''} ${isLong(text ?? '') ? style.long : ''}`;
const Icon = ({ icon }: Title) => (icon ? <DvIcon src={icon} class={style.icon} /> : null);

function Cell({ kind, at, width = 1, label, onTap, ...content }: GridCell) {
  const { text, icon } = content;
  const place = {
    class: `${style.cell} ${style[kind]} ${looksOf(content)}`,
    style: `grid-column: ${at * 2 + 1} / span ${width * 2}`,
  };
  if (kind === 'disabled') return <div {...place} />;
  if (onTap) {
    return (
      <DvInkWell large {...place} aria-label={`${label ?? ''} ${text ?? ''}`.trim() || undefined} onTap={onTap}>
        {text}
      </DvInkWell>
    );
  }
  return (
    <div {...place}>
      <Icon icon={icon} />
      {text}
    </div>
  );
}

/** Values that stand under the titles of their row's section, each where it belongs. The titles of the rows stay when the rest is scrolled. */
export const DvCellGrid = ({ rows }: { rows: GridRow[] }) => (
  <div class={style.grid} style={{ '--rows': rows.length }}>
    <div class={style.titles}>
      {rows.map(({ title = {} }, i) => (
        <div key={i} class={`${style.rowTitle} ${looksOf(title)}`}>
          <Icon icon={title.icon} />
          {title.text}
        </div>
      ))}
    </div>
    <div class={style.values}>
      {rows.map(({ cells }, i) => (
        <div key={i} class={style.row}>
          {cells.map((cell) => (
            <Cell key={cell.at} {...cell} />
          ))}
        </div>
      ))}
    </div>
  </div>
);
