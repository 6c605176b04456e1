import { AccountUtils, type SystemType } from '@/account/AccountUtils';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { PermissionApi } from '@/network/api/PermissionApi';

type Definition<File extends { function: object }> = File['function'];
type All = Definition<typeof import('./permissions/permission_data_imm.json')> &
  Definition<typeof import('./permissions/permission_data_cnc.json')> &
  Definition<typeof import('./permissions/permission_data_assy.json')>;

/** What a user may be allowed to do, in any area, by its name in the permission files. */
export type Right = { [Area in keyof All]: keyof All[Area] }[keyof All];

/** Which operation of the server is behind a button, by area. A plant type that lacks the area, or the button, lacks its path. */
export type FunctionEntity = { [Area in keyof All]?: { [Name in keyof All[Area]]?: string } };

const definitions: Record<SystemType, () => Promise<{ default: { function: FunctionEntity } }>> = {
  IMM: () => import('./permissions/permission_data_imm.json'),
  CNC: () => import('./permissions/permission_data_cnc.json'),
  ASSEMBLY: () => import('./permissions/permission_data_assy.json'),
};

/** Which buttons the user may use: the server says it of the operations behind them. */
export const PermissionUtil = {
  /** The paths to ask about, for the account's plant type; none when a weak network keeps them away. */
  async getDefinePermission(): Promise<FunctionEntity> {
    try {
      return (await definitions[AccountUtils.getSystemType()]()).default.function;
    } catch {
      return {};
    }
  },

  /** Says of each path whether the user may call it. Of what the server leaves out, or when it fails, the map holds nothing. */
  async apply(page: DvPageController, paths: (string | undefined)[]): Promise<ReadonlyMap<string | undefined, boolean>> {
    const asked = [...new Set(paths.filter(Boolean))];
    if (!asked.length) return new Map();
    const { code, data } = await page.send(PermissionApi.hasInterfacePermission(asked.join(',')));
    if (code !== '1' || !data) return new Map();
    return new Map(data.map(({ path, hasPermission }) => [path ?? undefined, hasPermission === '1']));
  },
};
