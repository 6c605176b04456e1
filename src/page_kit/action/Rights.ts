import { DvToast } from '@/core_kit/DvToast';
import { untilBack } from '@/core_kit/overlay/untilBack';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { RequestOptions } from '@/network/Api';
import { patience } from '@/network/ApiResponse';
import { S } from '@/resources/S';
import { type FunctionEntity, getDefinePermission, type Right } from './permissions/definitions';
import { PermissionUtil } from './PermissionUtil';

/** An area of the permission files, or what is picked from several. */
type Scope = keyof FunctionEntity | ((areas: FunctionEntity) => Partial<Record<Right, string>>);

/** What the user may do in an area: asked when the page opens, and again as long as the server has not answered. */
export class Rights {
  /** By their names in the permission files; none until the server has answered. */
  granted: ReadonlySet<Right> = new Set();
  /** Whether it has. */
  private answer: Promise<boolean>;

  constructor(
    protected readonly page: DvPageController,
    private readonly scope: Scope,
  ) {
    this.answer = this.ask();
    const stop = page.every(patience, async () => (await this.areKnown({ showErrorMsg: false })) && stop());
  }

  /** Whether the server has said what is granted. After a failure it is asked once more. */
  async areKnown(options?: RequestOptions) {
    const { answer } = this;
    if (!(await answer) && answer === this.answer) this.answer = this.ask(options);
    return this.answer;
  }

  /** Asks again: the rights may have changed. Until the answer has come, all stays as it is. */
  renew() {
    this.answer = this.ask();
  }

  /** For a tap, which may come before the answer: Back gives up the wait. Undefined when nobody can say, which is no refusal. */
  async allows(right: Right) {
    if (this.granted.has(right)) return true; // whatever is still being asked
    const areKnown = await untilBack(this.areKnown());
    if (areKnown === undefined) return undefined;
    if (areKnown || this.granted.has(right)) return this.granted.has(right);
    return void DvToast.showNormal(S.loaded.response_error_hint);
  }

  /** The same for what takes a right and nothing else: who has not got it is told so. */
  async may(right: Right) {
    const isAllowed = await this.allows(right);
    if (isAllowed === false) DvToast.showNormal(S.loaded.not_permission);
    return isAllowed ?? false;
  }

  /** For a page that takes a right from the start: nobody waits to be told. */
  async warn(right: Right) {
    if (await this.areKnown()) await this.may(right);
  }

  /** False when the server has failed: it is then asked again when somebody wants to know. */
  protected async ask(options?: RequestOptions) {
    const { page, scope } = this;
    const areas = getDefinePermission();
    const paths = Object.entries((typeof scope === 'string' ? areas[scope] : scope(areas)) ?? {}) as [
      Right,
      string | undefined,
    ][];
    const answers = await PermissionUtil.apply(
      page,
      paths.map(([, path]) => path),
      options,
    );
    if (!answers) return false;
    const granted = new Set(paths.filter(([, path]) => answers.get(path)).map(([right]) => right));
    const hasChanged = paths.some(([right]) => granted.has(right) !== this.granted.has(right));
    this.granted = granted;
    if (hasChanged) page.update();
    return true;
  }
}
