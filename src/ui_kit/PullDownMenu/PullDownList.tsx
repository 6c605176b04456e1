/*
 * Draws options as rows of which one tap chooses one: `onChoose` gets the whole option at once,
 * with nothing to confirm. What concerns options still on their way is handed on to PullDownPanel.
 */
import { DvInkWell } from '@/core_kit/DvInkWell';
import { type Coming, PullDownPanel, type DropDownOption } from './PullDownPanel';
import style from './PullDownMenu.module.css';

interface Props<T> extends Coming {
  options: T[];
  /**
   * Compared strictly with each `titleId`: undefined ticks no row, while null ticks an option
   * whose id is null.
   */
  chosenId?: string | null;
  onChoose: (option: T) => void;
}

/** Options to choose one from. */
export const PullDownList = <T extends DropDownOption>({ options, areComing, askAgain, chosenId, onChoose }: Props<T>) => (
  <PullDownPanel
    options={options}
    areComing={areComing}
    askAgain={askAgain}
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
