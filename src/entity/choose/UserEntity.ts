import { entity, flag, listOf, text, type Field, type RecordOf } from '@/core_kit/json/entity';

const User = entity({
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
});
export type UserEntity = RecordOf<typeof User>;

/** What the server's lists call the same fields. */
const otherNames = {
  id: ['userId', 'pid', 'personId'],
  name: ['personName', 'userName'],
  jobQty: ['jobNum'],
  taskQty: ['taskNum'],
  frequentlyUsed: ['isRecentUse'],
};

/** Somebody who can be chosen. */
export const UserEntity: Field<UserEntity> = {
  read(json) {
    const user = { ...(json as Record<string, unknown>) };
    for (const [name, others] of Object.entries(otherNames)) {
      const found = [name, ...others].find((other) => other in user);
      if (found) user[name] = user[found];
    }
    return User.read(user);
  },
  write: User.write,
};

export const UserGroupEntity = entity({ frequentlyUsed: listOf(UserEntity), others: listOf(UserEntity) });
export type UserGroupEntity = RecordOf<typeof UserGroupEntity>;
