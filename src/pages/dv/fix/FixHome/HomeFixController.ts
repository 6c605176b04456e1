/*
 * Narrows the repair list to the machine in home and, where the mode allows, its mould. onInit
 * picks the starting kind before the base class builds filters, rights and lists around it. For
 * moulds, readAround first looks up which one belongs to the machine, because the base queries
 * take their id from object. The kind filter switches by turnTo, which discards the known process
 * so that it is read anew.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { UserChoices } from '@/account/UserChoices';
import { ChooseMoldApi } from '@/network/api/ChooseMoldApi';
import type { Action } from '@/page_kit/action/Action';
import type { Filter } from '@/page_kit/list/Filter';
import { S } from '@/resources/S';
import type { FixType } from '@/router/DeviceFixRoute';
import type { Choice } from '@/ui_kit/DvForm/DvFormEntity';
import { FixListController } from '../FixList/FixListController';

const nobody: Choice = { id: null, name: null };

/** The orders to repair one machine, a tab of its page; in moulding plants also those of the mould that it works with. */
export class HomeFixController extends FixListController {
  /**
   * Stays nobody until findMould has an answer; once it has an id, readAround does not search
   * again.
   */
  private mould = nobody;
  /** What the user may see. */
  private readonly granted: FixType[] = [
    ...(UserChoices.isMacFixFunctionEnable() ? ['device' as const] : []),
    ...(UserChoices.isMoldFixFunctionEnable() ? ['mold' as const] : []),
  ];

  override onInit() {
    // Must come before super.onInit, which calls turnTo with this value. Without any grant it
    // falls back to 'device'.
    this.of = this.granted[0] ?? 'device';
    super.onInit();
  }

  override get menu(): Action[] {
    return [];
  }
  protected override get object(): Choice {
    const { macId: id, macName: name } = this.home!;
    return this.of === 'mold' ? this.mould : { id, name };
  }
  override get isLost() {
    // While process is still null the page does not count as lost, since the mould may not have
    // been looked up yet.
    return this.process !== null && !this.object.id;
  }

  /** In other plants nobody looks for moulds. */
  private get kinds() {
    return AccountUtils.isImmMode() ? this.granted : this.granted.filter((of) => of === 'device');
  }
  protected override newFilters() {
    return this.kinds.length ? [this.kind, this.whose] : [this.whose];
  }
  private readonly kind: Filter = {
    query: {},
    column: (changed) => ({
      title: this.title,
      chosenId: this.of,
      options: this.kinds.map((of) => ({ titleId: of, title: of === 'device' ? S.loaded.fix_device : S.loaded.fix_mold })),
      onChange: ({ titleId }) => {
        if (titleId !== this.of) this.turnTo(titleId as FixType);
        changed();
      },
    }),
  };

  override async readAround() {
    if (this.of === 'mold' && !this.mould.id) await this.findMould();
    return super.readAround();
  }
  private async findMould() {
    const { data } = await this.send(ChooseMoldApi.getMoldListForDevice(this.home!.macId ?? ''));
    // Prefers the first mould with status '1', then the first of the list: statuses '0', '1' give
    // the second, '0', '0' the first, an empty list nobody.
    this.mould = data?.find(({ status }) => status === '1') ?? data?.[0] ?? nobody;
  }
}
