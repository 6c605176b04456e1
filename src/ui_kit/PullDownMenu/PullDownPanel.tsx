import type { ComponentChild, ComponentChildren, TargetedEvent } from 'preact';
import { useEffect, useState } from 'preact/hooks';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { finds } from '@/core_kit/finds';
import { S } from '@/resources/S';
import { DvSearchBar } from '../DvSearchBar/DvSearchBar';
import { DvSpinner } from '../DvSpinner/DvSpinner';
import style from './PullDownMenu.module.css';

export interface DropDownOption {
  title: string | null;
  titleId: string | null;
  /** What the head calls it once it is chosen, if not by its title: without its number, for instance. */
  name?: string | null;
}

/** What the server has yet to name. */
export interface Coming {
  areComing?: boolean;
  /** For whoever wants to see them: the first question may have failed. Settled once there is an answer, well or not. */
  askAgain?: () => unknown;
}

interface Props<T> extends Coming {
  options: readonly T[];
  row: (option: T) => ComponentChild;
  /** Stays below the options. */
  children?: ComponentChildren;
}

const longList = 9;
/** A plant may have thousands of moulds: so many rows exist at first, and so many more whenever the end comes near, in pixels. */
const rowsAtOnce = 100;
const near = 2000;

/** Stands for the options that are on their way, and offers another try when they don't come. */
function Others({ askAgain }: Coming) {
  const [isAsking, setIsAsking] = useState(true);
  const ask = async () => {
    setIsAsking(true);
    await askAgain?.();
    setIsAsking(false);
  };
  useEffect(() => void ask(), []);
  if (isAsking) return <DvSpinner />;
  return (
    <div class={style.failure}>
      {S.loaded.load_failed}
      <DvInkWell class={style.again} onTap={() => void ask()}>
        {S.loaded.reload}
      </DvInkWell>
    </div>
  );
}

/** What drops down below the header: options, of which many can be searched. */
export function PullDownPanel<T extends DropDownOption>({ options, areComing, askAgain, row, children }: Props<T>) {
  const [search, setSearch] = useState('');
  const [count, setCount] = useState(rowsAtOnce);
  const found = search ? options.filter(({ title }) => finds(search, [title])) : options;
  const goOn = ({ currentTarget: list }: TargetedEvent<HTMLElement>) => {
    if (count < found.length && list.scrollHeight - list.scrollTop < near) setCount(count + rowsAtOnce);
  };
  return (
    <div class={style.panel}>
      {options.length >= longList && <DvSearchBar value={search} onChange={setSearch} />}
      <div class={style.options} onScroll={goOn}>
        {found.slice(0, count).map(row)}
        {areComing && <Others askAgain={askAgain} />}
        {!areComing && !found.length && <p class={style.none}>{S.loaded.no_data}</p>}
      </div>
      {children}
    </div>
  );
}
