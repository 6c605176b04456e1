import folded from 'assets/images/common/folded.svg';
import open from 'assets/images/common/unfolded.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { S } from '@/resources/S';
import { DvCheckedButton } from '@/ui_kit/DvCheckedButton/DvCheckedButton';
import type { GroupHead, Groups } from './Groups';
import type { Ticks } from './Ticks';
import style from './GroupLine.module.css';

interface Props<Row extends object> {
  head: GroupHead<Row>;
  groups: Groups<Row>;
  /** Where several records can be ticked, all of the group are at once. */
  ticks?: Ticks<Row>;
}

/** The head of a group: a tap folds the group away. */
export const GroupLine = <Row extends object>({ head: { title, rows, isFolded }, groups, ticks }: Props<Row>) => (
  <div class={style.head}>
    <DvInkWell aria-expanded={!isFolded} class={style.title} onTap={() => groups.fold(title)}>
      <DvIcon src={isFolded ? folded : open} class={style.arrow} />
      {title}
    </DvInkWell>
    {ticks && !ticks.isSingle && (
      <DvCheckedButton shape="square" value={rows.every(ticks.has)} class={style.all} onChange={() => ticks.toggleAll(rows)}>
        {S.loaded.chosen_all}
      </DvCheckedButton>
    )}
  </div>
);
