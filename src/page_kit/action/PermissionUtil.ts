import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { RequestOptions } from '@/network/Api';
import { PermissionApi } from '@/network/api/PermissionApi';

/** Which buttons the user may use: the server says it of the operations behind them. */
export const PermissionUtil = {
  /** Says of each path whether the user may call it; nothing when the server has failed, which is no refusal. */
  async apply(
    page: DvPageController,
    paths: (string | undefined)[],
    options?: RequestOptions,
  ): Promise<ReadonlyMap<string | undefined, boolean> | undefined> {
    const asked = [...new Set(paths.filter(Boolean))];
    if (!asked.length) return new Map();
    const { code, data } = await page.send(PermissionApi.hasInterfacePermission(asked.join(',')), options);
    if (code !== '1' || !data) return undefined;
    return new Map(data.map(({ path, hasPermission }) => [path ?? undefined, hasPermission === '1']));
  },
};
