import { entity, flag, listOf, text, type RecordOf } from '@/core_kit/json/entity';
import { renamed } from '../fields';

/** Somebody who can be chosen. */
export const UserEntity = renamed(
  entity({
    id: text,
    name: text,
    phone: text,
    /** The number of somebody who works in production and has no login. */
    jobQty: text,
    isProductUser: flag,
    /** How many tasks he has already. */
    taskQty: text,
    frequentlyUsed: flag,
    /** The server proposes him. */
    selected: flag,
    chosen: flag,
  }),
  {
    id: ['userId', 'pid', 'personId'],
    name: ['personName', 'userName'],
    jobQty: ['jobNum'],
    taskQty: ['taskNum'],
    frequentlyUsed: ['isRecentUse'],
  },
);
export type UserEntity = RecordOf<typeof UserEntity>;

export const UserGroupEntity = entity({ frequentlyUsed: listOf(UserEntity), others: listOf(UserEntity) });
export type UserGroupEntity = RecordOf<typeof UserGroupEntity>;
