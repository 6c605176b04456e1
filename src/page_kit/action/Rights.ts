import { DvToast } from '@/core_kit/DvToast';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { S } from '@/resources/S';
import { type FunctionEntity, getDefinePermission, type Right } from './permissions/definitions';
import { PermissionUtil } from './PermissionUtil';

/** What the user may do in an area: asked once, when the page opens. */
export class Rights {
  /** By their names in the permission files; none until the server has answered. */
  granted: ReadonlySet<Right> = new Set();
  private readonly answer: Promise<void>;

  constructor(
    private readonly page: DvPageController,
    area: keyof FunctionEntity,
  ) {
    this.answer = this.ask(area);
  }

  /** For what shows only to those who may, once the server has answered. */
  async has(right: Right) {
    await this.answer;
    return this.granted.has(right);
  }

  /** For a tap, which may come before the answer. Who may not is told so. */
  async may(right: Right) {
    const isGranted = await this.has(right);
    if (!isGranted) DvToast.showNormal(S.loaded.not_permission);
    return isGranted;
  }

  private async ask(area: keyof FunctionEntity) {
    const paths = Object.entries(getDefinePermission()[area] ?? {}) as [Right, string][];
    const answers = await PermissionUtil.apply(
      this.page,
      paths.map(([, path]) => path),
    );
    this.granted = new Set(paths.filter(([, path]) => answers.get(path)).map(([right]) => right));
    this.page.update();
  }
}
