import { DvToast } from '@/core_kit/DvToast';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { S } from '@/resources/S';
import { type FunctionEntity, getDefinePermission, type Right } from './permissions/definitions';
import { PermissionUtil } from './PermissionUtil';

/** What the user may do in an area: asked when the page opens, and again as long as the server has not answered. */
export class Rights {
  /** By their names in the permission files; none until the server has answered. */
  granted: ReadonlySet<Right> = new Set();
  /** Whether it has. */
  private answer: Promise<boolean>;

  constructor(
    protected readonly page: DvPageController,
    private readonly area: keyof FunctionEntity,
  ) {
    this.answer = this.ask();
  }

  /** Whether the server has said what is granted. After a failure it is asked once more. */
  async areKnown() {
    const { answer } = this;
    if (!(await answer) && answer === this.answer) this.answer = this.ask();
    return this.answer;
  }

  /** For what shows only to those who may, once the server has answered. */
  async has(right: Right) {
    await this.areKnown();
    return this.granted.has(right);
  }

  /** For a tap, which may come before the answer. Who may not is told so; not to know is no refusal. */
  async may(right: Right) {
    const { not_permission, response_error_hint } = S.loaded;
    const areKnown = await this.areKnown();
    const isGranted = this.granted.has(right);
    if (!isGranted) DvToast.showNormal(areKnown ? not_permission : response_error_hint);
    return isGranted;
  }

  /** False when the server has failed: it is then asked again when somebody wants to know. */
  protected async ask() {
    const { page, area } = this;
    const paths = Object.entries(getDefinePermission()[area] ?? {}) as [Right, string][];
    const answers = await PermissionUtil.apply(
      page,
      paths.map(([, path]) => path),
    );
    if (!answers) return false;
    this.granted = new Set(paths.filter(([, path]) => answers.get(path)).map(([right]) => right));
    page.update();
    return true;
  }
}
