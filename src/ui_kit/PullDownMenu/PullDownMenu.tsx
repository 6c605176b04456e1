import type { TargetedMouseEvent } from 'preact';
import { useState } from 'preact/hooks';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { showOverlay } from '@/core_kit/overlay/overlay';
import { PullDownChoices } from './PullDownChoices';
import { PullDownList } from './PullDownList';
import type { DropDownOption } from './PullDownPanel';
import style from './PullDownMenu.module.css';

interface OptionsColumn<T> {
  title?: string | null;
  /** They drop down below the header. */
  options: T[];
  chosenId?: string | null;
  onChange: (option: T) => void;
}

interface ChoicesColumn<T> extends Pick<OptionsColumn<T>, 'title' | 'options'> {
  /** Several can be chosen. */
  chosenIds: readonly (string | null)[];
  /** What all of them together are called. */
  allTitle?: string;
  /** Nothing chosen counts as all, and all are given as none. */
  onChoose: (options: T[]) => void;
}

interface OwnColumn {
  title?: string | null;
  /** Shown in place of the arrow. */
  icon?: string;
  /** Shows what the column has in place of a list, a sheet for instance. The column counts as open until the promise is settled. */
  onOpen: () => Promise<unknown>;
}

export type PullDownColumn<T = DropDownOption> = OptionsColumn<T> | ChoicesColumn<T> | OwnColumn;

interface Props<T> {
  columns: PullDownColumn<T>[];
}

interface HeaderProps extends Props<any> {
  open?: number;
  onTap: (column: number, event: TargetedMouseEvent<HTMLElement>) => void;
}

const Columns = ({ columns, open, onTap }: HeaderProps) =>
  columns.map((column, i) => (
    <DvInkWell
      key={i}
      aria-haspopup={'options' in column ? 'menu' : 'dialog'}
      aria-expanded={i === open}
      class={`${style.column} ${i === open ? style.open : ''}`}
      onTap={(event) => onTap(i, event)}
    >
      <span class={style.title}>{column.title}</span>
      {'icon' in column && column.icon ? <DvIcon of={column.icon} class={style.icon} /> : <i class={style.arrow} />}
    </DvInkWell>
  ));

/** The bar of filters above a list: each column shows a choice, and lets the user make another. */
export function PullDownMenu<T extends DropDownOption>({ columns }: Props<T>) {
  const [open, setOpen] = useState<number>();

  /** Holds what is to happen once the list has closed. */
  const showOptions = (index: number, column: OptionsColumn<T> | ChoicesColumn<T>, header: DOMRect) =>
    showOverlay<() => void>(
      (close) => (
        <>
          <div
            class={`${style.header} ${style.above}`}
            style={{ top: `${header.top}px`, left: `${header.left}px`, width: `${header.width}px` }}
          >
            <Columns
              columns={columns}
              open={index}
              onTap={(next) => close(next === index ? undefined : () => void pull(next, header))}
            />
          </div>
          {'chosenIds' in column ? (
            <PullDownChoices
              {...column}
              top={header.bottom}
              onChoose={(options) => close(() => column.onChoose(options.length === column.options.length ? [] : options))}
            />
          ) : (
            <PullDownList {...column} top={header.bottom} onChoose={(option) => close(() => column.onChange(option))} />
          )}
        </>
      ),
      { role: 'menu', label: column.title ?? undefined },
    );

  async function pull(index: number, header: DOMRect) {
    const column = columns[index]!;
    setOpen(index);
    const closed = 'onOpen' in column ? column.onOpen().then(() => undefined) : showOptions(index, column, header);
    const next = await closed.finally(() => setOpen(undefined));
    next?.();
  }

  const isCovered = open !== undefined && 'options' in columns[open]!;
  return (
    <div class={`${style.header} ${isCovered ? style.covered : ''}`}>
      <Columns
        columns={columns}
        open={open}
        onTap={(index, { currentTarget }) => void pull(index, currentTarget.parentElement!.getBoundingClientRect())}
      />
    </div>
  );
}
