import { CheckAppUpdateEntity } from '@/entity/home/CheckAppUpdateEntity';
import { Api } from '../Api';

export const AppUpdateApi = {
  /** The newest package of the app, if it is newer than this build. */
  checkAppUpdate: (versionNo: number) => Api.get('v2/GET/checkAppUpdate', CheckAppUpdateEntity, { query: { versionNo } }),
};
