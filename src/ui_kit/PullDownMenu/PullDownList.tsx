import { useState } from 'preact/hooks';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { DvIntl } from '../DvIntl';
import { DvSearchBar } from '../DvSearchBar/DvSearchBar';
import style from './PullDownMenu.module.css';

export interface DropDownOption {
  title: string | null;
  titleId: string | null;
}

interface Props<T> {
  /** Where the header ends, in pixels of the screen. */
  top: number;
  options: T[];
  chosenId?: string | null;
  onChoose: (option: T) => void;
}

const longList = 9;

/** The options of a pull-down menu; many can be searched. */
export function PullDownList<T extends DropDownOption>({ top, options, chosenId, onChoose }: Props<T>) {
  const [search, setSearch] = useState('');
  const wanted = search.toLowerCase();
  const found = wanted ? options.filter(({ title }) => title?.toLowerCase().includes(wanted)) : options;
  return (
    <div class={style.panel} style={{ top: `${top}px` }}>
      {options.length >= longList && <DvSearchBar value={search} onChange={setSearch} />}
      <div class={style.options}>
        {found.map((option) => (
          <DvInkWell
            key={option.titleId}
            role="menuitem"
            aria-current={option.titleId === chosenId}
            class={style.option}
            onTap={() => onChoose(option)}
          >
            <span>{option.title}</span>
            {option.titleId === chosenId && <i class={style.tick} />}
          </DvInkWell>
        ))}
        {!found.length && <p class={style.none}>{DvIntl.currentResource.no_data}</p>}
      </div>
    </div>
  );
}
