import { DvInkWell } from '@/core_kit/DvInkWell';
import { S } from '@/resources/S';
import style from './DvActionListBottomSheet.module.css';

interface Props {
  actions: string[];
  showCancel: boolean;
  /** The place of the chosen action; nothing for the cancel row. */
  onSelect: (index?: number) => void;
}

/** One line for each action; more than six and a half scroll. */
export const DvActionListBottomSheet = ({ actions, showCancel, onSelect }: Props) => (
  <>
    <div class={style.list}>
      {actions.map((title, index) => (
        <DvInkWell key={index} class={style.row} onTap={() => onSelect(index)}>
          {title}
        </DvInkWell>
      ))}
    </div>
    {showCancel && (
      <DvInkWell class={`${style.row} ${style.cancel}`} onTap={() => onSelect()}>
        {S.loaded.cancel}
      </DvInkWell>
    )}
  </>
);
