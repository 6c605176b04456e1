import { CheckAppUpdateEntity } from '@/entity/home/CheckAppUpdateEntity';
import { Api, type RequestOptions } from '../Api';

export const AppUpdateApi = {
  /** The newest package of the app, if it is newer than this build. */
  checkAppUpdate: (versionNo: number, options?: RequestOptions) =>
    Api.get('v2/GET/checkAppUpdate', CheckAppUpdateEntity, { query: { versionNo }, ...options }),
};
