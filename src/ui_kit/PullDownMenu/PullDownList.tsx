import { DvInkWell } from '@/core_kit/DvInkWell';
import { PullDownPanel, type DropDownOption } from './PullDownPanel';
import style from './PullDownMenu.module.css';

interface Props<T> {
  options: T[];
  areComing?: boolean;
  chosenId?: string | null;
  onChoose: (option: T) => void;
}

/** Options to choose one from. */
export const PullDownList = <T extends DropDownOption>({ options, areComing, chosenId, onChoose }: Props<T>) => (
  <PullDownPanel
    options={options}
    areComing={areComing}
    row={(option) => (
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
    )}
  />
);
