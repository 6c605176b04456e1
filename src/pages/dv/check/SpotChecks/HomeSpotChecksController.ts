import { AccountUtils } from '@/account/AccountUtils';
import { UserChoices } from '@/account/UserChoices';
import type { Checked } from '@/entity/check/SpotCheckTaskEntity';
import { ChooseMoldApi } from '@/network/api/ChooseMoldApi';
import { SpotCheckApi } from '@/network/api/SpotCheckApi';
import type { Action } from '@/page_kit/action/Action';
import type { Filter, Query } from '@/page_kit/list/Filter';
import { S } from '@/resources/S';
import type { AddSpotCheckArgs } from '@/router/MacSpotCheckRoute';
import { spotCheckTwins } from '../spotCheckTwins';
import { SpotChecksController } from './SpotChecksController';

/** The spot checks of one machine, a tab of its page; in moulding plants also those of its mould. */
export class HomeSpotChecksController extends SpotChecksController {
  private mould?: Promise<string>;

  override onInit() {
    this.of = this.kinds[0] ?? 'device';
    super.onInit();
  }

  override get menu(): Action[] {
    return [];
  }
  /** Its page was opened for the machine, which nobody has scanned. */
  override get isScanned() {
    return false;
  }

  /** What the user may see. */
  private get kinds(): Checked[] {
    const all: Checked[] = AccountUtils.isImmMode() ? ['device', 'mold'] : ['device'];
    return all.filter((of) => UserChoices.getWorkFunctionEnable(spotCheckTwins[of].workId));
  }
  protected override newFilters() {
    const request: ReturnType<typeof SpotCheckApi.getTemplates> = {
      send: async (options) => SpotCheckApi.getTemplates(this.of, await this.findObject()).send(options),
    };
    const filters = [this.day, this.templates(request, `home_${this.of}_check_templates`)];
    return AccountUtils.isImmMode() ? [this.kind, ...filters] : filters;
  }
  private readonly kind: Filter = {
    query: {},
    column: (changed) => ({
      title: this.title,
      chosenId: this.of,
      options: this.kinds.map((of) => ({ titleId: of, title: S.loaded[spotCheckTwins[of].title] })),
      onChange: ({ titleId }) => {
        this.turnTo(titleId as Checked);
        changed();
      },
    }),
  };

  protected override async asked(): Promise<Query> {
    return { ...this.query, [this.twin.idKey]: await this.findObject() };
  }
  protected override get addArgs(): AddSpotCheckArgs {
    const { macId, macName } = this.home!;
    return this.of === 'mold' ? { bindMacId: macId } : { chosen: { id: macId, name: macName }, isLocked: true };
  }

  /** The machine, or the mould that it works with. */
  private async findObject() {
    if (this.of === 'device') return this.home!.macId;
    this.mould ??= this.findMould();
    return this.mould;
  }
  private async findMould() {
    const known = this.getArgOrParams('moldId');
    if (known) return known;
    const { data } = await this.send(ChooseMoldApi.getMoldListForDevice(this.home!.macId ?? ''));
    return data?.[0]?.id ?? '1'; // no mould has this id
  }
}
