import { entity, text, type RecordOf } from '@/core_kit/json/entity';

/** The newest package of the app. */
export const CheckAppUpdateEntity = entity({
  /** Where the package lies: on any server, … */
  presignedUrl: text,
  /** … or on this one. */
  apkUrl: text,
  versionName: text,
  versionNote: text,
});
export type CheckAppUpdateEntity = RecordOf<typeof CheckAppUpdateEntity>;
