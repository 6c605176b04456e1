import type { ComponentChild, ComponentChildren } from 'preact';
import { useState } from 'preact/hooks';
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

interface Props<T> {
  options: readonly T[];
  areComing?: boolean;
  row: (option: T) => ComponentChild;
  /** Stays below the options. */
  children?: ComponentChildren;
}

const longList = 9;

/** What drops down below the header: options, of which many can be searched. */
export function PullDownPanel<T extends DropDownOption>({ options, areComing, row, children }: Props<T>) {
  const [search, setSearch] = useState('');
  const wanted = search.toLowerCase();
  const found = wanted ? options.filter(({ title }) => title?.toLowerCase().includes(wanted)) : options;
  return (
    <div class={style.panel}>
      {options.length >= longList && <DvSearchBar value={search} onChange={setSearch} />}
      <div class={style.options}>
        {found.map(row)}
        {areComing && <DvSpinner />}
        {!areComing && !found.length && <p class={style.none}>{S.loaded.no_data}</p>}
      </div>
      {children}
    </div>
  );
}
