import { entity, text } from '@/core_kit/json/entity';
import { Api } from '../Api';

export const PermissionApi = {
  /** Says of these paths, joined by commas, whether the user may call them. */
  hasInterfacePermission: (paths: string) =>
    Api.get('v1/GET/hasInterfacePermission', entity({ path: text, hasPermission: text }).list, {
      query: { paths },
      showErrorMsg: false,
    }),
};
