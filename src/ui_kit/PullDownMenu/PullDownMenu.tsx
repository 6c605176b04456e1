import type { ComponentChild, RefObject } from 'preact';
import { useEffect, useRef, useState } from 'preact/hooks';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { DvToast } from '@/core_kit/DvToast';
import { showOverlay } from '@/core_kit/overlay/overlay';
import { PullDownChoices } from './PullDownChoices';
import { PullDownList } from './PullDownList';
import { type Coming, type DropDownOption, PullDownPanel } from './PullDownPanel';
import style from './PullDownMenu.module.css';

interface Head {
  title?: string | null;
  /** What has been chosen, where the title does not say it: below it. */
  detail?: string;
  /** Shown in place of the arrow. */
  icon?: string;
  /** Shown in place of title and arrow. */
  head?: ComponentChild;
  /** How much of the width it takes, compared with the others; 1 unless given. */
  share?: number;
  /** Grey, and closed to taps. */
  disabled?: boolean;
  /** Why it can't be opened yet: a tap says so. */
  refusal?: string | false | null;
}

interface OptionsColumn<T> extends Head, Coming {
  /** They drop down below the header. */
  options: T[];
  chosenId?: string | null;
  onChange: (option: T) => void;
}

interface ChoicesColumn<T> extends Head, Coming {
  options: T[];
  /** Several can be chosen. */
  chosenIds: readonly (string | null)[];
  /** What all of them together are called. */
  allTitle?: string;
  /** Nothing chosen counts as all, and all are given as none. */
  onChoose: (options: T[]) => void;
}

interface PanelColumn extends Head {
  /** What drops down in place of a list. */
  panel: (close: () => void) => ComponentChild;
}

interface SheetColumn extends Head {
  /** Shows what the column has in place of a list, a sheet for instance. The column counts as open until the promise is settled. */
  onOpen: () => Promise<unknown>;
}

export type PullDownColumn<T = DropDownOption> = OptionsColumn<T> | ChoicesColumn<T> | PanelColumn | SheetColumn;

interface Props<T> {
  columns: PullDownColumn<T>[];
}

interface PanelProps<T> {
  /** As it is now. */
  column: () => PullDownColumn<T> | undefined;
  /** Filled with what draws the panel anew. */
  draw: RefObject<() => void>;
  close: (then?: () => void) => void;
}

/** What drops down from a column. It is closed with what is to happen then. */
function Panel<T extends DropDownOption>({ column: now, draw, close }: PanelProps<T>) {
  const [, setRound] = useState({});
  draw.current = () => setRound({});
  const column = now();
  if (!column || 'onOpen' in column) return null;
  if ('panel' in column) return <div class={style.panel}>{column.panel(close)}</div>;
  if ('onChange' in column) return <PullDownList {...column} onChoose={(option) => close(() => column.onChange(option))} />;
  if (column.areComing) return <PullDownPanel areComing askAgain={column.askAgain} options={[]} row={() => null} />;
  const choose = (options: T[]) => column.onChoose(options.length === column.options.length ? [] : options);
  return <PullDownChoices {...column} onChoose={(options) => close(() => choose(options))} />;
}

/** The bar of filters above a list: each column shows a choice, and lets the user make another. */
export function PullDownMenu<T extends DropDownOption>({ columns }: Props<T>) {
  const bar = useRef<HTMLDivElement>(null);
  const [open, setOpen] = useState<number>();
  const closePanel = useRef(() => {});
  useEffect(() => () => closePanel.current(), []);
  // The panel lies in a layer of its own, and follows its column from there: options may still come.
  const now = useRef(columns);
  now.current = columns;
  const drawPanel = useRef(() => {});
  useEffect(() => drawPanel.current());

  const dropDown = (index: number) =>
    showOverlay<() => void>(
      (close) => {
        closePanel.current = close;
        return <Panel column={() => now.current[index]} draw={drawPanel} close={close} />;
      },
      { role: 'menu', label: columns[index]!.title ?? undefined, under: bar.current! },
    );

  async function pull(index: number) {
    const column = columns[index]!;
    closePanel.current();
    if (index === open) return;
    if (column.refusal) return DvToast.showNormal(column.refusal);
    setOpen(index);
    const closed = 'onOpen' in column ? column.onOpen().then(() => undefined) : dropDown(index);
    const then = await closed.finally(() => setOpen((now) => (now === index ? undefined : now)));
    then?.();
  }

  return (
    <div ref={bar} class={style.header}>
      {columns.map((column, i) => (
        <DvInkWell
          key={i}
          aria-haspopup={'onOpen' in column ? 'dialog' : 'menu'}
          aria-expanded={i === open}
          disabled={column.disabled}
          class={`${style.column} ${i === open ? style.open : ''}`}
          style={{ flexGrow: column.share }}
          onTap={() => void pull(i)}
        >
          {column.head ?? (
            <>
              <span class={style.title}>
                {column.title}
                {column.detail && <small>{column.detail}</small>}
              </span>
              {column.icon ? <DvIcon src={column.icon} class={style.icon} /> : <i class={style.arrow} />}
            </>
          )}
        </DvInkWell>
      ))}
    </div>
  );
}
