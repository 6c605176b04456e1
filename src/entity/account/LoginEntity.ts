import { entity, named, text, type RecordOf } from '@/core_kit/json/entity';

/** Who has signed in; `key` is the token of the login. */
export const LoginEntity = entity({
  userImage: named('UserImage', text),
  realName: named('RealName', text),
  key: text,
  job: text,
  gender: text,
  userId: text,
  phone: text,
  isBindWx: text,
});
export type LoginEntity = RecordOf<typeof LoginEntity>;
