import { entity, text, type RecordOf } from '@/core_kit/json/entity';
import { Api, type RequestOptions } from '../Api';

const CheckAppUpdateEntity = entity({
  /** Where the package lies: on any server, … */
  presignedUrl: text,
  /** … or on this one. */
  apkUrl: text,
  versionName: text,
  versionNote: text,
});
export type CheckAppUpdateEntity = RecordOf<typeof CheckAppUpdateEntity>;

export const AppUpdateApi = {
  /** The newest package of the app, if it is newer than this build. */
  checkAppUpdate: (versionNo: number, options?: RequestOptions) =>
    Api.get('v2/GET/checkAppUpdate', CheckAppUpdateEntity, { query: { versionNo }, ...options }),
};
