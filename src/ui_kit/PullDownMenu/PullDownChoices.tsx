/*
 * Lists options with check boxes, and below them a box for all and a button to confirm. The ticks
 * are kept in here, starting from `chosenIds`; `onChoose` hears of them only when the button is
 * tapped, so until then nothing outside changes.
 */
import { useState } from 'preact/hooks';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { S } from '@/resources/S';
import { DvCheckBox } from '../DvCheckBox/DvCheckBox';
import { DvSmallButton } from '../DvSmallButton/DvSmallButton';
import { PullDownPanel, type DropDownOption } from './PullDownPanel';
import style from './PullDownMenu.module.css';

interface Props<T> {
  options: T[];
  chosenIds: readonly (string | null)[];
  /** What all of them together are called. */
  allTitle?: string;
  onChoose: (options: T[]) => void;
}

/** Options to choose several from. */
export function PullDownChoices<T extends DropDownOption>({ options, chosenIds, onChoose, ...texts }: Props<T>) {
  const { chosen_all, confirm } = S.loaded;
  // `chosenIds` counts only for the first drawing; a later change of it does not reach the ticks
  // of an open panel.
  const [ids, setIds] = useState(chosenIds);
  // Filtering the options keeps their order, whatever the order of tapping: ticking the third and
  // then the first gives first, third. Ids that no option has drop out.
  const chosen = options.filter(({ titleId }) => ids.includes(titleId));
  const areAllChosen = chosen.length === options.length;
  // Makes a new array each time, since a changed old one would not cause a drawing. From a and b,
  // a tap on b leaves a, and a tap on c gives a, b, c.
  const toggle = (id: string | null) => setIds(ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id]);
  return (
    <PullDownPanel
      options={options}
      row={({ title, titleId }) => (
        <DvInkWell
          key={titleId}
          role="menuitemcheckbox"
          aria-checked={ids.includes(titleId)}
          class={style.option}
          onTap={() => toggle(titleId)}
        >
          <DvCheckBox value={ids.includes(titleId)} />
          <span>{title}</span>
        </DvInkWell>
      )}
    >
      <div class={style.foot}>
        <DvInkWell
          role="menuitemcheckbox"
          aria-checked={areAllChosen}
          class={style.all}
          onTap={() => setIds(areAllChosen ? [] : options.map(({ titleId }) => titleId))}
        >
          <DvCheckBox value={areAllChosen} />
          {texts.allTitle ?? chosen_all}
        </DvInkWell>
        <DvSmallButton class={style.done} onTap={() => onChoose(chosen)}>
          {confirm}
        </DvSmallButton>
      </div>
    </PullDownPanel>
  );
}
