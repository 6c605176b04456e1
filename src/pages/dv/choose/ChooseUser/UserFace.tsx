/*
 * Draws one person: the name, the job quantity of a product user or else the phone, then task
 * count and pin. A missing taskQty shows no count, since NaN >= 1 is false.
 */
import pin from 'assets/images/common/pinned.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import type { UserEntity } from '@/entity/choose/UserEntity';
import { S } from '@/resources/S';
import style from './UserFace.module.css';

export const UserFace = ({ row: user }: { row: UserEntity }) => (
  <>
    <span class={style.name}>{user.name}</span>
    <span class={style.number}>{user.isProductUser ? user.jobQty : user.phone}</span>
    <span class={style.end}>
      {Number(user.taskQty) >= 1 && S.loaded.fix_task_format.replace('%s', user.taskQty!)}
      {user.frequentlyUsed && <DvIcon src={pin} class={style.pin} />}
    </span>
  </>
);
