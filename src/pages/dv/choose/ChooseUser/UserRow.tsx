/*
 * Draws one person as a whole row, with a box in front where several can be chosen. The box has no
 * handler of its own here and mirrors row.chosen, unset counting as false. The task count appears
 * from 1 upwards.
 */
import pin from 'assets/images/common/ic_ziding.png';
import { DvIcon } from '@/core_kit/DvIcon';
import type { UserEntity } from '@/entity/choose/UserEntity';
import { S } from '@/resources/S';
import { DvCheckBox } from '@/ui_kit/DvCheckBox/DvCheckBox';
import style from './UserRow.module.css';

interface Props {
  row: UserEntity;
  /** Several people can be chosen. */
  hasBox: boolean;
}

export const UserRow = ({ row, hasBox }: Props) => (
  <div class={style.row}>
    {hasBox && <DvCheckBox value={row.chosen ?? false} />}
    <span class={style.name}>{row.name}</span>
    <span class={style.number}>{row.isProductUser ? row.jobQty : row.phone}</span>
    <span class={style.end}>
      {Number(row.taskQty) >= 1 && S.loaded.fix_task_format.replace('%s', row.taskQty!)}
      {row.frequentlyUsed && <DvIcon of={pin} class={style.pin} />}
    </span>
  </div>
);
